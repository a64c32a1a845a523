/*
 * Shows a map page in a web view inside a box and, on demand, a second copy of it in a modal that
 * fills the screen. The state `full` decides whether that copy exists: the expand button sets it,
 * and the close button, the system's request to close or the `close` handed to the caller clears
 * it. Messages from both copies reach the same `onMessage`. Each copy has its own HTML, since only
 * the one on the full screen has to keep clear of the status bar.
 */
import { useMemo, useState, type ReactNode } from 'react';
import { ActivityIndicator, Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { colors, spacing, typography } from '../../core/theme';
import { ModalToastLayer } from '../../core/toast';
import { MAP_PAGE_ORIGIN } from '../../gateway/config';
import { Icon, type IconName } from '../../platform/Icon';
import { WebView } from '../../platform/webView';

/** Holds the page's choice of a base layer. */
const KEPT_KEYS = ['velm_fisheries_map_style_v3'];

/**
 * `pageFor` should keep its identity between renders, for instance through `useCallback`. An
 * inline function would be a new one each time, and the HTML would be built again on every render.
 */
interface MapFrameProps {
  height: number;
  /** Builds the page, of which the status bar covers `safeTop`. A new function builds it anew. */
  pageFor: (safeTop: number) => string;
  /** Another one starts the same page anew. */
  pageKey?: string;
  /** `close` ends the full screen, for what leads away from the map. */
  onMessage: (text: string, close: () => void) => void;
  /** Stands over the lower left corner of the map. */
  caption: string;
  /** Stands below the map that fills the screen, in place of the caption. */
  footer?: (close: () => void) => ReactNode;
}

/** A map in a box, which can fill the screen. */
export function MapFrame({ height, pageFor, pageKey, onMessage, caption, footer }: MapFrameProps) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const [full, setFull] = useState(false);
  // Messages from the box get this too; there `full` is already false and the call changes
  // nothing.
  const close = () => setFull(false);
  // Keeps a margin of 12 where the device reports less: an inset of 0 becomes 12, one of 47 stays
  // 47.
  const top = Math.max(insets.top, 12);
  const bottom = Math.max(insets.bottom, 12);
  // The status bar doesn't cover the box, hence 0. It doesn't depend on `full`, so opening and
  // closing the full screen leaves this page as it is.
  const inBox = useMemo(() => pageFor(0), [pageFor]);
  // Built only while the full screen is open, so a map that is never enlarged costs one page, not
  // two. A change of the top inset builds it anew.
  const onScreen = useMemo(() => (full ? pageFor(top) : ''), [pageFor, full, top]);
  // `pageKey` is the React key, so a new one mounts a fresh web view even when the HTML is the
  // same.
  const map = (html: string) => (
    <WebView
      key={pageKey}
      html={html}
      baseUrl={MAP_PAGE_ORIGIN}
      label={t('fisheries.map.title')}
      style={styles.map}
      keptKeys={KEPT_KEYS}
      onMessage={(text) => onMessage(text, close)}
    />
  );
  // The map in the box stays mounted beneath the modal and needn't start again on return. The
  // modal has a toast layer of its own because a native modal lies above the rest of the app,
  // which would hide toasts drawn there.
  return (
    <View style={[mapBox, { height }]}>
      {map(inBox)}
      <CornerButton
        icon="expand-outline"
        label={t('fisheries.map.fullscreen')}
        top={12}
        onPress={() => setFull(true)}
      />
      <Caption text={caption} bottom={10} />
      <Modal visible={full} statusBarTranslucent animationType="fade" onRequestClose={close}>
        <View style={styles.screen}>
          {map(onScreen)}
          <CornerButton icon="close" label={t('common.close')} top={top + 4} onPress={close} />
          {footer ? (
            <View style={[styles.footer, { paddingBottom: bottom }]}>{footer(close)}</View>
          ) : (
            <Caption text={caption} bottom={bottom + 10} />
          )}
        </View>
        <ModalToastLayer />
      </Modal>
    </View>
  );
}

/** The box while it isn't known yet which map it will hold. */
export function MapSpinner({ height }: { height: number }) {
  const { t } = useTranslation();
  return (
    <View style={[mapBox, styles.waiting, { height }]}>
      <ActivityIndicator color={colors.systemBlue} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

/**
 * `label` is only read out, as the button shows nothing but its icon. `top` counts from the upper
 * edge of the box or screen that holds it.
 */
interface CornerButtonProps {
  icon: IconName;
  label: string;
  top: number;
  onPress: () => void;
}

/**
 * Placed absolutely, so it has to come after the map in the same parent to be drawn over it.
 */
function CornerButton({ icon, label, top, onPress }: CornerButtonProps) {
  return (
    <Pressable {...buttonA11y(label)} onPress={onPress} style={[styles.corner, { top }]}>
      <Icon name={icon} size={20} color={colors.label} />
    </Pressable>
  );
}

/**
 * Takes no touches, so the map can still be dragged where the caption covers it.
 */
function Caption({ text, bottom }: { text: string; bottom: number }) {
  return (
    <View pointerEvents="none" style={[styles.caption, { bottom }]}>
      <AppText numberOfLines={1} style={styles.captionText}>
        {text}
      </AppText>
    </View>
  );
}

/**
 * Shared by the map and its spinner, so the box keeps its look when one replaces the other. Hiding
 * the overflow clips the web view to the rounded corners, and `as const` keeps 'hidden' a literal,
 * which the style types ask for.
 */
export const mapBox = {
  overflow: 'hidden',
  borderRadius: 20,
  borderWidth: 1,
  borderColor: colors.borderLight,
  backgroundColor: colors.card,
} as const;

/**
 * Gives the button and the caption a ground of their own, so that they stay readable over any map.
 */
const overMap = { borderWidth: 1, borderColor: colors.borderLight, backgroundColor: colors.card };

/**
 * The caption's radius of 999 is far more than half its height, which makes its ends fully round.
 */
const styles = StyleSheet.create({
  map: { flex: 1, backgroundColor: colors.card },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  screen: { flex: 1, backgroundColor: colors.background },
  corner: {
    ...overMap,
    position: 'absolute',
    right: 12,
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  caption: {
    ...overMap,
    position: 'absolute',
    left: 12,
    maxWidth: '85%',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 999,
  },
  captionText: { ...typography.caption1, fontWeight: '600' },
  footer: {
    gap: spacing.sm,
    padding: spacing.md,
    borderTopWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
});
