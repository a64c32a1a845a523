import { CANONICAL_FIELD_H, CANONICAL_FIELD_W, type Point } from '../rules/geometry';

/** How the board shows the match frame: the pieces, the aim and the fingers all go by it. */
export interface BoardView {
  /** The frame lies on its side; else it stands, with the player's own goal below. */
  landscape?: boolean;
  physW?: number;
  physH?: number;
  /** Seen from the away side. */
  flipPov?: boolean;
  /** Points of the screen for each unit of the frame. */
  viewScale?: number;
}

/**
 * Where a point of the upright match frame stands on the board, which shows the frame on its side:
 * home's own goal at the right, or at the left when flipped for the away side.
 */
export function physToLandscape(
  x: number,
  y: number,
  physW: number,
  physH = CANONICAL_FIELD_H,
  flip = false,
): Point {
  return { x: flip ? physH - y : y, y: physW - x };
}

export function landscapeToPhys(
  x: number,
  y: number,
  physW: number,
  physH = CANONICAL_FIELD_H,
  flip = false,
): Point {
  return { x: physW - y, y: flip ? physH - x : x };
}

const frameSize = ({ physW = CANONICAL_FIELD_W, physH = CANONICAL_FIELD_H }: BoardView) =>
  [physW, physH] as const;

/** Where a point of the match frame stands on the board, in points of the screen. */
export function boardPoint(x: number, y: number, view: BoardView): Point {
  const { landscape, flipPov, viewScale = 1 } = view;
  const [width, height] = frameSize(view);
  const place = landscape
    ? physToLandscape(x, y, width, height, flipPov)
    : { x, y: flipPov ? height - y : y };
  return { x: place.x * viewScale, y: place.y * viewScale };
}

/** The other way round: the point of the match frame below a point of the board. */
export function framePoint(x: number, y: number, view: BoardView): Point {
  const { landscape, flipPov, viewScale = 1 } = view;
  const [width, height] = frameSize(view);
  const place = { x: x / viewScale, y: y / viewScale };
  if (landscape) return landscapeToPhys(place.x, place.y, width, height, flipPov);
  return { x: place.x, y: flipPov ? height - place.y : place.y };
}
