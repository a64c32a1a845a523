import { DISC_RADIUS, MAX_SHOT_POWER, MIN_AIM_DRAG, MIN_SHOT_POWER, type Point } from './geometry';

export const TOUCH_RADIUS_MULT = 2.4;
export const MIN_TOUCH_RADIUS = 36;
/** The pull, beyond the shortest one, that gives the full power. */
const FULL_PULL = 110;

export interface Disc extends Point {
  r: number;
}

export interface SlingshotShot {
  /** From the finger towards the disc's centre. */
  dx: number;
  dy: number;
  power: number;
  /** How far the finger pulled. */
  dist: number;
}

export interface AimArrow {
  fromX: number;
  fromY: number;
  toX: number;
  toY: number;
  touchX: number;
  touchY: number;
  dirX: number;
  dirY: number;
  power: number;
  pullDist: number;
  discR: number;
}

const share = (value: number) => Math.min(1, Math.max(0, value));

/** How far from its centre a disc takes a touch. */
export const touchRadius = (radius = DISC_RADIUS) =>
  Math.max(radius * TOUCH_RADIUS_MULT, MIN_TOUCH_RADIUS);

export const powerFromPull = (pull: number) =>
  MIN_SHOT_POWER +
  Math.sqrt(share((pull - MIN_AIM_DRAG) / FULL_PULL)) * (MAX_SHOT_POWER - MIN_SHOT_POWER);

/** The shot of a finger that lets go at this point; none while the pull is too short to be meant. */
export function shotFromDrag(disc: Point, touchX: number, touchY: number): SlingshotShot | null {
  const dx = disc.x - touchX;
  const dy = disc.y - touchY;
  const dist = Math.sqrt(dx * dx + dy * dy);
  return dist < MIN_AIM_DRAG ? null : { dx, dy, power: powerFromPull(dist), dist };
}

export function aimFromDrag(disc: Disc, touchX: number, touchY: number): AimArrow | null {
  const shot = shotFromDrag(disc, touchX, touchY);
  if (!shot) return null;
  const { power, dist } = shot;
  const dirX = shot.dx / dist;
  const dirY = shot.dy / dist;
  const strength = share((power - MIN_SHOT_POWER) / (MAX_SHOT_POWER - MIN_SHOT_POWER));
  const length = disc.r + 22 + 52 * strength;
  return {
    fromX: disc.x,
    fromY: disc.y,
    toX: disc.x + dirX * length,
    toY: disc.y + dirY * length,
    touchX,
    touchY,
    dirX,
    dirY,
    power,
    pullDist: dist,
    discR: disc.r,
  };
}
