/*
 * Runs one set of employee situations through the status text, the away check and the presence
 * minutes, so the three are seen to agree or differ on the same data. The present is fixed at
 * 10:00 Tehran time.
 */
import type { AttendanceOverview } from './attendanceOverview';
import { attendanceStatusOf, presenceMinutesOf, seemsAway } from './attendanceStatus';

const NOW = Date.parse('2026-05-04T10:00:00+03:30');
const check = (type: string, clock: string, day = '2026-05-04') => ({
  type,
  timestamp: `${day}T${clock}:00+03:30`,
});
const ENTER = check('enter', '08:00');
const EXIT = check('exit', '09:30');
const YESTERDAY = check('enter', '16:00', '2026-05-03');
const outside = (clock: string) => ({ inside: false, timestamp: check('', clock).timestamp });

/**
 * The last global check follows the first of the given checks; a case can still set its own, since
 * the change is spread last.
 */
const overviewOf = (change: Partial<AttendanceOverview>): AttendanceOverview => ({
  checks: [],
  lastGlobalCheck: change.checks?.[0] ?? null,
  powerOutages: [],
  latestSample: null,
  allowedPlaces: 1,
  onMission: false,
  onLeave: false,
  settings: {},
  systemSettings: {},
  isHolidayToday: false,
  incomplete: false,
  loadedAt: NOW,
  ...change,
});

// Columns are the case, the change, the status text, whether the phone seems away, and the
// minutes. An entry at 08:00 gives 120 and an exit at 09:30 leaves 90; one open since yesterday
// counts from midnight, hence 600. A sample of 09:31 is 29 minutes old and counts, one of 09:30 is
// exactly 30 and doesn't. Being away changes the text but not the minutes.
it.each<[string, Partial<AttendanceOverview>, string, boolean, number | null]>([
  ['at work', { checks: [ENTER] }, 'common.atWork', false, 120],
  ['gone, newest punch first', { checks: [EXIT, ENTER] }, 'common.outsideWork', false, 90],
  ['in since yesterday', { lastGlobalCheck: YESTERDAY }, 'common.noEntryExitToday', false, 600],
  [
    'in, but seen elsewhere',
    { checks: [ENTER], latestSample: outside('09:31') },
    'attendance.latestLocationOutside',
    true,
    120,
  ],
  [
    'in, and seen elsewhere half an hour ago',
    { checks: [ENTER], latestSample: outside('09:30') },
    'common.atWork',
    false,
    120,
  ],
  [
    'gone and seen elsewhere',
    { checks: [EXIT, ENTER], latestSample: outside('09:50') },
    'common.outsideWork',
    false,
    90,
  ],
  ['without a workplace', { checks: [ENTER], allowedPlaces: 0 }, 'common.noWorkPlace', false, null],
  [
    'on a mission before all else',
    { checks: [ENTER], allowedPlaces: 0, onMission: true },
    'attendance.missionTab',
    false,
    null,
  ],
])('an employee %s', (_case, change, text, away, minutes) => {
  const overview = overviewOf(change);
  expect(attendanceStatusOf(overview, { loading: false, now: NOW }).text).toBe(text);
  expect(seemsAway(overview, NOW)).toBe(away);
  expect(presenceMinutesOf(overview, NOW)).toBe(minutes);
});

// Without an overview, loading alone decides between waiting and an error.
it('claims nothing while nothing is known', () => {
  expect(attendanceStatusOf(undefined, { loading: true, now: NOW }).text).toBe('common.loading');
  expect(attendanceStatusOf(undefined, { loading: false, now: NOW }).text).toBe(
    'attendance.loadError',
  );
});
