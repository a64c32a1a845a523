/*
 * Shows the stock figures of an export board in a wrapping grid, with a button that opens a form
 * for adding a licence. The form's values, its open state and its submit come from the caller's
 * `license`, so this component only draws and forwards. Submitting hands `onUpdated` to the form,
 * which gives the caller a way to fetch the figures again. Without an inventory the whole panel,
 * form included, is absent.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FSection } from '../core/cards';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import { NumberField } from '../core/NumberField';
import { Row } from '../core/Row';
import { colors, spacing, tinted, typography } from '../core/theme';
import { useLargeText } from '../core/useLargeText';
import type { PmInventory } from '../gateway/endpoints/projectManagement';
import { kilograms } from './kilograms';
import { PM_ACCENT } from './look';
import type { LicenseForm } from './useLicenseForm';

/**
 * Pairs of inventory field and label key, drawn in this order. `satisfies` makes the type checker
 * reject a field that `PmInventory` doesn't have, while `as const` keeps the exact keys for `t`
 * and for indexing the inventory.
 */
const FIGURES = [
  ['totalLicensedKg', 'export.totalLicensed'],
  ['availableKg', 'export.available'],
  ['inProgressKg', 'export.inProgress'],
  ['logisticsKg', 'export.logistics'],
  ['customsKg', 'export.customs'],
  ['exportedKg', 'export.exported'],
] as const satisfies readonly (readonly [keyof PmInventory, string])[];

interface ExportInventoryPanelProps {
  /** Nothing is drawn without it. */
  inventory?: PmInventory | null;
  /**
   * Owned by the caller, so an open form and its typed values don't live in this component.
   */
  license: LicenseForm;
  /** The figures are others now. */
  onUpdated: () => void;
}

/** The kilograms of an export board, and the form that adds a licence to them. */
export function ExportInventoryPanel({ inventory, license, onUpdated }: ExportInventoryPanelProps) {
  const { t } = useTranslation();
  // The toggle and the cancel button both work on `open` alone; neither clears the typed values
  // here.
  const { open, setOpen, busy, form } = license;
  // Large text gives each figure a full row, so that long labels and amounts have room.
  const isLarge = useLargeText();
  // Has to stay below the hooks: React needs the same hooks in each render, and the inventory may
  // be missing in one and present in the next.
  if (!inventory) return null;

  return (
    <View style={styles.panel}>
      <Row style={styles.figures}>
        {FIGURES.map(([field, label]) => {
          // The available amount is set off by the accent, in its background and its value.
          const isAvailable = field === 'availableKg';
          return (
            <View
              key={field}
              style={[styles.figure, isLarge && styles.wide, isAvailable && tinted(PM_ACCENT)]}
            >
              <AppText style={styles.label}>{t(label)}</AppText>
              <AppText style={[styles.value, isAvailable && { color: PM_ACCENT }]}>
                {kilograms(t, inventory[field])}
              </AppText>
            </View>
          );
        })}
      </Row>
      <Button
        kind="tinted"
        accent={PM_ACCENT}
        label={t(open ? 'projects.hideLicenseForm' : 'projects.showLicenseForm')}
        onPress={() => setOpen(!open)}
      />
      {open ? (
        <>
          <FSection
            compact
            icon="medkit-outline"
            accent={PM_ACCENT}
            title={t('export.addLicense')}
            hint={t('export.addLicenseHint')}
          />
          <FormField label={t('export.licenseNumber')} {...form.field('licenseNumber')} />
          <FormField
            label={t('export.licensedAt')}
            placeholder="YYYY-MM-DD"
            {...form.field('licensedAt')}
          />
          <NumberField decimals label={t('export.quantityKg')} {...form.field('quantity')} />
          <FormField label={t('export.note')} {...form.field('note')} />
          <Button
            accent={PM_ACCENT}
            label={t('export.submitLicense')}
            busy={busy}
            onPress={() => void license.submit(onUpdated)}
          />
          <Button kind="plain" label={t('common.cancel')} onPress={() => setOpen(false)} />
        </>
      ) : null}
    </View>
  );
}

/**
 * Figures grow from a minimum width of 140 and wrap when they no longer fit: three need 420 before
 * gaps, so a row 400 wide holds two at most. `wide` overrides this with a basis of the full width,
 * and stretching gives figures in one row the same height.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.sm },
  figures: { flexWrap: 'wrap', alignItems: 'stretch', gap: spacing.xs },
  figure: {
    flexGrow: 1,
    minWidth: 140,
    padding: spacing.sm,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.cardElevated,
  },
  wide: { flexBasis: '100%' },
  label: { ...typography.caption1, color: colors.secondaryLabel },
  value: { ...typography.subhead, fontWeight: '700' },
});
