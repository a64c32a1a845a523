import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { FormField } from '../../core/FormField';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { colors, spacing } from '../../core/theme';
import { Icon } from '../../platform/Icon';

const LONGEST = 4000;

interface ComposerProps {
  draft: string;
  onChange: (draft: string) => void;
  onSend: () => void;
  sending: boolean;
  ready: boolean;
  placeholder: string;
}

export function Composer({ draft, onChange, onSend, sending, ready, placeholder }: ComposerProps) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const canSend = ready && !sending && Boolean(draft.trim());
  return (
    <FormField
      hideLabel
      label={placeholder}
      placeholder={placeholder}
      value={draft}
      onChange={onChange}
      multiline
      maxLength={LONGEST}
      disabled={!ready || sending}
      style={styles.input}
      end={
        <Pressable
          {...buttonA11y(t('chat.send'), { disabled: !canSend })}
          disabled={!canSend}
          onPress={onSend}
          style={({ pressed }) => [
            styles.button,
            !canSend && !sending && styles.disabled,
            pressed && styles.pressed,
          ]}
        >
          {sending ? (
            <ActivityIndicator size="small" color={colors.background} />
          ) : (
            <View style={isRtl && styles.mirrored}>
              <Icon name="send" size={18} color={colors.background} />
            </View>
          )}
        </Pressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 48, maxHeight: 132 },
  button: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignSelf: 'flex-end',
    margin: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.systemGreen,
  },
  disabled: { opacity: 0.45 },
  pressed: { opacity: 0.8 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
