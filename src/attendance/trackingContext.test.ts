/*
 * Checks the helpers that turn settings into minutes of the Tehran day, then the local decision
 * built on them. One shared employee works 7:30 to 14:30, minutes 450 to 870, and the default
 * margins of 60 and 120 widen that to a tracking window of 390 to 990. Cases spread their changes
 * over these shared values, so editing those moves expectations in both halves. Instants are
 * passed in with their offset, which keeps the results independent of the machine's clock and time
 * zone.
 */
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import {
  buildLocalNativeConfig,
  isInTrackingWindow,
  resolveLocalTrackingContext,
  type LocalTrackingInput,
} from './trackingContext';
import {
  buildWeeklyExtendedWindowsJson,
  effectiveTrackingAfterMinutes,
  effectiveTrackingBeforeMinutes,
  extendedWindowForJsDay,
  isInsideComplianceWindow,
  isInsideExtendedTrackingWindow,
  isJsWorkingDay,
  jsDayOfWeekTehranFromDate,
  resolveShiftMinutesForJsDayOfWeek,
  workingDaysCsvFromSettings,
} from './workingWindows';

/** A clock time in Tehran; 2 May 2026 is a Saturday. */
const tehran = (day: number, clock: string) => new Date(`2026-05-0${day}T${clock}:00+03:30`);

/**
 * Days use JavaScript numbering with Sunday as 0, so this is Saturday to Wednesday, with Thursday
 * and Friday off. No margins are set, which leaves the defaults in force.
 */
const settings: UserSettings = {
  workingDays: [6, 0, 1, 2, 3],
  workingHoursStart: '7:30',
  workingHoursEnd: '14:30',
};
const system: SystemSettings = { nonMissionLocationTrackingEnabled: 'true' };
const mission = { _id: 'm1', status: 'IN_PROGRESS' as const };

describe('working windows', () => {
  // An override counts only with both times present and in order; otherwise the day keeps the
  // general hours. General hours that cross midnight or can't be read have no such fallback and
  // give null.
  it.each<[string, UserSettings, [number, number] | null]>([
    ['default hours', {}, [450, 870]],
    ['an override', { workingHoursOverrides: { 3: { start: '07:30', end: '12:00' } } }, [450, 720]],
    [
      'an override that ends first',
      { workingHoursOverrides: { 3: { start: '9:00', end: '8:00' } } },
      [450, 870],
    ],
    ['half an override', { workingHoursOverrides: { 3: { start: '9:00' } } }, [450, 870]],
    ['a night shift', { workingHoursStart: '22:00', workingHoursEnd: '06:00' }, null],
    ['an unreadable start', { workingHoursStart: 'morning' }, null],
  ])('reads the shift of %s', (_case, change, shift) => {
    const read = resolveShiftMinutesForJsDayOfWeek(3, { ...settings, ...change });
    // The guard lets a null shift reach the comparison as null instead of failing on its fields.
    expect(read && [read.startM, read.endM]).toEqual(shift);
  });

  // An own value wins, rounded and held within 0 to 300: 400 gives 300 and 12.5 gives 13. An empty
  // string hands over to the organisation, whose value is capped at 480 but not rounded. A
  // negative organisation value gives the defaults, while null on both sides gives 0.
  it.each<[unknown, unknown, number, number]>([
    [400, 10, 300, 300],
    [-5, 10, 0, 0],
    [12.5, 10, 13, 13],
    ['', 10, 10, 10],
    [null, null, 0, 0],
    [undefined, undefined, 60, 120],
    [undefined, -10, 60, 120],
    [undefined, 600, 480, 480],
    [undefined, 30.5, 30.5, 30.5],
  ])('margins: own %s, organisation %s', (own, organisation, before, after) => {
    // The same value goes into both margins, so each row covers before and after; the cast admits
    // values the type forbids.
    const user = {
      trackingBeforeWorkMinutesOverride: own,
      trackingAfterWorkMinutesOverride: own,
    } as UserSettings;
    const all = {
      trackingBeforeWorkMinutes: organisation,
      trackingAfterWorkMinutes: organisation,
    } as SystemSettings;
    expect(effectiveTrackingBeforeMinutes(user, all)).toBe(before);
    expect(effectiveTrackingAfterMinutes(user, all)).toBe(after);
  });

  it('tells the native service days and windows in its own numbering', () => {
    // The native number is the JavaScript day plus one: Saturday 6 becomes 7 and Sunday 0 becomes
    // 1.
    expect(workingDaysCsvFromSettings(settings)).toBe('7,1,2,3,4');
    // A day given as text is still read, while 9 is no weekday and is dropped.
    expect(workingDaysCsvFromSettings({ workingDays: ['3', 9] })).toBe('4');
    const override = { ...settings, workingHoursOverrides: { 3: { start: '7:30', end: '12:00' } } };
    // Only Wednesday, native day 4, is shortened: its shift ends at 720, and 120 minutes more make
    // 840.
    expect(buildWeeklyExtendedWindowsJson(override, {})).toBe(
      '{"1":[390,990],"2":[390,990],"3":[390,990],"4":[390,840],"7":[390,990]}',
    );
    expect(buildWeeklyExtendedWindowsJson({ workingDays: [1] }, {})).toBe('');
    const long = { ...settings, workingHoursStart: '00:30', workingHoursEnd: '23:30' };
    // Margins stop at the edges of the day: 30 minus 60 becomes 0, and 1410 plus 120 becomes 1440.
    expect(extendedWindowForJsDay(1, long, {})).toEqual({ windowStartM: 0, windowEndM: 1440 });
  });

  // Both windows include their first minute and exclude their last, so 14:30 is no longer work and
  // 16:30 is no longer tracked.
  it.each([
    ['06:29', false, false],
    ['06:30', true, false],
    ['07:30', true, true],
    ['14:30', true, false],
    ['16:29', true, false],
    ['16:30', false, false],
  ])('at %s: tracked %s, at work %s', (clock, tracked, atWork) => {
    expect(isInsideExtendedTrackingWindow(settings, {}, tehran(4, clock))).toBe(tracked);
    expect(isInsideComplianceWindow(settings, tehran(4, clock))).toBe(atWork);
  });

  it('takes the day from Tehran, not from the device', () => {
    // Tehran is three and a half hours ahead of UTC, so this instant is already 02:30 on Saturday
    // there.
    const fridayNight = new Date('2026-05-01T23:00:00Z');
    expect(jsDayOfWeekTehranFromDate(fridayNight)).toBe(6);
    expect(isJsWorkingDay({ workingDays: [6] }, fridayNight)).toBe(true);
  });
});

describe('local decision', () => {
  const noon = tehran(4, '12:00');
  const friday = tehran(8, '12:00');
  const allDay = { missionTracking24Hours: 'true' };

  // Cases that meet two conditions at once fix which reason wins: a day off before a holiday, and
  // the closed window before an exit. The mission rows show that a mission keeps its state while
  // it rests, but turns inactive when no working days are configured.
  it.each<[string, LocalTrackingInput, [state: string, reason: string, tracks: boolean]]>([
    ['at work', {}, ['attendance', 'attendance_window_active', true]],
    ['leave during a mission', { activeLeave: {}, mission }, ['leave', 'active_leave', false]],
    ['switched off', { systemSettings: {} }, ['inactive', 'non_mission_tracking_disabled', false]],
    ['no settings', { settings: null }, ['inactive', 'working_days_not_configured', false]],
    [
      'a holiday on a day off',
      { isHolidayToday: true, at: friday },
      ['inactive', 'non_working_day', false],
    ],
    ['a holiday', { isHolidayToday: true }, ['inactive', 'holiday', false]],
    [
      'evening after an exit',
      { lastCheckType: 'exit', at: tehran(4, '20:00') },
      ['inactive', 'outside_tracking_window', false],
    ],
    ['after an exit', { lastCheckType: 'exit' }, ['inactive', 'checked_out', false]],
    [
      'a finished mission',
      { mission: { status: 'COMPLETED' } },
      ['attendance', 'attendance_window_active', true],
    ],
    [
      'a mission all day',
      { mission, settings: null, systemSettings: allDay, at: friday },
      ['mission', 'active_mission', true],
    ],
    [
      'a mission without settings',
      { mission, settings: null },
      ['inactive', 'working_days_not_configured', false],
    ],
    ['a mission on a day off', { mission, at: friday }, ['mission', 'non_working_day', false]],
    ['a mission on a holiday', { mission, isHolidayToday: true }, ['mission', 'holiday', false]],
    [
      'a mission after an exit',
      { mission, lastCheckType: 'exit', systemSettings: {} },
      ['mission', 'active_mission', true],
    ],
    [
      'a mission in the evening',
      { mission, at: tehran(4, '20:00') },
      ['mission', 'outside_tracking_window', false],
    ],
  ])('%s', (_case, change, [state, reason, tracks]) => {
    // The change comes last so that it can replace a shared value, even with null.
    const { resolution } = resolveLocalTrackingContext({
      settings,
      systemSettings: system,
      at: noon,
      ...change,
    });
    expect(resolution).toMatchObject({
      state,
      reason,
      shouldTrack: tracks,
      shouldRunForegroundService: tracks,
      shouldPersistLocation: tracks,
    });
  });

  it('alerts only during the shift itself', () => {
    // At 07:00, minute 420, tracking has begun but the shift has not, which separates the alert
    // from the tracking itself.
    const at = (clock: string) =>
      resolveLocalTrackingContext({ settings, systemSettings: system, at: tehran(4, clock) });
    expect(at('07:00').resolution.shouldShowComplianceAlerts).toBe(false);
    expect(at('08:00').resolution).toMatchObject({
      shouldShowComplianceAlerts: true,
      meta: { complianceWindowStartMinutes: 450, complianceWindowEndMinutes: 870 },
    });
  });

  it('gives the whole day to somebody without a shift', () => {
    const night = { ...settings, workingHoursStart: '22:00', workingHoursEnd: '06:00' };
    expect(buildLocalNativeConfig(night, system, false, noon)).toEqual({
      intervalMinutes: 10,
      isMission24h: false,
      windowStartMinutes: 0,
      windowEndMinutes: 1440,
      workingDaysCsv: '7,1,2,3,4',
      isHolidayToday: false,
      weeklyWindowsJson: '',
      complianceWindowStartMinutes: 0,
      complianceWindowEndMinutes: 1440,
    });
    // The whole-day values are only a fallback for the native config; the decision itself still
    // finds no window for such a shift.
    expect(isInTrackingWindow(night, system, {}, noon)).toBe(false);
  });
});
