/*
 * Draws a multiline field with one button at its end, which changes with the state of sending. At
 * rest it sends; while sending it becomes a stop button if `onStop` is given, and otherwise shows
 * a spinner. The draft belongs to the caller: typing goes out through `onChange`, `onSend` carries
 * no text, and nothing is cleared here.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from './a11y';
import { FormField } from './FormField';
import { useNavigationDirection } from './direction';
import { useTranslation } from './i18n';
import { ownText } from './ownText';
import { colors, spacing } from './theme';
import { Icon } from '../platform/Icon';

interface ComposerProps {
  draft: string;
  onChange: (draft: string) => void;
  onSend: () => void;
  sending: boolean;
  /** The next text can be written meanwhile: the caller clears only what was sent. */
  writeOn?: boolean;
  /** For what can be stopped on its way. */
  onStop?: () => void;
  /**
   * False locks both the field and the send button, whatever the draft holds.
   */
  ready?: boolean;
  placeholder: string;
  maxLength?: number;
}

/** The field below a conversation, with the button that sends what one writes. */
export function Composer({
  draft,
  onChange,
  onSend,
  sending,
  writeOn = false,
  onStop,
  ready = true,
  placeholder,
  maxLength,
}: ComposerProps) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  // A draft of spaces or line breaks alone can't be sent. The trimming is only for this check; the
  // draft itself stays as typed.
  const canSend = ready && !sending && Boolean(draft.trim());
  // While sending, the field is locked unless `writeOn` is set. The button is then disabled too,
  // but not dimmed, so that its spinner stays clear.
  return (
    <FormField
      hideLabel
      label={placeholder}
      placeholder={placeholder}
      value={draft}
      onChange={onChange}
      multiline
      maxLength={maxLength}
      disabled={!ready || (sending && !writeOn)}
      style={styles.input}
      end={
        sending && onStop ? (
          <StopButton onStop={onStop} />
        ) : (
          <Pressable
            {...buttonA11y(t('common.send'), { disabled: !canSend })}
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
        )
      }
    />
  );
}

/** It takes the place of "Send", and the second press of a double one isn't meant for it. */
const DOUBLE_PRESS_MS = 400;

/**
 * Mounted anew each time sending starts, as it replaces the send button, so its clock starts again
 * for every message.
 */
function StopButton({ onStop }: { onStop: () => void }) {
  // `Date.now` is handed over uncalled: React calls it once on mount, and later renders keep that
  // time.
  const [shownAt] = useState(Date.now);
  return (
    <Pressable
      {...buttonA11y(ownText(['توقف', 'Stop']))}
      onPress={() => {
        // A press 250 ms after the button appeared is ignored, and so is one at exactly 400; from
        // 401 on it stops the sending.
        if (Date.now() - shownAt > DOUBLE_PRESS_MS) onStop();
      }}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name="stop" size={18} color={colors.background} />
    </Pressable>
  );
}

/**
 * `button` serves both send and stop, so the one takes the other's place without a shift in the
 * layout.
 */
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
