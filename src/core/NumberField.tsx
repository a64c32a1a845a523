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
export function NumberField({ decimals = false, unit, onChange, ...field }: NumberFieldProps) {
  return (
    <FormField
      keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
      {...field}
      onChange={(text) => onChange(typedNumber(text, decimals))}
      end={<Unit name={unit} />}
    />
  );
}

const Unit = ({ name }: { name: string | undefined }) =>
  name ? <AppText style={styles.unit}>{name}</AppText> : null;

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
    <FormField
      keyboardType="number-pad"
      {...field}
      value={formatAmountInput(value)}
      note={(inWords && amountWordsWithUnit(value, unit)) || field.note}
      // The text as it stands: its own "٬" says nothing once a digit follows the last group.
      onChange={(text) => onChange(typedAmount(text))}
      end={<Unit name={unit} />}
    />
  );
}

const styles = StyleSheet.create({
  unit: { ...typography.subhead, paddingHorizontal: 14, color: colors.tertiaryLabel },
});
