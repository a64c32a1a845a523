/** A coordinate as records and pages give it. */
export type Coordinate = number | string | null | undefined;
export type Point = readonly [lat: number, lng: number];

const numberOf = (value: Coordinate) =>
  value === null || value === undefined || value === '' ? NaN : Number(value);

/** Both coordinates as numbers; null when one is missing or is no number. */
export function pointOf(lat: Coordinate, lng: Coordinate): Point | null {
  const point: Point = [numberOf(lat), numberOf(lng)];
  return point.every(Number.isFinite) ? point : null;
}

/** Whether fisheries screens take the point for one in Iran. */
export function isIranCoord(lat: Coordinate, lng: Coordinate): boolean {
  const point = pointOf(lat, lng);
  if (!point) return false;
  const [north, east] = point;
  return north >= 24.5 && north <= 39.8 && east >= 43.5 && east <= 63.5;
}
