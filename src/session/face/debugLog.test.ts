/*
 * Checks that the debug log stays bounded and that the two validators report the exact texts for
 * each broken rule. The log lives in the module, so the first test empties it before counting.
 */
import {
  addDebugLog,
  clearDebugLogs,
  getDebugLogs,
  validateCropCoordinates,
  validateImageDimensions,
} from './debugLog';

test('keeps the newest fifty entries', () => {
  clearDebugLogs();
  // Of the entries 1 to 51 the first is pushed out, which leaves 2 to 51, oldest first.
  for (let i = 1; i <= 51; i++) addDebugLog('capture_start', i);
  const kept = getDebugLogs().map(({ data }) => data);
  expect(kept).toHaveLength(50);
  expect([kept[0], kept[49]]).toEqual([2, 51]);
});

test('names what is wrong with a picture or a crop', () => {
  expect(validateImageDimensions(960, 1280)).toEqual({ valid: true, issues: [] });
  // A zero side gives one issue and not two, because the ratio is then not worked out.
  expect(validateImageDimensions(0, 1280, 'photo').issues).toEqual(['photo: Invalid width 0']);
  expect(validateImageDimensions(300, 100, 'photo').issues).toEqual([
    'photo: Unusual aspect ratio 3.00 (300x100)',
  ]);

  expect(validateCropCoordinates(null, 100, 100).issues).toEqual(['Missing crop coordinates']);
  const inside = { left: 10, top: 10, width: 50, height: 80 };
  expect(validateCropCoordinates(inside, 100, 100).valid).toBe(true);
  // Breaks each rule at once: 100 + 20 passes 100, -1 + 200 = 199 does too, and 20 / 200 = 0.10 is
  // too narrow.
  const outside = { left: 100, top: -1, width: 20, height: 200 };
  expect(validateCropCoordinates(outside, 100, 100).issues).toEqual([
    'Crop left 100 out of bounds [0, 100)',
    'Crop top -1 out of bounds [0, 100)',
    'Crop width 20 exceeds bounds at 100',
    'Crop height 200 exceeds bounds at -1',
    'Unusual crop aspect ratio 0.10 (20x200)',
  ]);
});
