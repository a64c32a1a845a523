import { useEffect, useRef, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ModalProps, type ViewStyle } from 'react-native';
import { addBackHandler } from './backStack';
import { screenElement } from './screen';

/**
 * A dialog inside the phone's screen. The toolkit's own covers the whole page and hears only
 * Escape, not the phone's back button.
 */
export function Modal({
  visible = true,
  transparent,
  animationType,
  onRequestClose,
  onShow,
  onDismiss,
  children,
  ...rest
}: ModalProps & { children?: ReactNode }) {
  const close = useRef(onRequestClose);
  const shown = useRef(onShow);
  const dismissed = useRef(onDismiss);
  const body = useRef<HTMLElement | null>(null);
  useEffect(() => {
    close.current = onRequestClose;
    shown.current = onShow;
    dismissed.current = onDismiss;
  });

  useEffect(() => {
    if (!visible) return;
    // Android reads the first heading of a window that opens.
    const heading = body.current?.querySelector('h1, [role=heading]');
    body.current?.setAttribute('aria-label', heading?.textContent ?? document.title);
    const returnTo = document.activeElement as HTMLElement | null;
    // A field that took the focus for itself keeps it.
    if (!body.current?.contains(returnTo)) body.current?.focus({ preventScroll: true });
    shown.current?.(undefined as never);
    const stopListening = addBackHandler(() => {
      close.current?.(undefined as never);
      return true;
    });
    return () => {
      stopListening();
      dismissed.current?.();
      if (returnTo?.isConnected) returnTo.focus({ preventScroll: true });
    };
  }, [visible]);

  if (!visible) return null;
  return createPortal(
    <View
      {...rest}
      ref={body as never}
      aria-modal
      role="dialog"
      tabIndex={-1}
      style={[
        styles.cover,
        transparent ? null : styles.opaque,
        animationType === 'slide' && styles.slide,
        animationType === 'fade' && styles.fade,
      ]}
    >
      {children}
    </View>,
    screenElement(),
  );
}

/** The web toolkit knows more styles than the phone's types do. */
const webStyle = (style: object) => style as ViewStyle;

const styles = StyleSheet.create({
  cover: webStyle({
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1000,
    outlineStyle: 'none',
  }),
  opaque: { backgroundColor: 'white' },
  slide: webStyle({
    animationDuration: '220ms',
    animationTimingFunction: 'ease-out',
    animationKeyframes: {
      from: { transform: 'translateY(100%)' },
      to: { transform: 'translateY(0)' },
    },
  }),
  fade: webStyle({
    animationDuration: '160ms',
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
  }),
});
