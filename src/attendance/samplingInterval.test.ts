import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import {
  getNextTrackingWindowResumeTehran,
  resolveAdaptiveAttendanceIntervalMinutes,
  resolveMissionTrackingIntervalMinutes,
} from './samplingInterval';

/** A clock time in Tehran; 4 May 2026 is a Monday. */
const tehran = (day: number, clock: string) => new Date(`2026-05-0${day}T${clock}:00+03:30`);

const settings: UserSettings = {
  workingDays: [6, 0, 1, 2, 3, 4],
  workingHoursStart: '08:30',
  workingHoursEnd: '16:30',
  allowedWorkPlaceIds: ['bare id', { _id: 'a', lat: 35, lng: 51 }],
};
const system: SystemSettings = {
  nonMissionLocationTrackingEnabled: true,
  adaptiveLocationIntervalEnabled: '1',
};

it.each<[string, number, Date, { km: number; minutesOld: number } | null, SystemSettings, number]>([
  ['switched off', 10, tehran(4, '07:45'), null, { adaptiveLocationIntervalEnabled: false }, 10],
  ['just opened', 10, tehran(4, '07:45'), null, {}, 2],
  ['about to close', 10, tehran(4, '18:15'), null, {}, 2],
  [
    'an edge interval of null',
    10,
    tehran(4, '07:45'),
    null,
    { adaptiveEdgeIntervalMinutes: null },
    1,
  ],
  ['midday', 10, tehran(4, '12:00'), null, {}, 10],
  ['midday, far away', 10, tehran(4, '12:00'), { km: 5, minutesOld: 10 }, {}, 20],
  ['midday, near', 10, tehran(4, '12:00'), { km: 3, minutesOld: 10 }, {}, 10],
  ['midday, far away long ago', 10, tehran(4, '12:00'), { km: 5, minutesOld: 50 }, {}, 10],
  ['far away with a long interval', 300, tehran(4, '12:00'), { km: 5, minutesOld: 10 }, {}, 480],
  ['at night, far away', 10, tehran(4, '23:00'), { km: 5, minutesOld: 10 }, {}, 10],
])('samples by the day: %s', (_case, base, at, seen, tuning, minutes) => {
  const fix = seen && {
    latitude: 35 + seen.km / 111.19,
    longitude: 51,
    time: at.getTime() - seen.minutesOld * 60_000,
  };
  const all = { ...system, ...tuning };
  expect(resolveAdaptiveAttendanceIntervalMinutes(base, settings, all, {}, fix, at)).toBe(minutes);
});

it.each<[unknown, unknown, number]>([
  [2, 30, 5],
  [300, 30, 240],
  [null, ' 30 ', 30],
  [null, null, 60],
])('samples a mission: own %s, organisation %s', (own, organisation, minutes) => {
  const mission = { trackingIntervalMinutes: own as number };
  const all = { MISSION_TRACKING_INTERVAL_MINUTES: organisation as string };
  expect(resolveMissionTrackingIntervalMinutes(mission, all)).toBe(minutes);
});

it.each<[string, Date, UserSettings, boolean, string | null]>([
  ['before it opens', tehran(4, '07:00'), {}, false, '2026-05-04T07:30:00+03:30 today'],
  ['while it is open', tehran(4, '09:00'), {}, false, null],
  ['in the evening', tehran(6, '22:00'), {}, false, '2026-05-07T07:30:00+03:30'],
  ['before a day off', tehran(7, '22:00'), {}, false, '2026-05-09T07:30:00+03:30'],
  ['on a holiday', tehran(4, '07:00'), {}, true, '2026-05-05T07:30:00+03:30'],
  ['without working hours', tehran(4, '07:00'), { workingHoursStart: null }, false, null],
  [
    'when missions are tracked all day',
    tehran(4, '07:00'),
    { missionTracking24Hours: true },
    false,
    null,
  ],
])('tells when tracking resumes: %s', (_case, now, change, isHolidayToday, expected) => {
  const all = { ...system, trackingBeforeWorkMinutes: 60 };
  const next = getNextTrackingWindowResumeTehran(
    { ...settings, ...change },
    all,
    { isHolidayToday },
    now,
  );
  expect(next && next.isoApprox + (next.isToday ? ' today' : '')).toBe(expected);
});
