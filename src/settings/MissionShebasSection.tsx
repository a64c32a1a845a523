/*
 * Lists the saved IBANs with a button to remove each, and below them a form that adds one.
 * useMissionShebas owns the list and both writes; useDraft owns the typed text and asks
 * shebaProblems whether it may be added. An added entry goes from the form through the check to
 * addSheba, and the form is emptied only once that succeeds. The one busy flag of the hook blocks
 * the remove buttons and marks the add button.
 */
import { StyleSheet, View } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FormField } from '../core/FormField';
import { FormFocusProvider } from '../core/formFocus';
import type { ShebaEntry } from '../core/iban';
import { useTranslation } from '../core/i18n';
import { IconButton } from '../core/IconButton';
import { NotLoaded } from '../core/LoadedPart';
import { colors, spacing, typography } from '../core/theme';
import { useDraft } from '../core/useDraft';
import { SettingsSection } from './SettingsSection';
import { shebaProblems, type TypedSheba } from './missionShebas';
import { useMissionShebas } from './useMissionShebas';

/**
 * Kept outside the component, so each render hands useDraft the same object as its starting value.
 */
const NOTHING_TYPED: TypedSheba = { label: '', value: '' };

export function MissionShebasSection() {
  const { t } = useTranslation();
  const { shebas, busy, addSheba, removeSheba } = useMissionShebas();
  // The typed value is checked against the loaded list. Until that list is there, an empty one
  // stands in, so only the format is checked and no duplicate can be found.
  const form = useDraft(NOTHING_TYPED, (typed) => shebaProblems(typed, shebas.data ?? []));

  const add = async () => {
    // The order matters: a failed check stops before anything is sent, and a falsy result of
    // addSheba skips the reset, so the typed text is still there for another try.
    if (form.check() && (await addSheba(form.draft))) form.reset();
  };

  // Undefined data means the list isn't loaded and shows NotLoaded, an empty array shows the text
  // for no entries, and otherwise each entry gets a row. The optional chaining makes the second
  // and third cases render nothing while data is undefined. The form is shown in all three. Rows
  // are keyed by the IBAN, so the list must not hold the same one twice.
  return (
    <SettingsSection
      title={t('settings.shebaTitle')}
      hint={t('settings.shebaDesc')}
      loaded={shebas}
    >
      {shebas.data === undefined ? <NotLoaded loaded={shebas} /> : null}
      {shebas.data?.length === 0 ? (
        <AppText style={styles.empty}>{t('settings.shebaEmpty')}</AppText>
      ) : (
        shebas.data?.map((entry) => (
          <ShebaRow
            key={entry.value}
            entry={entry}
            disabled={busy}
            onRemove={() => void removeSheba(entry.value)}
          />
        ))
      )}
      <View style={styles.form}>
        <FormFocusProvider>
          <FormField
            hideLabel
            label={t('settings.shebaLabelPlaceholder')}
            placeholder={t('settings.shebaLabelPlaceholder')}
            {...form.field('label')}
          />
          <FormField
            hideLabel
            label={t('settings.shebaPlaceholder')}
            placeholder={t('settings.shebaPlaceholder')}
            autoCapitalize="characters"
            autoCorrect={false}
            {...form.field('value')}
          />
        </FormFocusProvider>
        <Button
          kind="tinted"
          icon="add"
          label={t('settings.shebaAdd')}
          busy={busy}
          onPress={() => void add()}
        />
      </View>
    </SettingsSection>
  );
}

interface ShebaRowProps {
  entry: ShebaEntry;
  /**
   * Set for all rows at once while the hook is busy, not just for the row being removed.
   */
  disabled: boolean;
  /**
   * Takes no argument, since the parent has already bound the IBAN of this row.
   */
  onRemove: () => void;
}

/**
 * An entry without a label shows its IBAN alone, with no blank line above it.
 */
function ShebaRow({ entry: { label, value }, disabled, onRemove }: ShebaRowProps) {
  const { t } = useTranslation();
  return (
    <Row style={styles.row}>
      <View style={styles.texts}>
        {label ? <AppText style={styles.label}>{label}</AppText> : null}
        <AppText style={styles.value}>{value}</AppText>
      </View>
      <IconButton
        icon="trash-outline"
        label={t('settings.shebaRemove')}
        color={colors.systemRed}
        disabled={disabled}
        onPress={onRemove}
        style={styles.remove}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  empty: {
    ...typography.subhead,
    paddingTop: spacing.cellPaddingHorizontal,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    color: colors.secondaryLabel,
  },
  row: {
    minHeight: 60,
    gap: spacing.xs,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  texts: { flex: 1 },
  label: { ...typography.subhead, fontWeight: '600' },
  // All 26 characters on one line of a narrow phone.
  value: { ...typography.subhead, fontSize: 14, color: colors.secondaryLabel },
  remove: {
    // The icon, not the area around it, ends where the other rows end.
    marginHorizontal: -12,
  },
  form: { gap: 10, padding: spacing.cellPaddingHorizontal },
});
