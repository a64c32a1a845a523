/*
 * Draws the input fields for one ride on the form. It stores nothing itself: values come from the
 * row, and each edit goes back to the form as a partial change under the row's id, then returns
 * through the props. Field names double as the keys for problems, so an error found on submit
 * lands on the field it concerns.
 */
import { StyleSheet, View } from 'react-native';
import { formatAmountInput } from '../../core/amounts';
import { Button } from '../../core/Button';
import { Chip } from '../../core/Chip';
import { DateField } from '../../core/DateField';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { AmountField } from '../../core/NumberField';
import { Row } from '../../core/Row';
import { colors, spacing } from '../../core/theme';
import type { NewTaxiExpense } from '../../gateway/endpoints/missionExpenses';
import { ReceiptPhotoField } from '../../receipts/ReceiptPhotoField';
import {
  rowImageUrls,
  TAXI_EXPENSE_MAX_PHOTOS,
  TAXI_TRANSPORT_MODES,
  withPhotos,
  type TaxiExpenseRow,
} from './expenseRows';
import { normalizeNationalIdDigits } from './nationalId';
import type { ExpenseForm } from './useExpenseForm';

interface RideFieldsProps {
  /**
   * Read-only here; edits must go through the form, or the next render would show the old value.
   */
  row: TaxiExpenseRow;
  form: ExpenseForm;
  busy: boolean;
  /** Stands below another ride. */
  divided: boolean;
  problemAt: (name: keyof NewTaxiExpense) => Pick<FieldProps<never>, 'error' | 'reveal'>;
}

export function RideFields({ row, form, busy, divided, problemAt }: RideFieldsProps) {
  const { t } = useTranslation();
  // Sends just the fields that changed, so callers needn't repeat the rest of the row.
  const change = (values: Partial<TaxiExpenseRow>) => form.changeRow(row.id, values);
  // What every field shares: locked while busy, plus its own error and reveal.
  const frame = (name: keyof NewTaxiExpense) => ({ disabled: busy, ...problemAt(name) });
  // Limited to the three fields that take text as it is typed. It is called as a function, not
  // used as a component: a component defined in here would be a new type on each render, and its
  // input would be mounted afresh while typing.
  const words = (name: 'origin' | 'destination' | 'driverName', label: string) => (
    <FormField
      {...frame(name)}
      label={label}
      placeholder={label}
      value={row[name]}
      onChange={(text) => change({ [name]: text })}
    />
  );

  // The national code is asked for just with the charter mode, and picking another mode sends only
  // the mode, not a cleared code. The code is cut to ten digits on each keystroke. Photos go
  // through withPhotos, which keeps the list and the older single address in step: ["a", "b", "a"]
  // gives "a", "b" and the single "a". Emptying only the list would bring the single photo back.
  // Camera and gallery get the row's id, since their results arrive later. The last remaining row
  // can't be removed.
  return (
    <View style={[styles.ride, divided && styles.divided]}>
      <AmountField
        {...frame('amount')}
        label={t('missionDetail.taxiExpenseAmount')}
        placeholder={t('missionDetail.taxiExpenseAmount')}
        value={row.amount}
        onChange={(amount) => change({ amount: formatAmountInput(amount) })}
      />
      <DateField
        jalali
        {...frame('expenseDate')}
        label={t('missionDetail.taxiExpenseDate')}
        placeholder={t('missionDetail.taxiExpenseDatePlaceholder')}
        value={row.expenseDate}
        onChange={(expenseDate) => change({ expenseDate })}
      />
      <FieldFrame {...frame('transportMode')} label={t('missionDetail.taxiExpenseTransportMode')}>
        <Row style={styles.modes}>
          {TAXI_TRANSPORT_MODES.map(({ key, labelKey }) => (
            <Chip
              key={key}
              label={t(labelKey)}
              active={row.transportMode === key}
              accent={colors.systemOrange}
              disabled={busy}
              onPress={() => change({ transportMode: key })}
            />
          ))}
        </Row>
      </FieldFrame>
      {words('origin', t('missionDetail.taxiExpenseOrigin'))}
      {words('destination', t('missionDetail.taxiExpenseDestination'))}
      {words('driverName', t('missionDetail.taxiExpenseDriverName'))}
      {row.transportMode === 'charter' ? (
        <FormField
          {...frame('driverNationalId')}
          label={t('missionDetail.taxiExpenseDriverNationalId')}
          placeholder={t('missionDetail.taxiExpenseDriverNationalIdPlaceholder')}
          keyboardType="number-pad"
          value={row.driverNationalId}
          onChange={(text) => change({ driverNationalId: normalizeNationalIdDigits(text) })}
        />
      ) : null}
      <FieldFrame {...frame('invoiceImageUrls')} label={t('missionDetail.taxiExpenseReceipts')}>
        <ReceiptPhotoField
          values={rowImageUrls(row)}
          onChange={(urls: string[]) => change(withPhotos(urls))}
          maxPhotos={TAXI_EXPENSE_MAX_PHOTOS}
          uploading={row.uploading}
          disabled={busy}
          onCameraPress={() => form.openCamera(row.id)}
          onGalleryPress={() => void form.pickPhotos(row.id)}
        />
      </FieldFrame>
      <Button
        kind="plain"
        accent={colors.systemRed}
        label={t('missionDetail.taxiExpenseRemoveRow')}
        disabled={busy || form.rows.length === 1}
        onPress={() => form.removeRow(row.id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ride: { gap: spacing.md },
  divided: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.separatorOpaque },
  modes: { flexWrap: 'wrap', gap: spacing.xs },
});
