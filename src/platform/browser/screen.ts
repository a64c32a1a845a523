/*
 * Keeps one measured size of the phone's screen and tells listeners when it changes. The first
 * call of screenSize measures and starts the observing, so until then listeners hear nothing.
 */
import { deviceState, onDeviceChange } from './device';

/** The element that stands for the phone's screen; without one the page itself does. */
export function screenElement(): HTMLElement {
  return document.getElementById('phone-screen') ?? document.body;
}

interface ScreenSize {
  width: number;
  height: number;
  scale: number;
  fontScale: number;
}

let size: ScreenSize | null = null;
const listeners = new Set<() => void>();

export function screenSize(): ScreenSize {
  if (!size) {
    size = measure();
    new ResizeObserver(follow).observe(screenElement());
    onDeviceChange(follow);
  }
  // This stays the same object until a change, which useSyncExternalStore relies on to see that
  // nothing moved.
  return size;
}

function follow(): void {
  const next = measure();
  const { width, height, fontScale } = next;
  // A device change that leaves these alone, such as a new permission, stops here and the old
  // object stays.
  if (width === size?.width && height === size.height && fontScale === size.fontScale) return;
  size = next;
  for (const listener of [...listeners]) listener();
}

export function onScreenResize(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function measure(): ScreenSize {
  const { clientWidth, clientHeight } = screenElement();
  return {
    width: clientWidth,
    height: clientHeight,
    scale: window.devicePixelRatio || 1,
    fontScale: deviceState().fontScale,
  };
}
