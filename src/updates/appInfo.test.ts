import { compareVersions } from './appInfo';

test.each([
  ['1.10', '1.9', 1],
  ['1.9', '1.10', -1],
  ['1.0', '1', 0],
  ['1.0-beta', '1.0', 0],
  ['V2', '1.9', 1],
  ['1.2-rc3', '1.9', 1],
  [undefined, null, 0],
])('version %s against %s gives %i', (a, b, expected) => {
  expect(compareVersions(a, b)).toBe(expected);
});
