import { readAs, say } from './chat/conversations.mjs';
import { exampleFarms } from './fisheries/farms.mjs';
import { findById, refuse } from './http.mjs';
import { endMission, passDeadline, startMission } from './missions/course.mjs';
import { decideFace } from './services/attendance.mjs';
import { ring } from './services/attendance.calls.mjs';
import { askLocation } from './services/attendance.tracking.mjs';
import { decideMeeting } from './services/organization.meetings.mjs';
import { startPairing } from './services/authentication.mjs';
import { foodArrived } from './services/food.mjs';
import { dropPlayer, emitToPlayer, sendOpponent } from './services/games.realtime.mjs';
import { notify } from './services/notifications.mjs';
import { finishMatch } from './tableSoccer/matches.mjs';

/** What the operator page's buttons do; tests send the same values as JSON. */
const ACTIONS = {
  // Sets the lock to the value sent and doesn't toggle it, so sending the same request twice
  // changes nothing more.
  lock: ({ state }, { userId, locked }) => {
    const employee = findEmployee(state, userId);
    employee.locked = isYes(locked);
    return { userId, locked: employee.locked };
  },
  decideFace: ({ state }, { userId, approved }) => decideFace(state, userId, isYes(approved)),
  faceMatch: ({ state }, { match }) => {
    state.attendance.switches.faceMatch = isYes(match);
    return state.attendance.switches;
  },
  ring: ({ state }, { toUserId, fromUserId }) => {
    // Without a caller, the first employee other than the one being called rings. The result is
    // then a person, whereas a given fromUserId is a plain id, so the next line accepts both.
    const caller = fromUserId || state.authentication.employees.find(({ _id }) => _id !== toUserId);
    return ring(state, { toUserId, fromUserId: caller._id ?? caller });
  },
  askLocation: ({ state }, { userId }) => askLocation(state, findEmployee(state, userId)._id),
  notify: ({ state }, { userId, title, body }) => {
    // Called for its refusal alone: an unknown employee ends the action before anything is sent.
    findEmployee(state, userId);
    return notify(state, userId, { type: 'general', title, body });
  },
  say: ({ state }, values) => say(state, values),
  readChat: ({ state }, values) => readAs(state, values),
  startMission: ({ state }, { missionId }) =>
    startMission(state, null, findMission(state, missionId), { at: Date.now() }),
  // The Persian text says that the mission was ended by order of the organisation.
  endMission: ({ state }, { missionId }) =>
    endMission(state, null, findMission(state, missionId), 'پایان به دستور سازمان'),
  foodArrived: ({ state }, values) => foodArrived(state, values),
  missMissionDeadline: ({ state }) => passDeadline(state),
  decideMeeting: ({ state }, { meetingId, approved }) =>
    decideMeeting(state, meetingId, isYes(approved)),
  // Replaces the whole list of farms, so earlier changes to them are lost.
  fillFarms: ({ state }, { count }) => {
    state.fisheries.farms = exampleFarms(Number(count));
    return { farms: state.fisheries.farms.length };
  },
  finishSoccerMatch: ({ state }, match) => finishMatch(state, match),
  gamesEmit: emitToPlayer,
  gamesDrop: dropPlayer,
  gamesOpponent: sendOpponent,
  // An empty name from a form also gets the default, which ?? would not do.
  pairDesktop: ({ state }, { deviceName }) => startPairing(state, deviceName || 'Velm Windows'),
};

export function runAction(standin, name, values) {
  // Looks at own keys alone, so an inherited name such as 'toString' is no action. The call below
  // counts on refuse not returning.
  if (!Object.hasOwn(ACTIONS, name ?? '')) refuse(404, `No action "${name}"`);
  return ACTIONS[name](standin, values);
}

/**
 * Callers use the result without checking it, which holds as long as refuse throws.
 */
function findEmployee(state, userId) {
  const employee = state.authentication.employees.find(({ _id }) => _id === userId);
  return employee ?? refuse(404, 'No such employee');
}

const findMission = (state, missionId) => findById(state.attendance.missions, missionId, 'Mission');

/** Forms send text, tests send booleans. */
function isYes(value) {
  // Boolean() would take the text 'false' for true. A missing value, '1' or 'on' counts as no.
  return value === true || value === 'true';
}
