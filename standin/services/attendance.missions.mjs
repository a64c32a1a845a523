/*
 * Supplies the starting mission data and the views for reading it: the list, one mission, the
 * active one, the audit log and the printed request. Missions are shaped by missionFor for the
 * asking user and the origin of the request, while log entries get their author replaced by a
 * public person.
 */
import { refuse } from '../http.mjs';
import { activeMission, missionOf } from '../missions/course.mjs';
import { initialLogs, initialMissions, initialTickets } from '../missions/examples.mjs';
import { drawMissionRequest } from '../missions/order.mjs';
import { COMPANIES } from '../missions/places.mjs';
import { maySee, missionFor, originOf } from '../missions/view.mjs';
import { publicPerson } from '../organisation.mjs';

export function initialState() {
  // missionBalances is keyed by employee id, and direction tells who owes, so the amounts carry no
  // sign.
  return {
    missions: initialMissions(),
    missionLogs: initialLogs(),
    missionTickets: initialTickets(),
    /** What employees and company owed each other before the app. */
    missionBalances: {
      'emp-sara': { direction: 'employee_owes', balanceToman: 350_000 },
      'emp-pouya': { direction: 'company_owes', balanceToman: 1_200_000 },
    },
  };
}

export const routes = {
  /** @type {Answers<'getMissions'>} */
  'GET /missions': ({ state, user, request }) => ({
    data: state.attendance.missions
      .filter((mission) => maySee(user, mission))
      .map((mission) => missionFor(state, user, mission, originOf(request))),
  }),

  /** @type {Answers<'getMission'>} */
  'GET /missions/:id': (call) => ({
    data: missionFor(call.state, call.user, missionOf(call), originOf(call.request)),
  }),

  /** @type {Answers<'getMyActiveMission'>} */
  'GET /missions/my-active': ({ state, user, request }) => {
    const mission = activeMission(state, user._id);
    // Without an active mission, && hands on the empty result and missionFor is not called.
    return { data: mission && missionFor(state, user, mission, originOf(request)) };
  },

  /** @type {Answers<'getMissionAuditLog'>} */
  'GET /missions/:id/audit-log': (call) => ({
    data: (call.state.attendance.missionLogs[missionOf(call)._id] ?? []).map((entry) => ({
      ...entry,
      userId: publicPerson(call.state, entry.userId),
    })),
  }),

  /** @type {Answers<'getMissionPrint'>} */
  'GET /missions/:id/print': (call) => {
    const { state, user, request, query } = call;
    const mission = missionFor(state, user, missionOf(call), originOf(request));
    // canPrintRequest is read from the view made for this user, so missionFor has to run before
    // this check.
    if (!mission.canPrintRequest) refuse(403, 'This request can not be printed yet');
    // A size other than a5, or none at all, becomes a4; the size used goes back with the page.
    const pageSize = query.pageSize === 'a5' ? 'a5' : 'a4';
    // company is undefined when organizationId matches no entry of COMPANIES.
    const company = COMPANIES.find(({ _id }) => _id === mission.organizationId)?.name;
    return { data: { html: drawMissionRequest(mission, company, pageSize), pageSize } };
  },
};
