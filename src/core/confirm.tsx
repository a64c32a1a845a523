import { useEffect, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { currentSession } from '../gateway/currentSession';
import { showAlert, type AlertButton } from '../platform/alert';
import { buttonA11y, textFieldA11y } from './a11y';
import { AppText } from './AppText';
import { i18n } from './i18n';
import { colors, fontFamilyBold, spacing, typography } from './theme';
import { fromRight } from './twoScripts';
import { ModalToastLayer } from './toast';

export interface ConfirmOptions {
  title?: string;
  message?: string;
  cancelLabel?: string;
  deleteLabel?: string;
  confirmLabel?: string;
  onConfirm?: () => unknown;
  /** Length of the countdown that locks the confirm button; 5 when absent. */
  seconds?: number;
  /** What the user must type before confirming. */
  requirePhrase?: string;
  phraseHint?: string;
  readyHint?: string;
  tone?: 'danger' | 'warning' | 'success';
}

type OpenConfirmation = (options: ConfirmOptions) => void;

const DEFAULT_SECONDS = 5;
const TONE_COLORS: Record<string, string> = {
  success: colors.systemGreen,
  warning: colors.systemOrange,
};

let openInHost: OpenConfirmation | null = null;

export function registerDeleteConfirm(open: OpenConfirmation | null): void {
  openInHost = open;
}

const cancelLabelOf = (options: ConfirmOptions) => options.cancelLabel || 'Cancel';
const confirmLabelOf = (options: ConfirmOptions) =>
  options.deleteLabel || options.confirmLabel || 'Delete';

/** Asks before a weighty step; the confirm button is free after a countdown and a typed phrase. */
export function confirmDelete(options: ConfirmOptions): void {
  if (openInHost) {
    openInHost({ ...options, seconds: options.seconds ?? DEFAULT_SECONDS });
    return;
  }
  showAlert(options.title ?? '', options.message, [
    { text: cancelLabelOf(options), style: 'cancel' },
    {
      text: confirmLabelOf(options),
      style: 'destructive',
      onPress: () => void options.onConfirm?.(),
    },
  ]);
}

/** `confirmDelete` in the app's own words, for the rows and photos that people take away. */
export const confirmRemoval = (question: string, onConfirm: () => unknown): void =>
  confirmDelete({
    title: i18n.t('common.confirm'),
    message: question,
    cancelLabel: i18n.t('common.cancel'),
    deleteLabel: i18n.t('common.delete'),
    onConfirm,
  });

/** The same question for steps that delete nothing. */
export const confirmAction = confirmDelete;

export function confirmAlert(title: string, message: string, buttons: AlertButton[]): void {
  showAlert(title, message, buttons);
}

interface Request {
  id: number;
  options: ConfirmOptions;
}

export function CountdownDeleteHost() {
  const [request, setRequest] = useState<Request | null>(null);
  // Counts on while closed: a question asked by the confirmed action must start its own countdown.
  const asked = useRef(0);

  useEffect(() => {
    registerDeleteConfirm((options) => {
      const id = ++asked.current;
      setRequest({ id, options });
      // The next employee must not answer for the one who was asked.
      void currentSession().ended.then(() => setRequest((now) => (now?.id === id ? null : now)));
    });
    return () => registerDeleteConfirm(null);
  }, []);

  if (!request) return null;
  const close = () => setRequest(null);
  const confirm = () => {
    // Closed first, so that the action may ask a further question.
    close();
    void request.options.onConfirm?.();
  };
  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={close}>
      <ConfirmDialog
        key={request.id}
        options={request.options}
        onCancel={close}
        onConfirm={confirm}
      />
      <ModalToastLayer />
    </Modal>
  );
}

interface DialogProps {
  options: ConfirmOptions;
  onCancel: () => void;
  onConfirm: () => void;
}

function ConfirmDialog({ options, onCancel, onConfirm }: DialogProps) {
  const insets = useSafeAreaInsets();
  const [remaining, setRemaining] = useState(() =>
    Math.max(1, Number(options.seconds) || DEFAULT_SECONDS),
  );
  const [typed, setTyped] = useState('');

  useEffect(() => {
    if (remaining <= 0) return;
    const tick = setTimeout(() => setRemaining(remaining <= 1 ? 0 : remaining - 1), 1000);
    return () => clearTimeout(tick);
  }, [remaining]);

  const phrase = String(options.requirePhrase ?? '');
  const counted = remaining <= 0;
  const locked = !counted || (phrase !== '' && typed !== phrase);
  const hint = hintOf(options, phrase, remaining);
  const cancelLabel = cancelLabelOf(options);
  const confirmLabel = confirmLabelOf(options);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
      <View
        accessibilityRole="alert"
        style={[styles.sheet, { marginBottom: Math.max(16, insets.bottom) }]}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.scroller}
          contentContainerStyle={styles.content}
        >
          {options.title ? (
            <AppText accessibilityRole="header" style={styles.title}>
              {options.title}
            </AppText>
          ) : null}
          {options.message ? <AppText style={styles.message}>{options.message}</AppText> : null}
          <AppText style={styles.hint}>{hint}</AppText>
          {counted && phrase ? (
            <TextInput
              {...textFieldA11y(hint)}
              style={styles.phrase}
              value={typed}
              onChangeText={setTyped}
              placeholder={phrase}
              placeholderTextColor={colors.tertiaryLabel}
              autoCapitalize="characters"
              autoCorrect={false}
            />
          ) : null}
          <View style={styles.buttons}>
            <Pressable
              {...buttonA11y(cancelLabel)}
              style={[styles.button, styles.cancel]}
              onPress={onCancel}
            >
              <AppText style={styles.cancelText}>{cancelLabel}</AppText>
            </Pressable>
            <Pressable
              {...buttonA11y(confirmLabel, { disabled: locked })}
              disabled={locked}
              style={[
                styles.button,
                { backgroundColor: TONE_COLORS[options.tone ?? 'danger'] ?? colors.systemRed },
                locked && styles.locked,
              ]}
              onPress={onConfirm}
            >
              <AppText style={styles.confirmText}>
                {counted ? confirmLabel : `${confirmLabel} (${remaining})`}
              </AppText>
            </Pressable>
          </View>
        </ScrollView>
      </View>
    </KeyboardAvoidingView>
  );
}

/** The built-in hints are Persian in both languages; callers pass translated ones. */
function hintOf(options: ConfirmOptions, phrase: string, remaining: number): string {
  if (remaining > 0) return fromRight(`صبر کنید… ${remaining} ثانیه`);
  if (phrase) return options.phraseHint || fromRight(`برای تأیید بنویسید: ${phrase}`);
  return options.readyHint || fromRight('حالا می‌توانید تأیید کنید');
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  sheet: {
    flexShrink: 1,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.separator,
    backgroundColor: colors.card,
  },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 10, padding: 20 },
  title: { ...typography.headline, fontWeight: '800', textAlign: 'center' },
  message: {
    ...typography.subhead,
    lineHeight: 22,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  hint: { ...typography.footnote, color: colors.tertiaryLabel, textAlign: 'center' },
  phrase: {
    ...typography.body,
    fontFamily: fontFamilyBold,
    fontWeight: '700',
    minHeight: spacing.minTouchTarget,
    paddingHorizontal: spacing.sm,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.fill,
    color: colors.label,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 6 },
  button: {
    flex: 1,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    paddingVertical: 10,
    borderRadius: 12,
  },
  cancel: { backgroundColor: colors.secondarySystemBackground },
  locked: { opacity: 0.45 },
  cancelText: { ...typography.subhead, fontWeight: '700', textAlign: 'center' },
  confirmText: { ...typography.subhead, fontWeight: '800', color: '#fff', textAlign: 'center' },
});
