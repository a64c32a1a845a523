import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { confirmRemoval } from '../../../core/confirm';
import { toLatinDigits } from '../../../core/digits';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import type { DraftForm } from '../../../core/useDraft';
import type { InspectionForm, PurchaseSampleForm } from '../../domain/inspections';
import { flawAt, type RowFlaw } from '../../kit/rowProblem';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { SAMPLE_WEIGHTS } from './inspectionDraft';

interface SampleCardProps extends RowFlaw {
  sample: PurchaseSampleForm;
  /** Counted from 1. */
  number: number;
  disabled: boolean;
  change: DraftForm<InspectionForm>['change'];
}

/** What a dissected fish weighed; one of many, so it draws itself only when it changes. */
export const SampleCard = memo(function SampleCard({
  sample,
  number,
  disabled,
  change,
  ...flaw
}: SampleCardProps) {
  const { t } = useTranslation();
  const isThis = ({ key }: PurchaseSampleForm) => key === sample.key;
  const changeThis = (values: Partial<PurchaseSampleForm>) =>
    change(({ dissections }) => ({
      dissections: dissections.map((one) => (isThis(one) ? { ...one, ...values } : one)),
    }));
  const askToRemove = () =>
    confirmRemoval(t('fisheries.deleteSampleConfirm'), () =>
      change(({ dissections }) => ({ dissections: dissections.filter((one) => !isThis(one)) })),
    );
  return (
    <View style={styles.card}>
      <Row style={styles.head}>
        <AppText style={styles.title}>{t('fisheries.insp.sampleN', { n: number })}</AppText>
        <IconButton
          icon="trash-outline"
          color={colors.systemRed}
          label={`${t('fisheries.insp.removeSample')} ${number}`}
          disabled={disabled}
          onPress={askToRemove}
        />
      </Row>
      <FieldPairs>
        {SAMPLE_WEIGHTS.map(({ name, label }) => (
          <TypedNumberField
            key={name}
            label={t(label)}
            {...flawAt(name, flaw)}
            placeholder="—"
            value={sample[name]}
            onChange={(typed) => changeThis({ [name]: typed })}
            disabled={disabled}
          />
        ))}
        <FormField
          label={t('fisheries.insp.sampleColor')}
          placeholder={fromLeft('20–33')}
          value={sample.meatColor}
          onChange={(typed) => changeThis({ meatColor: toLatinDigits(typed) })}
          disabled={disabled}
        />
      </FieldPairs>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.borderLight,
  },
  head: { gap: spacing.sm },
  title: { ...typography.subhead, flex: 1, fontWeight: '700' },
});
