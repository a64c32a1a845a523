import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showAlert } from '../platform/alert';
import { AppText } from './AppText';
import { LiveRegion } from './readOut';
import { colors, typography } from './theme';

export type ToastKind = 'success' | 'error' | 'info';
type ShowToast = (message: string, kind?: ToastKind, duration?: number) => unknown;

/** Long enough to be read: some outcomes take two sentences. */
const readingTime = (message: string) => Math.max(2800, 1000 + message.length * 55);
const FADE_IN_MS = 200;
const FADE_OUT_MS = 180;

const KIND_COLORS: Record<string, { background: string; text: string }> = {
  success: { background: colors.systemGreen, text: '#fff' },
  error: { background: colors.systemRed, text: '#fff' },
};
const INFO_COLORS = { background: colors.card, text: colors.label };

let showInHost: ShowToast | null = null;

export function registerAppToast(show: ShowToast | null): void {
  showInHost = show;
}

/** What is done within this time needs no word while it lasts. */
const MOMENT_MS = 700;
const LONGEST_WORK_MS = 180_000;

/** Says what is under way for as long as it takes, or until there is something else to say. */
export async function toastWhile<T>(work: Promise<T>, message: string): Promise<T> {
  let takeDown: unknown;
  const timer = setTimeout(() => {
    takeDown = showInHost?.(message, 'info', LONGEST_WORK_MS);
  }, MOMENT_MS);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    if (typeof takeDown === 'function') takeDown();
  }
}

/** Gives what takes it down before its time. */
export function toast(message: string, kind: ToastKind = 'info', duration?: number): () => void {
  let takeDown: unknown;
  if (message && showInHost) takeDown = showInHost(String(message), kind, duration);
  else if (message) showAlert('', String(message));
  return typeof takeDown === 'function' ? (takeDown as () => void) : () => {};
}

export const toastSuccess = (message: string, duration?: number) =>
  toast(message, 'success', duration);
export const toastError = (message: string, duration?: number) => toast(message, 'error', duration);
export const toastInfo = (message: string, duration?: number) => toast(message, 'info', duration);

interface ShownToast {
  message: string;
  kind: ToastKind;
  opacity: Animated.Value;
}

interface ToastDrawing {
  shown: ShownToast | null;
  /** The open dialogs' layer that draws the toast; none while the app's own layer does. */
  topLayer: string | undefined;
  addLayer: (id: string) => () => void;
}

const ToastContext = createContext<{ showToast: ShowToast } | null>(null);
const DrawingContext = createContext<ToastDrawing | null>(null);

export function useAppToast(): { showToast: ShowToast } {
  const host = useContext(ToastContext);
  if (!host) throw new Error('useAppToast must be used within ToastProvider');
  return host;
}

export function ToastProvider({ children }: { children?: ReactNode }) {
  const [shown, setShown] = useState<ShownToast | null>(null);
  const [layers, setLayers] = useState<string[]>([]);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const showToast = useCallback<ShowToast>(
    (message, kind = 'info', duration = readingTime(message)) => {
      if (!message) return undefined;
      clearTimeout(hideTimer.current);
      // Made with the toast, so that the first screen doesn't load the animation machinery.
      const next = { message: String(message), kind, opacity: new Animated.Value(0) };
      setShown(next);
      hideTimer.current = setTimeout(() => {
        fade(next.opacity, 0, FADE_OUT_MS, () => setShown((now) => (now === next ? null : now)));
      }, duration);
      return () => setShown((now) => (now === next ? null : now));
    },
    [],
  );

  // Before the passive effects of the children, which may already report something.
  useLayoutEffect(() => {
    registerAppToast(showToast);
    return () => {
      registerAppToast(null);
      clearTimeout(hideTimer.current);
    };
  }, [showToast]);

  const addLayer = useCallback((id: string) => {
    setLayers((ids) => [...ids, id]);
    return () => setLayers((ids) => ids.filter((other) => other !== id));
  }, []);

  const topLayer = layers.at(-1);
  const host = useMemo(() => ({ showToast }), [showToast]);
  const drawing = useMemo(() => ({ shown, topLayer, addLayer }), [shown, topLayer, addLayer]);

  return (
    <ToastContext value={host}>
      <DrawingContext value={drawing}>
        {children}
        <ToastLayer shown={topLayer ? null : shown} />
      </DrawingContext>
    </ToastContext>
  );
}

/**
 * Stands last inside a `Modal`. A modal is a window above the app's own, so a toast that
 * reports something about it would otherwise lie hidden behind it.
 */
export function ModalToastLayer() {
  const id = useId();
  const drawing = useContext(DrawingContext);
  const addLayer = drawing?.addLayer;
  useLayoutEffect(() => addLayer?.(id), [addLayer, id]);
  return <ToastLayer shown={drawing?.topLayer === id ? drawing.shown : null} />;
}

function fade(opacity: Animated.Value, toValue: number, duration: number, onEnd?: () => void) {
  Animated.timing(opacity, { toValue, duration, useNativeDriver: false }).start(onEnd);
}

function ToastLayer({ shown }: { shown: ShownToast | null }) {
  return (
    <LiveRegion pointerEvents="none" style={styles.layer}>
      {shown ? <ToastBubble {...shown} /> : null}
    </LiveRegion>
  );
}

function ToastBubble({ message, kind, opacity }: ShownToast) {
  const { top } = useSafeAreaInsets();
  const { background, text } = KIND_COLORS[kind] ?? INFO_COLORS;
  // Here, since a toast that moves to another layer halfway loses its running animation.
  useEffect(() => fade(opacity, 1, FADE_IN_MS), [opacity]);
  return (
    <Animated.View
      style={[styles.bubble, { marginTop: top + 12, backgroundColor: background, opacity }]}
    >
      <AppText numberOfLines={6} style={[styles.message, { color: text }]}>
        {message}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 16, right: 16, alignItems: 'center', zIndex: 1000 },
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 14,
    boxShadow: `0px 6px 16px ${colors.shadowStrong}`,
  },
  message: { ...typography.subhead, fontWeight: '600', textAlign: 'center' },
});
