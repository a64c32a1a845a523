import type { TableSoccerBody } from '../rules/engine';
import {
  CANONICAL_PAD_X,
  CANONICAL_PAD_Y,
  CANONICAL_PLAYABLE_H,
  CANONICAL_PLAYABLE_W,
  MAX_SHOT_POWER,
  MIN_SHOT_POWER,
  type FieldLayout,
} from '../rules/geometry';

/** A copy of the service's match, moved from its play area onto the field that the screen draws. */
export function scaleMatchToDisplay<State extends { bodies?: TableSoccerBody[] }>(
  state: State | null | undefined,
  field: FieldLayout,
): (State & { bodies: TableSoccerBody[] }) | null {
  if (!state) return null;
  const scaleX = field.width / CANONICAL_PLAYABLE_W;
  const scaleY = field.height / CANONICAL_PLAYABLE_H;
  return {
    ...state,
    bodies: (state.bodies ?? []).map((body) => ({
      ...body,
      x: field.x + (body.x - CANONICAL_PAD_X) * scaleX,
      y: field.y + (body.y - CANONICAL_PAD_Y) * scaleY,
      r: body.r * scaleX,
    })),
  };
}

/** A direction on the screen's field as the service knows it. */
export const scaleVectorToCanonical = (dx: number, dy: number, field: FieldLayout) => ({
  dx: (dx * CANONICAL_PLAYABLE_W) / field.width,
  dy: (dy * CANONICAL_PLAYABLE_H) / field.height,
});

export function clampShotPower(value: unknown): number {
  const power = Number(value);
  if (!Number.isFinite(power)) return MIN_SHOT_POWER;
  return Math.min(MAX_SHOT_POWER, Math.max(MIN_SHOT_POWER, power));
}
