import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from './AppText';
import { RevealProvider, useRevealing } from './revealing';
import { colors, spacing, typography } from './theme';
import { ModalToastLayer } from './toast';

export interface SheetProps {
  visible: boolean;
  /** Called by the dimmed area and the system's back button; the caller then hides the sheet. */
  onClose: () => void;
  title?: string;
  hint?: string;
  /** The dimmed area leaves it open. */
  keepOpen?: boolean;
  children: ReactNode;
}

/** A sheet over the lower part of the screen. Its content is built anew each time it opens. */
export function BottomSheet({ children, ...frame }: SheetProps) {
  const { scroller, reveal } = useRevealing();
  return (
    <SheetFrame {...frame}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <RevealProvider value={reveal}>{children}</RevealProvider>
      </ScrollView>
    </SheetFrame>
  );
}

/** A `BottomSheet` for a list that scrolls itself. */
export function SheetFrame({ visible, onClose, title, hint, keepOpen, children }: SheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.screen, { paddingTop: top + spacing.xl }]}
      >
        <Pressable
          testID="sheet-backdrop"
          accessible={false}
          focusable={false}
          onPress={keepOpen ? undefined : onClose}
          style={styles.backdrop}
        />
        <View style={[styles.sheet, { paddingBottom: Math.max(spacing.md, bottom) }]}>
          {title ? (
            <AppText accessibilityRole="header" style={styles.title}>
              {title}
            </AppText>
          ) : null}
          {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
          {children}
        </View>
      </KeyboardAvoidingView>
      <ModalToastLayer />
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    flexShrink: 1,
    gap: spacing.sm,
    paddingTop: spacing.screenPadding,
    paddingHorizontal: spacing.screenPadding,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  title: { ...typography.headline, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.sm },
});
