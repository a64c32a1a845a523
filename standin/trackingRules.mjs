/*
 * Decides whether a phone should track its user's location, and gives the reason.
 * `resolveTracking` answers for one instant, while `normalTrackingConfig` lays out the week's
 * windows for a service that works without the app. Both read the shift through `shiftOf` and
 * widen it through `windowOf`, so they agree on the hours. Times are minutes since midnight in
 * Tehran, and a span includes its start but not its end.
 */
import { tehranDay, tehranMinutes, weekdayOf } from './dates.mjs';

const WHOLE_DAY = { start: 0, end: 1440 };

/**
 * Whether and how an employee's phone tracks at an instant, from the working time, the active
 * mission, the leave, the holiday and the day's last punch.
 */
export function resolveTracking({ settings, system, mission, onLeave, isHoliday, lastType, at }) {
  const minute = tehranMinutes(at);
  const weekday = weekdayOf(tehranDay(at));
  const days = settings?.workingDays ?? [];
  const shift = shiftOf(weekday, settings) ?? WHOLE_DAY;
  const window = windowOf(weekday, settings, system);
  const inWindow = window !== null && isWithin(minute, window);
  // The first reason that holds is reported, so a holiday on a day off gives `non_working_day`.
  // With no obstacle this is `false`.
  const obstacle =
    (days.length === 0 && 'working_days_not_configured') ||
    (!days.includes(weekday) && 'non_working_day') ||
    (isHoliday && 'holiday') ||
    (!inWindow && 'outside_tracking_window');

  // Leave comes first and stops tracking even during a mission.
  if (onLeave) return resolution('leave', 'none', false, 'active_leave');
  if (mission) {
    const wholeDay = isOn(system.missionTracking24Hours);
    const meta = { missionId: String(mission._id ?? ''), missionTracking24h: wholeDay };
    if (wholeDay) return resolution('mission', 'mission', true, 'active_mission', { meta });
    if (days.length === 0) return resolution('inactive', 'none', false, obstacle);
    // Outside working time the state stays `mission`, but nothing is tracked and the obstacle
    // becomes the reason.
    return resolution('mission', 'mission', !obstacle, obstacle || 'active_mission', { meta });
  }
  // A punch out counts only here, so it doesn't stop the tracking of a mission.
  const reason =
    (!isOn(system.nonMissionLocationTrackingEnabled) && 'non_mission_tracking_disabled') ||
    obstacle ||
    (lastType === 'exit' && 'checked_out');
  if (reason) return resolution('inactive', 'none', false, reason);
  // Tracking covers the wider window, alerts only the shift. For 08:00 to 16:00 with margins of 60
  // and 120 the window is 420 to 1080, so 07:30 (450) is tracked without alerts.
  return resolution('attendance', 'attendance', true, 'attendance_window_active', {
    shouldShowComplianceAlerts: isWithin(minute, shift),
    meta: {
      complianceWindowStartMinutes: shift.start,
      complianceWindowEndMinutes: shift.end,
    },
  });
}

/** The window that the phone's own service keeps when the app is closed. */
export function normalTrackingConfig(settings, system, isHolidayToday, at) {
  const weekday = weekdayOf(tehranDay(at));
  const window = windowOf(weekday, settings, system) ?? WHOLE_DAY;
  const shift = shiftOf(weekday, settings) ?? window;
  const days = settings?.workingDays ?? [];
  const weekly = {};
  // `toSorted` leaves the order of the settings' own list alone. Days without readable hours are
  // left out.
  for (const day of days.toSorted()) {
    const span = windowOf(day, settings, system);
    // Android counts the days of the week from 1.
    if (span) weekly[day + 1] = [span.start, span.end];
  }
  return {
    intervalMinutes: clamp(settings?.locationCheckIntervalMinutes ?? 10, 1, 480),
    isMission24h: false,
    windowStartMinutes: window.start,
    windowEndMinutes: window.end,
    workingDaysCsv: days.map((day) => day + 1).join(','),
    isHolidayToday,
    weeklyWindowsJson: Object.keys(weekly).length > 0 ? JSON.stringify(weekly) : '',
    complianceWindowStartMinutes: shift.start,
    complianceWindowEndMinutes: shift.end,
  };
}

/**
 * The three tracking flags move together. `more` is spread last, so its `meta` and alerts replace
 * the defaults.
 */
function resolution(state, trackingMode, tracks, reason, more = {}) {
  return {
    state,
    trackingMode,
    shouldTrack: tracks,
    shouldRunForegroundService: tracks,
    shouldPersistLocation: tracks,
    shouldShowComplianceAlerts: false,
    reason,
    meta: {},
    ...more,
  };
}

/**
 * A day's own hours count only when both times can be read and the end is later; otherwise the
 * general hours apply.
 */
function shiftOf(weekday, settings) {
  const own = settings?.workingHoursOverrides?.[weekday];
  return (
    readSpan(own?.start, own?.end) ??
    readSpan(settings?.workingHoursStart, settings?.workingHoursEnd)
  );
}

function windowOf(weekday, settings, system) {
  const shift = shiftOf(weekday, settings);
  if (!shift) return null;
  const before = margin(
    settings.trackingBeforeWorkMinutesOverride,
    system.trackingBeforeWorkMinutes,
    60,
  );
  const after = margin(
    settings.trackingAfterWorkMinutesOverride,
    system.trackingAfterWorkMinutes,
    120,
  );
  // Cut at midnight on both sides, so a window never reaches into another day.
  return { start: Math.max(0, shift.start - before), end: Math.min(1440, shift.end + after) };
}

/**
 * The employee's own margin wins, even 0, and is held to 300; the general one is held to 480. An
 * undefined or negative general margin gives `normal`.
 */
function margin(own, general, normal) {
  if (Number.isFinite(own)) return clamp(Math.round(own), 0, 300);
  return general >= 0 ? Math.min(general, 480) : normal;
}

function readSpan(start, end) {
  const span = { start: readMinutes(start), end: readMinutes(end) };
  // An unreadable time is NaN, which fails the comparison, so it gives null just as an end not
  // after the start does.
  return span.end > span.start ? span : null;
}

function readMinutes(text) {
  // `08:30` gives 510; text of another form leaves both parts undefined and the result NaN.
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})$/.exec(text ?? '') ?? [];
  return Number(hours) * 60 + Number(minutes);
}

function isWithin(minute, { start, end }) {
  return start <= minute && minute < end;
}

function isOn(value) {
  return value === true || value === 'true';
}

function clamp(value, least, most) {
  return Math.min(most, Math.max(least, value));
}
