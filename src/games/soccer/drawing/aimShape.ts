import { clamp } from '../../../core/clamp';
import { DISC_RADIUS, MAX_SHOT_POWER, MIN_SHOT_POWER, type Point } from '../rules/geometry';
import type { AimArrow } from '../rules/slingshot';
import { boardPoint, type BoardView } from './landscape';

/** What the arrow is drawn from; an aim without a finger or a radius has those of a resting disc. */
export type ShownAim = Pick<AimArrow, 'fromX' | 'fromY' | 'toX' | 'toY' | 'power'> &
  Partial<Pick<AimArrow, 'touchX' | 'touchY' | 'discR'>>;

export interface AimShape {
  /** The corners of the arrow, the third-to-last of its seven being the tip's neighbour. */
  arrow: Point[];
  /** Where the shaft leaves the disc, and the tip: the arrow's colours run between them. */
  from: Point;
  tip: Point;
  /** From the disc towards the finger. */
  dots: Point[];
}

const DOTS = 6;

/** The widths stay what they are on every screen; the places and lengths grow with the board. */
export function aimShape(aim: ShownAim, view: BoardView): AimShape {
  const {
    fromX,
    fromY,
    toX,
    toY,
    touchX = fromX,
    touchY = fromY,
    power,
    discR = DISC_RADIUS,
  } = aim;
  const { viewScale = 1 } = view;
  const strength = clamp((power - MIN_SHOT_POWER) / (MAX_SHOT_POWER - MIN_SHOT_POWER), 0, 1);
  const disc = boardPoint(fromX, fromY, view);
  const radius = discR * viewScale;
  const pull = (22 + 70 * strength) * viewScale;

  const shot = directionTo(disc, boardPoint(toX, toY, view));
  const start = radius + 0.5;
  const neck = Math.max(start + 3, shot.length - (14 + 6 * strength));
  const at = (along: number, across = 0): Point => ({
    x: disc.x + shot.x * along - shot.y * across,
    y: disc.y + shot.y * along + shot.x * across,
  });
  const [base, shaft, head] = [6 + 3.5 * strength, 3.5 + 1.8 * strength, 10 + 4 * strength];

  const finger = directionTo(disc, boardPoint(touchX, touchY, view));
  const dots = Array.from({ length: DOTS }, (_, index) => {
    const along = radius + 3 + (Math.max(8, pull) * (index + 0.65)) / DOTS;
    return { x: disc.x + finger.x * along, y: disc.y + finger.y * along };
  });

  return {
    arrow: [
      at(start, base),
      at(neck, shaft),
      at(neck, head),
      at(shot.length),
      at(neck, -head),
      at(neck, -shaft),
      at(start, -base),
    ],
    from: at(start),
    tip: at(shot.length),
    dots,
  };
}

function directionTo(from: Point, to: Point) {
  const x = to.x - from.x;
  const y = to.y - from.y;
  const length = Math.hypot(x, y) || 1;
  return { x: x / length, y: y / length, length };
}
