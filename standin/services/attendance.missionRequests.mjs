/*
 * Offers the choices needed to fill in a mission request, then takes the request in and lets its
 * creator change it. Creating and editing both pass the body through fieldsOf, which refuses a bad
 * one or returns the fields to keep, so both obey the same rules. A new mission goes into
 * state.attendance.missions, is logged, and is announced to its manager and to the people copied
 * on it.
 */
import { randomUUID } from 'node:crypto';
import { jalaliOf, tehranDay } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { isCreator, log, step, tell } from '../missions/course.mjs';
import {
  citiesByProvince,
  COMPANIES,
  provinces,
  rateOf,
  snapshotFor,
} from '../missions/places.mjs';
import { hasJob } from '../missions/view.mjs';

export const routes = {
  /** @type {Answers<'getMissionOrganizationOptions'>} */
  'GET /missions/organization-options': () => ({ data: COMPANIES }),

  /** @type {Answers<'getMissionAssignableUsers'>} */
  'GET /missions/assignable-users': ({ state, query }) => {
    // For a purpose other than direct_manager the job test is skipped, and everyone who is not
    // locked is offered.
    const isAsked = (employee) =>
      query.purpose !== 'direct_manager' || hasJob(employee, 'direct_manager', 'ceo');
    return {
      data: state.authentication.employees
        .filter((employee) => !employee.locked && isAsked(employee))
        .map(({ _id, name, email, phone }) => ({ _id, name, email, phone })),
    };
  },

  /** @type {Answers<'getMissionRateOptions'>} */
  'GET /mission-rates/options': () => ({ data: { provinces, citiesByProvince } }),

  /** @type {Answers<'getMissionRateForPlace'>} */
  'GET /mission-rates/for-place': ({ query }) => ({ data: rateOf(query.province, query.city) }),

  /** @type {Answers<'createMission'>} */
  'POST /missions': ({ state, user, body }) => {
    const fields = fieldsOf(state, body);
    const { missions } = state.attendance;
    const mission = {
      _id: randomUUID(),
      missionNumber: nextNumber(missions),
      status: 'SUBMITTED',
      creatorId: user._id,
      ...fields,
    };
    missions.unshift(mission);
    log(state, user, mission, '', null);
    const trip = `${user.name}، ${mission.city}: ${mission.subject}`;
    tell(state, user, mission, [mission.managerId], 'مأموریت در انتظار تأیید شما', trip);
    const copied = mission.ccRecipients.map(({ userId }) => userId);
    tell(state, user, mission, copied, 'رونوشت مأموریت', trip);
    return { data: { _id: mission._id } };
  },

  /** @type {Answers<'updateMission'>} */
  'PUT /missions/:id': (call) => {
    // Worked out before step runs, so a refused body leaves the mission as it was.
    const fields = fieldsOf(call.state, call.body);
    const isOpen = (mission) => isCreator(call.user, mission) && mission.status === 'SUBMITTED';
    step(call, isOpen, fields, 'درخواست ویرایش شد');
    return { success: true };
  },
};

/** A request as it is kept; refuses what the rules forbid. */
function fieldsOf(state, body) {
  const { ccUserIds = [], hourlyAllowanceItems = [], ...request } = body;
  const { startDate, endDate } = request;
  // Negating the comparison also catches a missing or unreadable date: Date.parse gives NaN, the
  // comparison is false and the request is refused. Equal days pass.
  if (!(Date.parse(startDate) <= Date.parse(endDate))) refuse(400, 'The days are not in order');
  if (ccUserIds.length > 3) refuse(400, 'At most three people can be copied');
  if (hourlyAllowanceItems.length > 3) refuse(400, 'At most three hourly items can be claimed');
  if (!/^IR\d{24}$/.test(request.sheba)) refuse(400, 'The IBAN is not valid');
  findById(state.authentication.employees, request.managerId, 'Manager');
  const rate = rateOf(request.province, request.city);
  // A place without a rate, or a rate without the item, counts as 0, which keeps undefined out of
  // the sum below.
  const amounts = hourlyAllowanceItems.map((item) => rate?.[item] ?? 0);
  const isHourly = request.missionType === 'hourly';
  return {
    ...request,
    hourlyAllowanceItems,
    ccRecipients: ccUserIds.map((userId) => ({ userId })),
    rateSnapshot: snapshotFor(request),
    hasAccommodation: !isHourly && request.accommodationType !== 'none',
    hasUrbanDriver: rate?.hasUrbanDriver ?? false,
    hourlyEstimatedAmount: isHourly ? amounts.reduce((sum, amount) => sum + amount, 0) : 0,
  };
}

const nextNumber = (missions) => {
  // slice(7) drops a prefix such as M-1403-, so M-1403-12 gives 12 and the next number is 13. The
  // leading 0 makes an empty list start at 1. The highest number of all years is taken, so the
  // count carries on into a new year.
  const last = Math.max(0, ...missions.map(({ missionNumber }) => Number(missionNumber.slice(7))));
  return `M-${jalaliOf(tehranDay()).year}-${last + 1}`;
};
