import { StyleSheet } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { FCard } from '../../../../core/cards';
import { PersonField } from '../../../../core/ChoiceField';
import { DateField } from '../../../../core/DateField';
import { formatDateJalali, shiftDayKey, todayGregorianTehran } from '../../../../core/dates';
import { Fact } from '../../../../core/Fact';
import { FieldFrame } from '../../../../core/FieldFrame';
import { FormField } from '../../../../core/FormField';
import { useTranslation } from '../../../../core/i18n';
import { isSameId } from '../../../../core/idOf';
import { colors, spacing, typography } from '../../../../core/theme';
import type { DraftForm } from '../../../../core/useDraft';
import type { FisheriesInspector } from '../../../../gateway/endpoints/fisheryRecords';
import type { PlanForm } from '../../../domain/trucks';
import type { PlanRights } from '../planForm';

/** When the fish get their last feed before the harvest. */
const FEED_CUTOFF_DAYS = 3;

interface PlanHeadProps {
  form: DraftForm<PlanForm>;
  rights: PlanRights;
  pool: readonly FisheriesInspector[];
  createdByName?: string;
}

export function PlanHead({ form, rights, pool, createdByName }: PlanHeadProps) {
  const { t } = useTranslation();
  const { draft } = form;
  // A stored plan holds an instant, whose day is Tehran's.
  const day = draft.date.includes('T') ? todayGregorianTehran(new Date(draft.date)) : draft.date;
  const inspectors = pool
    .filter(({ userId }) => userId)
    .map(({ userId, name }) => ({ id: String(userId), label: name || String(userId) }));
  const inspector =
    draft.inspector || inspectors.find(({ id }) => id === draft.inspectorId)?.label || '';

  return (
    <FCard style={styles.card}>
      {createdByName ? (
        <AppText style={styles.note}>
          {t('fisheries.createdByLine', { name: createdByName })}
        </AppText>
      ) : null}
      {rights.head ? (
        <>
          <DateField
            jalali
            label={t('fisheries.plan.date')}
            placeholder={t('fisheries.plan.pickDate')}
            {...form.field('date')}
            value={day}
            note={
              day
                ? `${t('fisheries.plan.feedCutoff')}: ${formatDateJalali(shiftDayKey(day, -FEED_CUTOFF_DAYS))}`
                : undefined
            }
          />
          <FormField
            label={t('fisheries.plan.veinTeam')}
            placeholder="—"
            {...form.field('veinTeam')}
          />
          <PersonField
            label={t('fisheries.plan.inspector')}
            placeholder={t('fisheries.insp.pickInspector')}
            choices={inspectors}
            text={inspector}
            disabled={!rights.inspector}
            {...form.field('inspectorId')}
            onChange={(inspectorId) =>
              form.change({
                inspectorId,
                inspector: pool.find(({ userId }) => isSameId(userId, inspectorId))?.name || '',
              })
            }
          />
          <FormField
            label={t('fisheries.plan.contractCode')}
            placeholder="—"
            {...form.field('contractCode')}
          />
          <FormField
            multiline
            label={t('fisheries.notes')}
            placeholder="—"
            style={styles.notes}
            {...form.field('notes')}
          />
        </>
      ) : (
        <>
          <FieldFrame
            hideLabel
            label={t('fisheries.plan.date')}
            error={form.field('date').error}
            reveal={form.field('date').reveal}
          >
            <Fact label={t('fisheries.plan.date')} value={formatDateJalali(day) || '—'} />
          </FieldFrame>
          <Fact label={t('fisheries.plan.inspector')} value={inspector || '—'} />
          {draft.contractCode ? (
            <Fact label={t('fisheries.plan.contractCode')} value={draft.contractCode} />
          ) : null}
        </>
      )}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  notes: { minHeight: 64 },
});
