/*
 * Checks the report's date ranges and how punches become days, minutes and statistics. Moments
 * carry a fixed +03:30 and the present is passed in, so the results don't depend on the clock of
 * the machine.
 */
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import {
  filterDays,
  rangeForPreset,
  reportDays,
  reportStatistics,
  type RangePreset,
} from './attendanceReport';
import { formatPresenceDurationText } from './presence';

it.each<[RangePreset, string, string, string]>([
  ['today', '2024-03-03', '2024-03-03', '2024-03-03'],
  ['7d', '2024-03-03', '2024-02-26', '2024-03-03'],
  ['30d', '2024-03-15', '2024-02-15', '2024-03-15'],
  ['month', '2025-01-03', '2024-12-21', '2025-01-19'],
  ['custom', '2025-02-01', '2025-01-05', '2025-01-10'],
])('takes %s on %s for %s to %s', (preset, today, from, to) => {
  // Half an hour into the Tehran day, while the day before still runs in London.
  const now = new Date(`${today}T00:30:00+03:30`);
  // The custom limits are passed in the wrong order on purpose; the other presets have to ignore
  // them.
  expect(rangeForPreset(preset, '2025-01-10', '2025-01-05', now)).toEqual({ from, to });
});

const punch = (type: string, moment: string): AttendanceCheck => ({
  type,
  timestamp: `${moment}:00+03:30`,
});
const NOW = Date.parse('2026-05-04T10:30:00+03:30');
const OUTAGE = { startAt: '2026-05-04T06:00:00+03:30', endAt: '2026-05-04T07:45:00+03:30' };

it('lists the days of the punches, and ends an open day at its midnight', () => {
  // The entry at "soon" has no readable moment, so it belongs to no day, yet it counts among the 6
  // punches. The position is neither.
  const checks = [
    punch('enter', '2026-05-04T08:00'),
    punch('exit', '2026-05-03T16:00'),
    punch('enter', '2026-05-03T00:10'),
    punch('enter', '2026-05-02T17:00'),
    punch('exit', '2026-05-01T09:00'),
    { type: 'enter', timestamp: 'soon' },
    { type: 'position', timestamp: '2026-04-30T09:00:00+03:30' },
  ];
  const lastGlobalCheck = punch('enter', '2026-05-04T08:00');
  const days = reportDays({ checks, lastGlobalCheck, powerOutages: [OUTAGE] }, NOW);

  const shown = days.map(({ day, minutes, incomplete }) => [
    day,
    formatPresenceDurationText(minutes),
    incomplete,
  ]);
  // Today's 4:15 is 2:30 since the entry at 08:00 plus the outage of 1:45. The entry at 17:00 runs
  // to 23:59:59, which shows as 6:59. A lone exit gives 0:00, so only 3 days count as present.
  expect(shown).toEqual([
    ['2026-05-04', '4:15', true],
    ['2026-05-03', '15:50', false],
    ['2026-05-02', '6:59', true],
    ['2026-05-01', '0:00', false],
  ]);
  expect(filterDays(days, 'incomplete').map(({ day }) => day)).toEqual([
    '2026-05-04',
    '2026-05-02',
  ]);
  expect(reportStatistics(days, checks)).toMatchObject({
    daysPresent: 3,
    incomplete: 2,
    punches: 6,
  });
});
