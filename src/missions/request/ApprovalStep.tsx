/*
 * Draws the last step of the mission form: the manager who decides, the colleagues who get a copy,
 * the description and a summary of earlier answers. The values live in the shared `form`; changes
 * go back through `field` or `change`, and the new draft feeds both the fields and the summary.
 * The chosen manager is left out of the colleagues offered for a copy.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { ChoicesField, PersonField } from '../../core/ChoiceField';
import { formatDate } from '../../core/dates';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { colors, typography } from '../../core/theme';
import { toastError } from '../../core/toast';
import type { MissionDraft } from './draft';
import { MAX_CC_USERS } from './options';
import type { StepProps } from './steps';

/** Who decides, who is told, and why. */
export function ApprovalStep({ form, choices: { managers, colleagues } }: StepProps) {
  const { t } = useTranslation();
  const { draft, change, field } = form;
  const { managerId, ccUserIds } = draft;
  // Stays undefined while the colleagues have no data, which keeps a list that isn't there apart
  // from an empty one.
  const candidates = colleagues.data?.filter(({ id }) => id !== managerId);
  const copy = (ids: readonly string[]) => {
    // A draft may already hold more people than the limit. Such a list may shrink or swap a person
    // but not grow: were the limit 5 and 7 held, a list of 7 passes and one of 8 is refused. A
    // refusal leaves the draft as it was.
    if (ids.length > Math.max(MAX_CC_USERS, ccUserIds.length))
      toastError(t('missionCreate.ccMaxReached'));
    else change({ ccUserIds: [...ids] });
  };
  return (
    <>
      <PersonField
        label={t('missionCreate.sectionManager')}
        placeholder={t('missionCreate.managerPlaceholder')}
        choices={managers}
        text=""
        {...field('managerId')}
        value={managerId}
        sheet={{ closeLabel: t('missionDetail.close') }}
      />
      <ChoicesField
        label={t('missionCreate.sectionCc')}
        placeholder={t('missionCreate.ccPlaceholder')}
        note={
          candidates?.some(({ id }) => ccUserIds.includes(id))
            ? t('missionCreate.ccPickerHint')
            : undefined
        }
        choices={{ ...colleagues, data: candidates }}
        text=""
        value={ccUserIds}
        onChange={copy}
        icon="people-outline"
        sheet={{
          title: t('missionCreate.ccPickerTitle'),
          hint: t('missionCreate.ccPickerHint'),
          searchPlaceholder: t('missionCreate.ccSearchPlaceholder'),
        }}
      />
      <FormField
        multiline
        label={t('missionCreate.sectionDescription')}
        placeholder={t('missionCreate.descriptionPlaceholder')}
        {...field('reason')}
      />
      <Summary draft={draft} />
    </>
  );
}

/**
 * Reads the draft without changing it. Any type other than 'hourly' is shown as daily.
 */
function Summary({ draft }: { draft: MissionDraft }) {
  const { t, i18n } = useTranslation();
  // A day that yields no text, such as one not chosen yet, shows as a dash.
  const day = (dayKey: string) => formatDate(dayKey, i18n.language) || '—';
  return (
    <FCard style={styles.summary}>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('missionCreate.summaryTitle')}
      </AppText>
      <AppText style={styles.line}>
        {t('missionCreate.summaryRoute', {
          from: `${draft.originProvince} / ${draft.originCity}`,
          to: `${draft.province} / ${draft.city}`,
        })}
      </AppText>
      <AppText style={styles.line}>
        {t('missionCreate.summaryWhen', {
          start: day(draft.startDate),
          end: day(draft.endDate),
          type: t(draft.missionType === 'hourly' ? 'leave.typeHourly' : 'leave.typeDaily'),
        })}
      </AppText>
      <AppText style={styles.line}>
        {t('missionCreate.summarySubject', { subject: draft.subject.trim() || '—' })}
      </AppText>
    </FCard>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 4 },
  title: { ...typography.headline, fontWeight: '700' },
  line: { ...typography.subhead, color: colors.secondaryLabel },
});
