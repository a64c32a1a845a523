import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import { spacing } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import { flawAt, unreadNumber, useRowProblem, type RowFlaw } from '../../kit/rowProblem';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { Heading } from './Heading';
import {
  emptyPackingRow,
  PACKING_NUMBERS,
  type PackingForm,
  type ShipmentForm,
  type Writing,
} from './shipments';
import { useNewShipment } from './useNewShipment';

export function NewShipment({ writing }: { writing: Writing }) {
  const { t } = useTranslation();
  const { form, isOpen, setOpen, isUnfinished, save, startAnother } = useNewShipment(writing);
  const opener = (
    <Button
      kind="tinted"
      accent={F_ACCENT}
      icon={isOpen ? 'close' : 'add'}
      label={t(isOpen ? 'fisheries.ui.closeForm' : 'fisheries.export.newShipment')}
      onPress={() => setOpen(!isOpen)}
    />
  );
  if (!isOpen) return opener;
  return (
    <>
      {opener}
      <FCard style={styles.card}>
        {isUnfinished ? (
          <Heading
            icon="boat-outline"
            title={ownWords(form.draft.title) || t('fisheries.export.shipmentTitle')}
          />
        ) : (
          <Shipment form={form} />
        )}
        <Heading icon="card-outline" title={t('fisheries.export.commercial')} />
        <FormField
          label={t('fisheries.export.cardNumber')}
          placeholder="—"
          {...form.field('commercialCardNumber')}
        />
        <FormField
          label={t('fisheries.export.customsAppointment')}
          placeholder="2026-11-01"
          {...form.field('customsAppointment')}
        />
        <FormField
          label={t('fisheries.export.factoryManagerNote')}
          placeholder="—"
          {...form.field('factoryManagerNote')}
        />
        <Button
          accent={F_ACCENT}
          label={t(isUnfinished ? 'common.save' : 'fisheries.export.create')}
          busy={writing.busyKey === 'create'}
          disabled={writing.busy}
          onPress={() => void save()}
        />
        {isUnfinished ? (
          <Button
            kind="plain"
            label={t('fisheries.export.newShipment')}
            disabled={writing.busy}
            onPress={startAnother}
          />
        ) : null}
      </FCard>
    </>
  );
}

/** What it carries, and on which truck. */
function Shipment({ form }: { form: DraftForm<ShipmentForm> }) {
  const { t } = useTranslation();
  const { packingRows } = form.draft;
  const flawOf = useRowProblem(
    form.field('packingRows'),
    unreadNumber(packingRows, PACKING_NUMBERS),
  );
  const changeRow = (key: string, values: Partial<PackingForm>) =>
    form.change({
      packingRows: packingRows.map((row) => (row.key === key ? { ...row, ...values } : row)),
    });
  return (
    <>
      <FormField
        label={t('fisheries.export.shipmentTitle')}
        placeholder="—"
        {...form.field('title')}
      />
      <TypedNumberField
        whole
        label={t('fisheries.export.truckCount')}
        placeholder="—"
        {...form.field('truckCount')}
      />
      <FormField label={t('fisheries.plan.factory')} placeholder="—" {...form.field('factory')} />

      <Heading icon="cube-outline" title={t('fisheries.export.packingData')} />
      {packingRows.map((row, index) => (
        <PackingFields
          key={row.key}
          row={row}
          place={index + 1}
          flaw={flawOf(row.key)}
          onChange={(values) => changeRow(row.key, values)}
        />
      ))}
      <Button
        kind="plain"
        accent={F_ACCENT}
        label={`+ ${t('fisheries.export.addPackRow')}`}
        onPress={() => form.change({ packingRows: [...packingRows, emptyPackingRow()] })}
      />

      <Heading icon="car-outline" title={t('fisheries.plan.truck')} />
      <FormField label={t('fisheries.plan.driver')} placeholder="—" {...form.field('driverName')} />
      <FormField
        label={t('fisheries.export.driverPhone')}
        placeholder="—"
        keyboardType="phone-pad"
        {...form.field('driverPhone')}
      />
      <FormField label={t('fisheries.plan.carNo')} placeholder="—" {...form.field('carNo')} />
    </>
  );
}

interface PackingFieldsProps {
  row: PackingForm;
  place: number;
  flaw: RowFlaw;
  onChange: (values: Partial<PackingForm>) => void;
}

function PackingFields({ row, place, flaw, onChange }: PackingFieldsProps) {
  const { t } = useTranslation();
  const field = (name: Exclude<keyof PackingForm, 'key'>) => ({
    value: row[name],
    onChange: (text: string) => onChange({ [name]: text }),
    placeholder: '—',
  });
  return (
    <View style={styles.row}>
      <FormField label={`${t('fisheries.export.sort')} ${place}`} {...field('sort')} />
      <FormField label={t('fisheries.plan.cut')} {...field('cut')} />
      <FormField label={t('fisheries.plan.weightBand')} {...field('weightBand')} />
      {PACKING_NUMBERS.map(({ name, label, ...rule }) => (
        <TypedNumberField
          key={name}
          {...rule}
          {...field(name)}
          {...flawAt(name, flaw)}
          label={t(label)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { gap: spacing.sm },
});
