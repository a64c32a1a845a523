import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { amountWordsWithUnit, formatAmountInput, typedAmount } from './amounts';
import { AppText } from './AppText';
import { FormField } from './FormField';
import { typedNumber } from './numberInput';
import { colors, typography } from './theme';

interface NumberFieldProps extends Omit<
  ComponentProps<typeof FormField>,
  'end' | 'keyboardType' | 'multiline'
> {
  /** Allows a decimal point. */
  decimals?: boolean;
  /** Stands after the number: "kg". */
  unit?: string;
}

/**
 * Its value is the typed text with Latin digits. `readNumber` makes the number of it, and NaN of
 * what is none: refuse that by name.
 */
export function NumberField({ decimals = false, onChange, ...field }: NumberFieldProps) {
  return (
    <UnitField
      keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
      {...field}
      onChange={(text) => onChange(typedNumber(text, decimals))}
    />
  );
}

type UnitFieldProps = ComponentProps<typeof FormField> & Pick<NumberFieldProps, 'unit'>;

const UnitField = ({ unit, ...field }: UnitFieldProps) => (
  <FormField {...field} end={unit ? <AppText style={styles.unit}>{unit}</AppText> : null} />
);

interface AmountFieldProps extends Omit<NumberFieldProps, 'decimals'> {
  /** Spells the amount below the field, in Persian as on a cheque. */
  inWords?: boolean;
}

/**
 * Whole money: grouped Persian digits on the screen, Latin ones in the value. What is no amount
 * stays as it was typed, for `parseAmountNumber` to refuse.
 */
export function AmountField({ value, onChange, unit, inWords, ...field }: AmountFieldProps) {
  return (
    <UnitField
      keyboardType="number-pad"
      {...field}
      unit={unit}
      value={formatAmountInput(value)}
      note={(inWords && amountWordsWithUnit(value, unit)) || field.note}
      // The text as it stands: its own "٬" says nothing once a digit follows the last group.
      onChange={(text) => onChange(typedAmount(text))}
    />
  );
}

const styles = StyleSheet.create({
  unit: { ...typography.subhead, paddingHorizontal: 14, color: colors.tertiaryLabel },
});
