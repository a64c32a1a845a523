import { strokePath } from './strokes';

test.each([
  ['M12.0,40.5 L13.3,41.0', [12, 40.46], [13.26, 41]],
  ['M3.0,0.3 L-0.3,1.4', [3, 0.25], [-0.25, 1.35]],
])('writes path data with one decimal: %s', (path, ...points) => {
  expect(strokePath(points.map(([x, y]) => ({ x: x!, y: y! })))).toBe(path);
});
