import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { textFieldA11y } from './a11y';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { FocusableTextInput, type FocusableTextInputProps } from './formFocus';
import { colors, spacing, typography } from './theme';

interface FormFieldProps extends FocusableTextInputProps {
  /** Read out for the field, and shown above it unless `hideLabel` is set. */
  label: string;
  hideLabel?: boolean;
  hint?: string;
}

/** A framed text field with its label; several lines grow from the top. */
export function FormField({
  label,
  hideLabel,
  hint,
  placeholder,
  style,
  ...input
}: FormFieldProps) {
  const { isRtl } = useNavigationDirection();
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.field}>
      {hideLabel ? null : <AppText style={styles.label}>{label}</AppText>}
      {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
      <FocusableTextInput
        {...textFieldA11y(label)}
        selectionColor={colors.systemGreen}
        {...input}
        placeholder={
          isRtl
            ? placeholder?.replace(input.multiline ? EACH_LINE : LATIN_FIRST, readFromRight)
            : placeholder
        }
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={[
          styles.input,
          input.multiline && styles.multiline,
          focused && styles.focused,
          style,
        ]}
      />
    </View>
  );
}

/** An empty field takes its direction from the first letter, one of several lines from none. */
const LATIN_FIRST = /^[^\p{L}\n]*[a-z].*/gimu;
const EACH_LINE = /.+/g;
const readFromRight = (line: string) => `\u2067${line}\u2069`;

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { ...typography.subhead, fontWeight: '600' },
  hint: { ...typography.footnote, lineHeight: 20, color: colors.secondaryLabel },
  input: {
    ...typography.callout,
    lineHeight: undefined,
    minHeight: 50,
    paddingHorizontal: 14,
    paddingVertical: spacing.xs,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.fill,
  },
  multiline: { minHeight: 150, paddingVertical: 12, lineHeight: 25, textAlignVertical: 'top' },
  focused: { borderColor: colors.systemGreen },
});
