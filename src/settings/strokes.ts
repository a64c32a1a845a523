export interface Point {
  x: number;
  y: number;
}
export type Stroke = readonly Point[];

/** A tap without movement is no stroke. */
export const isDrawn = (stroke: Stroke): boolean => stroke.length > 1;

/** The stroke as vector path data. */
export function strokePath(stroke: Stroke): string {
  return stroke
    .map(({ x, y }, index) => `${index === 0 ? 'M' : 'L'}${x.toFixed(1)},${y.toFixed(1)}`)
    .join(' ');
}
