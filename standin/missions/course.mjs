import { randomUUID } from 'node:crypto';
import { tehranDay, tehranInstant } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { notify } from '../services/notifications.mjs';
import { hasJob, idOf, maySee, startsLater } from './view.mjs';

const MISSED_DEADLINE = 'auto_rejected_not_reviewed_before_start';
const NINE = 9 * 60;

/** The mission that a request names, if the one who asks may see it. */
export function missionOf({ state, user, params }) {
  const mission = findById(state.attendance.missions, params.id, 'Mission');
  if (!maySee(user, mission)) refuse(404, 'Mission not found');
  return mission;
}

export const isCreator = (user, { creatorId }) => idOf(creatorId) === user._id;
export const isManager = (user, { managerId }) => idOf(managerId) === user._id;

export const holdersOf = (state, ...jobs) =>
  state.authentication.employees.filter((employee) => hasJob(employee, ...jobs));

/** Tells people about a mission; whoever did it knows. */
export function tell(state, user, mission, people, title, body) {
  const recipients = new Set(people.map(idOf).filter(Boolean));
  recipients.delete(user?._id);
  for (const userId of recipients) {
    const data = { route: 'MissionDetail', missionId: mission._id };
    notify(state, userId, { type: 'mission', title, body, data });
  }
}

export function log(state, user, mission, note, previousStatus = mission.status) {
  (state.attendance.missionLogs[mission._id] ??= []).push({
    _id: randomUUID(),
    userId: user?._id ?? null,
    previousStatus,
    newStatus: mission.status,
    createdAt: new Date().toISOString(),
    ...(note && { note }),
  });
}

/** The mission, if it is at that step and this person's turn. */
export function missionAt(call, isTheirTurn) {
  const mission = missionOf(call);
  if (!isTheirTurn(mission)) {
    refuse(409, 'This mission is not at that step for you', {
      messageFa: 'این مأموریت دیگر در این مرحله نیست یا نوبت شما نیست.',
    });
  }
  return mission;
}

/** Takes the mission on from there. */
export function step(call, isTheirTurn, change, note) {
  const mission = missionAt(call, isTheirTurn);
  const before = mission.status;
  Object.assign(mission, change);
  log(call.state, call.user, mission, note, before);
  return mission;
}

/** The mission that the employee is on now, or null. One that starts later doesn't count yet. */
export function activeMission(state, employeeId) {
  const mission = state.attendance.missions.find(
    (item) =>
      item.status === 'IN_PROGRESS' && !startsLater(item) && idOf(item.creatorId) === employeeId,
  );
  return mission ?? null;
}

/** Starts a mission on its first day; while its employee is on another one it waits for that. */
export function startMission(state, user, mission, { at = firstMoment(mission), note = '' } = {}) {
  const before = mission.status;
  const isBusy = activeMission(state, idOf(mission.creatorId));
  mission.waitsFor = null;
  mission.status = isBusy ? 'APPROVED' : 'IN_PROGRESS';
  if (!isBusy) mission.actualStartedAt = new Date(at).toISOString();
  log(state, user, mission, note, before);
  return mission;
}

function firstMoment({ startDate }) {
  return Math.max(Date.now(), tehranInstant(startDate?.slice(0, 10) ?? tehranDay(), NINE));
}

export function endMission(state, user, mission, completionReport) {
  const before = mission.status;
  const now = new Date().toISOString();
  if (!(mission.actualStartedAt < now)) mission.actualStartedAt = now;
  const change = { status: 'COMPLETED', actualEndedAt: now, returnRequest: null };
  Object.assign(mission, change, { completionReport });
  log(state, user, mission, '', before);
  const next = state.attendance.missions.find(
    ({ status, creatorId }) => status === 'APPROVED' && idOf(creatorId) === idOf(mission.creatorId),
  );
  if (next) startMission(state, null, next);
  return mission;
}

/** What two in the afternoon does to requests that nobody decided. */
export function passDeadline(state) {
  const missed = state.attendance.missions.filter(({ status }) => status === 'SUBMITTED');
  for (const mission of missed) {
    Object.assign(mission, { status: 'REJECTED', rejectionReason: MISSED_DEADLINE });
    log(state, null, mission, '', 'SUBMITTED');
    const body = 'مدیر مستقیم تا ساعت ۱۴ مأموریت شما را تأیید نکرد.';
    tell(state, null, mission, [mission.creatorId], 'مأموریت رد شد', body);
  }
  return { rejected: missed.length };
}
