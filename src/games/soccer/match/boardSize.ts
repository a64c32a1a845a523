import { clamp } from '../../../core/clamp';
import { CANONICAL_FIELD_H, CANONICAL_FIELD_W } from '../rules/geometry';

/** How high the smallest phones are on their side. */
const LOWEST_PHONE = 300;

interface Size {
  width: number;
  height: number;
}

/** The screen lying on its side, whichever way the phone is held, and the board that fits on it. */
export function boardSize(screen: Size) {
  const width = Math.max(screen.width, screen.height);
  const height = Math.min(screen.width, screen.height);
  const margin = Math.max(26, 0.028 * width);
  const scale = Math.min(
    (width - 2 * margin) / CANONICAL_FIELD_H,
    (height - 4) / CANONICAL_FIELD_W,
  );
  // A browser's phone may be drawn smaller than any real one: what lies over the board shrinks along.
  const shrink = clamp(height / LOWEST_PHONE, 0.6, 1);
  return {
    shrink,
    overlay: { width: width / shrink, height: height / shrink },
    width,
    height,
    scale,
    board: { width: CANONICAL_FIELD_H * scale, height: CANONICAL_FIELD_W * scale },
  };
}
