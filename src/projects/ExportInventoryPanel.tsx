import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FSection } from '../core/cards';
import { localDayKey } from '../core/dates';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import { NumberField } from '../core/NumberField';
import { readDecimal } from '../core/numberInput';
import { ownText } from '../core/ownText';
import { Row } from '../core/Row';
import { colors, spacing, tinted, typography } from '../core/theme';
import { useDraft, type Problems } from '../core/useDraft';
import { useSend } from '../core/useSend';
import type { PmInventory, PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { kilograms } from './kilograms';
import { licenseSender } from './licenseSender';
import { PM_ACCENT } from './look';

const FIGURES = [
  ['totalLicensedKg', 'export.totalLicensed'],
  ['availableKg', 'export.available'],
  ['inProgressKg', 'export.inProgress'],
  ['logisticsKg', 'export.logistics'],
  ['customsKg', 'export.customs'],
  ['exportedKg', 'export.exported'],
] as const satisfies readonly (readonly [keyof PmInventory, string])[];

interface ExportInventoryPanelProps {
  boardId: Id;
  /** Nothing is drawn without it; what was typed stays. */
  inventory?: PmInventory | null;
  /** The figures are others now. */
  onUpdated: () => void;
}

/** The kilograms of an export board, and the form that adds a licence to them. */
export function ExportInventoryPanel({ boardId, inventory, onUpdated }: ExportInventoryPanelProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);
  const { busy, send } = useSend();
  const [addLicense] = useState(licenseSender);
  const form = useDraft(emptyEntry(), problemsOf);
  if (!inventory) return null;

  const submit = async () => {
    if (!form.check()) return;
    const { quantity, ...texts } = form.draft;
    const entry = { ...texts, quantityKg: readDecimal(quantity) };
    if (!(await send(() => addLicense(boardId, entry)))) return;
    // The user may have typed on meanwhile.
    form.change((now) => ({
      licenseNumber: now.licenseNumber === texts.licenseNumber ? '' : now.licenseNumber,
      quantity: now.quantity === quantity ? '' : now.quantity,
      note: now.note === texts.note ? '' : now.note,
    }));
    setOpen(false);
    onUpdated();
  };

  return (
    <View style={styles.panel}>
      <Row style={styles.figures}>
        {FIGURES.map(([field, label]) => {
          const isAvailable = field === 'availableKg';
          return (
            <View key={field} style={[styles.figure, isAvailable && tinted(PM_ACCENT)]}>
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
            label={ownText(['تاریخ مجوز', 'License date'])}
            placeholder="YYYY-MM-DD"
            {...form.field('licensedAt')}
          />
          <NumberField decimals label={t('export.quantityKg')} {...form.field('quantity')} />
          <FormField label={t('export.note')} {...form.field('note')} />
          <Button
            accent={PM_ACCENT}
            label={t('export.submitLicense')}
            busy={busy}
            onPress={() => void submit()}
          />
          <Button kind="plain" label={t('common.cancel')} onPress={() => setOpen(false)} />
        </>
      ) : null}
    </View>
  );
}

interface EntryDraft extends Omit<PmLicenseEntry, 'quantityKg'> {
  quantity: string;
}

const emptyEntry = (): EntryDraft => ({
  licenseNumber: '',
  licensedAt: localDayKey(),
  quantity: '',
  note: '',
});

const problemsOf = ({ quantity }: EntryDraft): Problems<EntryDraft> => ({
  quantity: !(readDecimal(quantity) > 0) && 'export.invalidKg',
});

const styles = StyleSheet.create({
  panel: { gap: spacing.sm },
  figures: { flexWrap: 'wrap', alignItems: 'stretch', gap: spacing.xs },
  figure: {
    flexGrow: 1,
    flexBasis: '30%',
    minWidth: 100,
    padding: spacing.sm,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.cardElevated,
  },
  label: { ...typography.caption1, color: colors.secondaryLabel },
  value: { ...typography.subhead, fontWeight: '700' },
});
