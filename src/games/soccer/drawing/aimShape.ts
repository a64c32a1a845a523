import { clamp } from '../../../core/clamp';
import { MAX_SHOT_POWER, MIN_SHOT_POWER } from '../rules/geometry';

interface Pull {
  /** From the disc's centre to the tip. */
  length: number;
  radius: number;
  power: number;
  /** Points of the screen for each unit of the frame. */
  scale: number;
}

const DOTS = 6;

/**
 * The slingshot around the disc's centre, as paths, with the shot going to the right and the finger
 * at the left. Its widths stay what they are on every screen; its lengths grow with the board.
 */
export function aimShape({ length, radius, power, scale }: Pull) {
  const strength = clamp((power - MIN_SHOT_POWER) / (MAX_SHOT_POWER - MIN_SHOT_POWER), 0, 1);
  const start = radius + 0.5;
  const neck = Math.max(start + 3, length - (14 + 6 * strength));
  const [base, shaft, head] = [6 + 3.5 * strength, 3.5 + 1.8 * strength, 10 + 4 * strength];
  const corners = [
    [start, base],
    [neck, shaft],
    [neck, head],
    [length, 0],
    [neck, -head],
    [neck, -shaft],
    [start, -base],
  ];
  const reach = Math.max(8, (22 + 70 * strength) * scale);
  const dots = Array.from(
    { length: DOTS },
    (_, index) => `M ${-(radius + 3 + (reach * (index + 0.65)) / DOTS)} 0 h 0`,
  );
  return {
    arrow: `M ${corners.map((corner) => corner.join(' ')).join(' L ')} Z`,
    dots: dots.join(' '),
  };
}
