/*
 * Puts a text input into the labelled frame that `FieldFrame` draws, inside a box whose border
 * shows focus and error. Props for the frame are picked out by name and the others go on to the
 * input. The input's ref and the label's id are shared between the two.
 */
import { useId, useImperativeHandle, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { useNavigationDirection } from './direction';
import { fieldBox, FieldFrame, type FieldProps } from './FieldFrame';
import { FocusableTextInput, type FocusableTextInputProps } from './formFocus';
import { Row } from './Row';
import { fromRight } from './twoScripts';
import { colors, spacing, typography } from './theme';

/**
 * `onChange` here takes the text itself, as `FieldProps` has it; the input's own change handlers
 * are left out so that the two can't clash.
 */
interface FormFieldProps
  extends FieldProps<string>, Omit<FocusableTextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  /** Stands inside the frame, at the reading end. */
  end?: ReactNode;
}

/** A framed text field; several lines grow from the top. */
export function FormField({
  label,
  hideLabel,
  hint,
  note,
  error,
  reveal,
  disabled = false,
  onChange,
  placeholder,
  end,
  style,
  ref,
  ...input
}: FormFieldProps) {
  // In a right-to-left layout `fromRight` is applied to each line of the placeholder apart, since
  // `.+` stops at a line break.
  const { isRtl } = useNavigationDirection();
  // Only colours the border. The error style stands later in the list, so a focused field with an
  // error stays red.
  const [focused, setFocused] = useState(false);
  const control = useRef<TextInput>(null);
  // The frame needs the input as well, so the component keeps a ref of its own and passes the same
  // instance on to the caller's `ref`.
  useImperativeHandle(ref, () => control.current!, []);
  const labelId = useId();
  return (
    <FieldFrame
      label={label}
      hideLabel={hideLabel}
      hint={hint}
      note={note}
      error={error}
      reveal={reveal}
      control={control}
      labelId={labelId}
    >
      <Row
        style={[
          styles.box,
          focused && styles.focused,
          error ? styles.wrong : null,
          disabled && styles.disabled,
          input.editable === false && styles.readOnly,
        ]}
      >
        <FocusableTextInput
          // Android reads a label of the field's own only while that is empty.
          accessibilityLabelledBy={labelId}
          accessibilityHint={error}
          selectionColor={colors.systemGreen}
          editable={!disabled}
          {...input}
          ref={control}
          onChangeText={onChange}
          placeholder={isRtl ? placeholder?.replace(/.+/g, fromRight) : placeholder}
          onFocus={(event) => {
            // This handler stands after the spread and replaces the caller's `onFocus`, so it has
            // to call that one itself; `onBlur` does the same.
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, input.multiline && styles.multiline, style]}
        />
        {end}
      </Row>
    </FieldFrame>
  );
}

/**
 * Order matters where these meet on the input: `multiline` comes after `input`, so its height of
 * 148 wins over 48 and its line height over the unset one.
 */
const styles = StyleSheet.create({
  box: fieldBox,
  focused: { borderColor: colors.systemGreen },
  wrong: { borderColor: colors.systemRed },
  disabled: { opacity: 0.5 },
  // Nothing to write into.
  readOnly: { borderColor: 'transparent', backgroundColor: 'transparent' },
  input: {
    ...typography.callout,
    flex: 1,
    // Or what stands at the end is pushed out of a narrow box.
    minWidth: 0,
    // The box shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    lineHeight: undefined,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: spacing.xs,
  },
  multiline: { minHeight: 148, paddingVertical: 12, lineHeight: 25, textAlignVertical: 'top' },
});
