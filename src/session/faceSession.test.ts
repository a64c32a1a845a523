import { normalizeInactivityMinutes, normalizeSessionMinutes } from './faceSession';

it.each([
  [undefined, 60],
  [null, 60],
  ['soon', 60],
  ['45', 45],
  [30.9, 30],
  [0, 1],
  [-5, 1],
  [2000, 1440],
])('reads a face session of %p minutes as %d', (value, minutes) => {
  expect(normalizeSessionMinutes(value)).toBe(minutes);
});

it('allows a longer pause than a session when nothing is set', () => {
  expect(normalizeInactivityMinutes(undefined)).toBe(90);
});
