import { useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { fieldBox, FieldFrame, type FieldProps } from './FieldFrame';
import { Row } from './Row';
import { colors, spacing, typography } from './theme';

interface PressFieldProps extends Omit<FieldProps<never>, 'value' | 'onChange'> {
  /** The value as people read it. */
  text: string;
  /** Stands there while there is no text. */
  placeholder: string;
  icon: IconName;
  onPress: () => void;
}

/** A field whose value is picked elsewhere: in a sheet, a calendar, a dialog of the phone. */
export function PressField({
  text,
  placeholder,
  icon,
  onPress,
  disabled,
  ...frame
}: PressFieldProps) {
  const { label, error } = frame;
  const control = useRef<View>(null);
  return (
    <FieldFrame {...frame} control={control}>
      <Pressable
        ref={control}
        {...buttonA11y([`${label}: ${text || placeholder}`, error], { disabled })}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => (pressed || disabled) && styles.faded}
      >
        <Row style={[styles.box, error ? styles.wrong : null]}>
          <AppText numberOfLines={2} style={[styles.text, !text && styles.placeholder]}>
            {text || placeholder}
          </AppText>
          <Icon name={icon} size={18} color={colors.tertiaryLabel} />
        </Row>
      </Pressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: { ...fieldBox, gap: spacing.xs, paddingHorizontal: 14, paddingVertical: spacing.xs },
  wrong: { borderColor: colors.systemRed },
  faded: { opacity: 0.6 },
  text: { ...typography.callout, flex: 1 },
  placeholder: { color: colors.tertiaryLabel },
});
