import { clamp } from '../../../core/clamp';
import { CANONICAL_FIELD_H, CANONICAL_FIELD_W } from '../rules/geometry';

/** How high the smallest phones are on their side. */
const LOWEST_PHONE = 300;
/** The score bar and the line below it, which an upright board has no room for. */
const LINES_ABOVE = 81;
/** The corner buttons, which would hide the discs that lie in a corner. */
const BUTTONS_BELOW = 50;
/** As far as the goals reach out of an upright pitch: between the buttons there is room for one. */
const BEHIND_GOAL = 26;

interface Size {
  width: number;
  height: number;
}

interface BoardSize extends Size {
  scale: number;
  board: Size;
  /** From where on the board has room, when not in the middle of the screen. */
  top?: number;
  overlay: Size;
  shrink: number;
}

/** The screen lying on its side, whichever way the phone is held, and the board that fits on it. */
export function boardSize(screen: Size): BoardSize {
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
    width,
    height,
    scale,
    board: { width: CANONICAL_FIELD_H * scale, height: CANONICAL_FIELD_W * scale },
    overlay: { width: width / shrink, height: height / shrink },
    shrink,
  };
}

/** For a screen that stays upright: the board stands on its end there, below the texts. */
export function uprightBoardSize(screen: Size, insets: { top: number; bottom: number }): BoardSize {
  const top = insets.top + LINES_ABOVE;
  const room = screen.height - top - Math.max(insets.bottom, 8) - BUTTONS_BELOW;
  const scale = Math.min(
    screen.width / CANONICAL_FIELD_W,
    room / (CANONICAL_FIELD_H - BEHIND_GOAL),
  );
  return {
    ...screen,
    scale,
    board: { width: CANONICAL_FIELD_W * scale, height: CANONICAL_FIELD_H * scale },
    overlay: screen,
    shrink: 1,
    top,
  };
}
