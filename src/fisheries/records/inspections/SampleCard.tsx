import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { toLatinDigits } from '../../../core/digits';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { Icon } from '../../../platform/Icon';
import type { PurchaseSampleForm } from '../../domain/inspections';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { SAMPLE_WEIGHTS } from './inspectionDraft';

interface SampleCardProps {
  sample: PurchaseSampleForm;
  /** Counted from 1. */
  number: number;
  disabled: boolean;
  /** The weight to bring into sight whenever the mark changes. */
  revealed?: { name: string; mark: number | undefined };
  onChange: (values: Partial<PurchaseSampleForm>) => void;
  onRemove: () => void;
}

/** What a dissected fish weighed. */
export function SampleCard({
  sample,
  number,
  disabled,
  revealed,
  onChange,
  onRemove,
}: SampleCardProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <Row style={styles.head}>
        <AppText style={styles.title}>{t('fisheries.insp.sampleN', { n: number })}</AppText>
        <Pressable
          {...buttonA11y(`${t('fisheries.insp.removeSample')} ${number}`, { disabled })}
          disabled={disabled}
          onPress={onRemove}
          style={styles.remove}
        >
          <Icon name="trash-outline" size={20} color={colors.systemRed} />
        </Pressable>
      </Row>
      <FieldPairs
        fields={[
          ...SAMPLE_WEIGHTS.map(([name, label]) => ({
            label: t(label),
            reveal: revealed?.name === name ? revealed.mark : undefined,
            field: (
              <TypedNumberField
                hideLabel
                label={t(label)}
                placeholder="—"
                value={sample[name]}
                onChange={(typed) => onChange({ [name]: typed })}
                disabled={disabled}
              />
            ),
          })),
          {
            label: t('fisheries.insp.sampleColor'),
            field: (
              <FormField
                hideLabel
                label={t('fisheries.insp.sampleColor')}
                placeholder={fromLeft('20–33')}
                value={sample.meatColor}
                onChange={(typed) => onChange({ meatColor: toLatinDigits(typed) })}
                disabled={disabled}
              />
            ),
          },
        ]}
      />
    </View>
  );
}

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
  remove: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
