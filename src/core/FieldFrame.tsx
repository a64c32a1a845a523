import { useEffect, useRef, type ComponentRef, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import { takeFocus } from '../platform/focus';
import type { FocusTarget } from '../platform/focusTarget';
import { AppText } from './AppText';
import { ProblemText } from './readOut';
import { useRevealed } from './revealing';
import { colors, typography } from './theme';

/** What every field of a form takes; `useDraft` gives all but the label. */
export interface FieldProps<Value> {
  /** Read out for the field, and shown above it unless `hideLabel` is set. */
  label: string;
  hideLabel?: boolean;
  hint?: string;
  value: Value;
  onChange: (value: Value) => void;
  /** Stands below the field: what is left, the amount in words. */
  note?: string;
  /** What is wrong with the value. */
  error?: string;
  /** Scrolls the field into view whenever it changes; from 1 on the field gets the focus too. */
  reveal?: number;
  disabled?: boolean;
}

type FieldFrameProps = Pick<
  FieldProps<never>,
  'label' | 'hideLabel' | 'hint' | 'note' | 'error' | 'reveal'
> & {
  /** What gets the focus; the words of the error where there is no one control. */
  control?: RefObject<FocusTarget | null>;
  /** Names the label for the field that it belongs to. */
  labelId?: string;
  children: ReactNode;
};

/** A field's label and hint above it, and its error below. */
export function FieldFrame({
  label,
  hideLabel,
  hint,
  note,
  error,
  reveal,
  control,
  labelId,
  children,
}: FieldFrameProps) {
  const frame = useRevealed(reveal);
  const problem = useRef<ComponentRef<typeof AppText>>(null);
  useEffect(() => {
    if (reveal) takeFocus((control ?? problem).current);
  }, [reveal, control]);
  return (
    <View ref={frame} style={styles.frame}>
      {hideLabel && !labelId ? null : (
        <AppText
          nativeID={labelId}
          numberOfLines={hideLabel ? 1 : undefined}
          style={hideLabel ? styles.unseen : fieldLabel}
        >
          {label}
        </AppText>
      )}
      {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
      {children}
      {note ? <AppText style={styles.note}>{note}</AppText> : null}
      <ProblemText ref={problem} style={styles.error}>
        {error}
      </ProblemText>
    </View>
  );
}

export const fieldLabel: TextStyle = { ...typography.subhead, fontWeight: '600' };

/** The box that a value stands in. */
export const fieldBox: ViewStyle = {
  minHeight: 50,
  borderRadius: 14,
  borderWidth: 1,
  borderColor: colors.border,
  backgroundColor: colors.fill,
};

const styles = StyleSheet.create({
  frame: { gap: 6 },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  // Drawn all the same: only then can it name the field.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
  note: { ...typography.caption1, color: colors.tertiaryLabel },
  error: { ...typography.footnote, color: colors.systemRed },
});
