/*
 * Draws a sheet that rises from the bottom edge over a dimmed area, inside a `Modal`.
 * `BottomSheet` keeps `children` for its own scroll view and passes the other props on to
 * `SheetFrame`, which draws the dimmed area, the titles and the buttons. Neither holds whether the
 * sheet is open: the dimmed area, the close button and the system's back button just call
 * `onClose`, and the sheet stays until the caller turns `visible` off.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { Fresh } from './Fresh';
import { useTranslation } from './i18n';
import { RevealProvider, useRevealing } from './revealing';
import { Row } from './Row';
import { colors, spacing, typography } from './theme';
import { ModalToastLayer } from './toast';

export interface SheetProps {
  visible: boolean;
  /** Called by the dimmed area and the system's back button; the caller then hides the sheet. */
  onClose: () => void;
  /**
   * An empty text counts as none and takes up no line; the same goes for `hint`.
   */
  title?: string;
  hint?: string;
  /** The dimmed area leaves it open. */
  keepOpen?: boolean;
  /** Has a close button beside its title, and one that leads back where `onBack` is given. */
  withClose?: boolean;
  /**
   * Has an effect only together with `withClose`, as the back button stands in that header.
   */
  onBack?: () => void;
  children: ReactNode;
}

/** A sheet over the lower part of the screen. Its content is built anew each time it opens. */
export function BottomSheet({ children, ...frame }: SheetProps) {
  // `reveal` belongs to the scroll view that holds `scroller`, so both have to come from the same
  // call. The provider hands it down to whatever the sheet contains.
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
export function SheetFrame({
  visible,
  onClose,
  title,
  hint,
  keepOpen,
  withClose,
  onBack,
  children,
}: SheetProps) {
  const { t } = useTranslation();
  // The top inset plus `spacing.xl` keeps a strip of the dimmed area in sight above even the
  // tallest sheet. At the bottom the larger of `spacing.md` and the inset is used, not their sum:
  // with an inset of 0 it is `spacing.md`.
  const { top, bottom } = useSafeAreaInsets();
  const centred = withClose && styles.centred;
  // Built once for two places: between the header's buttons, or straight in the sheet when there
  // is no header.
  const titles = (
    <>
      {title ? (
        <AppText accessibilityRole="header" style={[styles.title, centred]}>
          {title}
        </AppText>
      ) : null}
      {hint ? <AppText style={[styles.hint, centred]}>{hint}</AppText> : null}
    </>
  );
  // `keepOpen` stops only the dimmed area; the system's back button still calls `onClose`. The
  // dimmed area comes before the sheet, so the sheet lies on top and takes its own touches. The
  // toast layer is inside the `Modal` because what is drawn outside it would be hidden behind it.
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <Fresh style={styles.fill}>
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
            {withClose ? (
              <Row style={styles.header}>
                {onBack ? <BackButton onPress={onBack} /> : <View style={styles.square} />}
                <View style={styles.titles}>{titles}</View>
                <HeaderButton icon="close" label={t('common.close')} onPress={onClose} />
              </Row>
            ) : (
              titles
            )}
            {children}
          </View>
        </KeyboardAvoidingView>
      </Fresh>
      <ModalToastLayer />
    </Modal>
  );
}

/**
 * Back points against the reading direction, so the arrow is swapped in a right-to-left app.
 */
function BackButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const icon = isRtl ? 'chevron-forward' : 'chevron-back';
  return <HeaderButton icon={icon} label={t('common.back')} onPress={onPress} />;
}

/**
 * The label is not drawn; it goes to `buttonA11y` for the screen reader.
 */
function HeaderButton({
  icon,
  label,
  onPress,
}: {
  icon: IconName;
  label: string;
  onPress: () => void;
}) {
  return (
    <Pressable {...buttonA11y(label)} onPress={onPress} style={styles.square}>
      <Icon name={icon} size={24} color={colors.label} />
    </Pressable>
  );
}

/**
 * `sheet` and `body` both may shrink, so long content scrolls inside the sheet instead of pushing
 * it past the top. `square` also stands in for a missing back button, which keeps centred titles
 * in the middle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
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
  header: { alignItems: 'flex-start', gap: spacing.xs },
  square: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titles: { flex: 1, minHeight: spacing.minTouchTarget, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  title: { ...typography.headline, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.sm },
});
