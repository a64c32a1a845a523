/*
 * Keeps what phones report about their location and works out which tracking settings apply to a
 * user now. Logs, GPS issues and pings of different users share the lists in state.attendance, so
 * reads filter by userId. A ping goes from askLocation, where its answer is null, to the pending
 * list, and leaves it once the phone completes it. The tracking state is computed from settings,
 * holidays, leave, mission and last check on each request, and isn't stored.
 */
import { randomUUID } from 'node:crypto';
import { tehranDay } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { normalTrackingConfig, resolveTracking } from '../trackingRules.mjs';
import { activeMission } from '../missions/course.mjs';
import { lastCheck } from './attendance.punches.mjs';
import { activeLeave, leaveWindows } from './leave.mjs';
import { isHoliday } from './organization.mjs';

export function initialState() {
  return { locationLogs: [], gpsIssues: [], locationPings: [] };
}

export const routes = {
  /** @type {Answers<'getTrackingState'>} */
  'GET /missions/tracking-state': ({ user, state }) => ({ data: trackingState(state, user) }),

  /** @type {Answers<'recordLocationLogs'>} */
  'POST /location-logs': ({ user, state, body }) => {
    if (!Array.isArray(body.logs)) refuse(400, 'logs has to be a list');
    const receivedAt = new Date().toISOString();
    const common = { userId: user._id, receivedAt };
    // The order of the spread matters: _id, userId and receivedAt come after the log's own fields,
    // so a phone can't set them for itself.
    state.attendance.locationLogs.push(
      ...body.logs.map((log) => ({ ...log, _id: randomUUID(), ...common })),
    );
    return { success: true };
  },

  /** @type {Answers<'getMyLatestLocationLog'>} */
  'GET /location-logs/me/latest': ({ user, state }) => ({
    data: logsOf(state, user).at(-1) ?? null,
  }),

  /** @type {Answers<'getMyLocationLogsDay'>} */
  'GET /location-logs/me/day': ({ user, state, query }) => {
    // The comparison is strict, so a given date has to be in the form that tehranDay returns.
    const day = query.date || tehranDay();
    return { data: logsOf(state, user).filter(({ timestamp }) => tehranDay(timestamp) === day) };
  },

  /** @type {Answers<'reportLocationGpsIssue'>} */
  'POST /location-logs/me/gps-issue': ({ user, state, body }) => {
    state.attendance.gpsIssues.push({ ...body, _id: randomUUID(), userId: user._id });
    return { success: true };
  },

  /** @type {Answers<'getMyPendingLocationPings'>} */
  'GET /location-pings/me/pending': ({ user, state }) => ({
    data: state.attendance.locationPings.filter(
      ({ userId, answer }) => userId === user._id && !answer,
    ),
  }),

  /** @type {Answers<'completeLocationPing'>} */
  'POST /location-pings/:id/complete': ({ user, state, params, body }) => {
    const ping = findById(state.attendance.locationPings, params.id, 'Ping');
    // Refused as 404 and not 403, so the reply doesn't tell that somebody else has such a ping.
    if (ping.userId !== user._id) refuse(404, 'Ping not found');
    // The pending list tests for a truthy answer, so even an empty object takes the ping off it.
    ping.answer = body;
    return { success: true };
  },
};

/** An administrator asks a phone where it is. */
export function askLocation(state, userId) {
  const ping = { _id: randomUUID(), userId, createdAt: new Date().toISOString(), answer: null };
  state.attendance.locationPings.push(ping);
  return ping;
}

function trackingState(state, user) {
  // One instant serves the whole answer. Reading the clock again further down could mix two days
  // around midnight.
  const at = Date.now();
  const settings = state.attendance.userSettings[user._id] ?? null;
  const system = state.attendance.systemSettings;
  const mission = activeMission(state, user._id);
  const isHolidayToday = isHoliday(state, tehranDay(at), user.organizationIds[0]);
  const last = lastCheck(state, user._id, at);
  const normal = normalTrackingConfig(settings, system, isHolidayToday, at);
  const resolution = resolveTracking({
    settings,
    system,
    mission,
    onLeave: Boolean(activeLeave(state, user._id, at)),
    isHoliday: isHolidayToday,
    // Yesterday's exit doesn't keep today's tracking off.
    lastType: last && tehranDay(last.timestamp) === tehranDay(at) ? last.type : null,
    at,
  });
  // With the switch off, false is spread, which adds nothing: the key resolution is absent then,
  // not null.
  return {
    ...(state.attendance.switches.trackingResolution && { resolution }),
    trackingConfig: mission ? missionConfig(normal, mission, system) : null,
    normalTrackingConfig: normal,
    isHolidayToday,
    leaveWindowsToday: leaveWindows(state, user._id),
  };
}

/**
 * Lays the mission's values over the normal ones. The mission's own interval comes first, then the
 * system's, then 60: 15 against 30 gives 15. Only null or undefined falls through, so a 0 would be
 * kept.
 */
function missionConfig(normal, mission, system) {
  const intervalMinutes =
    mission.trackingIntervalMinutes ?? system.MISSION_TRACKING_INTERVAL_MINUTES ?? 60;
  const wholeDay = {
    windowStartMinutes: 0,
    windowEndMinutes: 1440,
    workingDaysCsv: '1,2,3,4,5,6,7',
    weeklyWindowsJson: '',
    complianceWindowStartMinutes: 0,
    complianceWindowEndMinutes: 1440,
  };
  return { ...normal, ...(system.missionTracking24Hours && wholeDay), intervalMinutes };
}

/**
 * The filter makes a new array, so sorting leaves the stored order alone. The order is by the
 * phone's timestamp, not by arrival: an old batch that comes in late doesn't become the latest
 * log.
 */
function logsOf(state, user) {
  return state.attendance.locationLogs
    .filter(({ userId }) => userId === user._id)
    .sort((a, b) => String(a.timestamp).localeCompare(String(b.timestamp)));
}
