/*
 * Checks that a pull turns into power along a square-root curve, that shot and arrow point away
 * from the finger, and that a pull under 8 gives neither.
 */
import { aimFromDrag, powerFromPull, shotFromDrag } from './slingshot';

const disc = { x: 180, y: 500, r: 20 };

test.each([
  [8, 2],
  [20, 5.96],
  [63, 10.49],
  [118, 14],
  [200, 14],
])('a pull of %d shoots with %d', (pull, power) => {
  // A pull of 63 is 55 past the shortest one, half of 110: 2 + √0.5 × 12 = 10.49. From 118 on the
  // share stays at 1.
  expect(powerFromPull(pull)).toBeCloseTo(power, 2);
});

test('the disc flies away from the finger, along an arrow as long as the shot is strong', () => {
  expect(shotFromDrag(disc, 180, 560)).toMatchObject({ dx: 0, dy: -60, dist: 60 });
  const arrow = aimFromDrag(disc, 180, 560);
  expect(arrow).toMatchObject({ fromX: 180, fromY: 500, toX: 180, dirX: 0, dirY: -1 });
  // A pull of 60 gives a strength of √(52 / 110) ≈ 0.6876, so the arrow is 20 + 22 + 35.75 = 77.75
  // long and ends at 500 − 77.75.
  expect(arrow?.toY).toBeCloseTo(422.25, 2);
});

test('a pull that is hardly one gives neither shot nor arrow', () => {
  expect(shotFromDrag(disc, 180, 507.99)).toBeNull();
  expect(aimFromDrag(disc, 180, 507.99)).toBeNull();
  expect(aimFromDrag(disc, 180, 508)).toMatchObject({ power: 2, toY: 458 });
});
