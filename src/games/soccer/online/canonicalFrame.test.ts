/*
 * Pins the conversion between the service's frame and the screen's field, in both directions, and
 * the limits of a shot's power.
 */
import { CANONICAL_FIELD } from '../rules/geometry';
import { startedMatch } from '../rules/matchFixture';
import { clampShotPower, scaleMatchToDisplay, scaleVectorToCanonical } from './canonicalFrame';

test('the service’s taller play area lands on the screen’s field', () => {
  const state = startedMatch();
  Object.assign(state.bodies[0]!, { x: 180, y: 8 });
  Object.assign(state.bodies[1]!, { x: 12, y: 612 });
  const shown = scaleMatchToDisplay(state, CANONICAL_FIELD)!;
  // Heights 8 to 612 shrink onto 30 to 590, while widths stay as they are.
  expect(shown.bodies[0]).toMatchObject({ x: 180, y: 30, r: 20 });
  expect(shown.bodies[1]).toMatchObject({ x: 12, y: 590 });
  expect(state.bodies[0]).toMatchObject({ y: 8 });
  expect(scaleMatchToDisplay(null, CANONICAL_FIELD)).toBeNull();
});

test('a pull on the screen goes out in the service’s measure', () => {
  // 56 × 604 / 560 = 60.4.
  expect(scaleVectorToCanonical(3, -56, CANONICAL_FIELD)).toEqual({ dx: 3, dy: -60.4 });
});

// Numeric strings count; what isn't a number goes out as the minimum.
test.each([
  [20, 14],
  [0.5, 2],
  ['7', 7],
  ['hard', 2],
  [undefined, 2],
])('the power %p goes out as %d', (power, sent) => {
  expect(clampShotPower(power)).toBe(sent);
});
