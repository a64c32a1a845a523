/*
 * Offers the IBANs of the profile and a custom entry as one choice, with a text field for the
 * custom one. The draft holds either the chosen IBAN itself or `CUSTOM_SHEBA`, and that one value
 * decides which row is marked and whether the field is drawn.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { MarkedRow } from '../../core/MarkedRow';
import { RowCard } from '../../core/RowCard';
import { colors, typography } from '../../core/theme';
import { CUSTOM_SHEBA } from './draft';
import { FieldGroup } from './FieldGroup';
import type { StepProps } from './steps';

/** Where the money goes: an IBAN of the profile, or another one. */
export function ShebaChoice({ form }: Pick<StepProps, 'form'>) {
  const { t } = useTranslation();
  const { draft, change, field, shebas } = form;
  // The custom row is added even when the profile has no IBAN, so there is something to choose.
  // Each `value` is also the row's key and has to be unique.
  const choices = [
    ...shebas.map(({ label, value }) => ({
      value,
      text: label ? `${label} · ${value}` : value,
      // Drops a typed IBAN, so it doesn't linger in the draft beside the chosen one.
      choose: () => change({ shebaChoice: value, customSheba: '' }),
    })),
    {
      value: CUSTOM_SHEBA,
      text: t('missionCreate.shebaCustomOption'),
      // Leaves `customSheba` alone, so pressing the marked row again keeps what was typed.
      choose: () => change({ shebaChoice: CUSTOM_SHEBA }),
    },
  ];
  return (
    <FieldGroup title={t('missionCreate.sectionSheba')}>
      {shebas.length === 0 ? (
        <AppText style={styles.note}>{t('missionCreate.shebaNoProfileHint')}</AppText>
      ) : null}
      <RowCard>
        {choices.map(({ value, text, choose }, index) => (
          <MarkedRow
            single
            key={value}
            label={text}
            marked={value === draft.shebaChoice}
            divided={index > 0}
            onPress={choose}
          />
        ))}
      </RowCard>
      {draft.shebaChoice === CUSTOM_SHEBA ? (
        <FormField
          hideLabel
          label={t('missionCreate.shebaPlaceholder')}
          placeholder={t('missionCreate.shebaPlaceholder')}
          autoCapitalize="characters"
          autoCorrect={false}
          {...field('customSheba')}
        />
      ) : null}
    </FieldGroup>
  );
}

const styles = StyleSheet.create({
  note: { ...typography.footnote, color: colors.secondaryLabel },
});
