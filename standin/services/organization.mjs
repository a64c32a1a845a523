/*
 * Serves the workplaces, the check for a holiday today and the bug reports of employees, all from
 * `state.organization`. Stored access points carry a password, so the workplace route sends each
 * place through `withoutPasswords` first. Bug reports are checked, stored with the sender's id and
 * shown again to that sender alone.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { tehranDay } from '../dates.mjs';
import { refuse } from '../http.mjs';

const CATEGORIES = ['tracking', 'attendance', 'mission', 'leave', 'ui', 'login', 'other'];

/** Made anew at each start, as nothing here may hold a fixed password. */
const wifiPassword = randomBytes(9).toString('base64url');

export function initialState() {
  return {
    /** @type {Stored<'getWorkPlaces'>[]} */
    workPlaces: [
      {
        _id: 'place-vanak',
        name: 'دفتر مرکزی ونک',
        code: 'VNK',
        campusLabel: 'تهران',
        lat: 35.7575,
        lng: 51.4098,
        radiusMeters: 150,
        wifiAccessPoints: [
          accessPoint('Karaneh-Office', '02:1a:5c:00:10:01', 'طبقهٔ ۱'),
          accessPoint('Karaneh-Office-5G', '02:1a:5c:00:10:02', 'طبقهٔ ۲'),
        ],
      },
      {
        _id: 'place-karaj-road',
        name: 'انبار جادهٔ کرج',
        code: 'KRJ',
        campusLabel: 'تهران',
        lat: 35.7052,
        lng: 51.2101,
        radiusMeters: 250,
        wifiAccessPoints: [accessPoint('Karaneh-Depot', '02:1a:5c:00:20:01', 'سوله')],
      },
    ],
    holidays: [],
    bugReports: [],
  };
}

export const routes = {
  /** @type {Answers<'getWorkPlaces'>} */
  'GET /work-places': ({ state }) => ({
    data: state.organization.workPlaces.map(withoutPasswords),
  }),

  /** @type {Answers<'checkHolidayToday'>} */
  'GET /holidays/check': ({ state, query }) => ({
    data: { isHoliday: isHoliday(state, tehranDay(), query.organizationId) },
  }),

  /** @type {Answers<'createBugReport'>} */
  'POST /bug-reports': ({ user, state, body }) => {
    // Both texts are trimmed before they are measured, so spaces alone can't reach the shortest
    // length, and the trimmed texts are what is stored.
    const title = String(body.title ?? '').trim();
    const description = String(body.description ?? '').trim();
    if (title.length < 3 || title.length > 200) refuse(400, 'The title needs 3 to 200 characters');
    if (description.length < 10 || description.length > 8000) {
      refuse(400, 'The description needs 10 to 8000 characters');
    }
    // The category has to match an entry of the list exactly, capitals included.
    if (!CATEGORIES.includes(body.category)) refuse(400, 'Unknown category');
    const report = {
      _id: randomUUID(),
      userId: user._id,
      title,
      description,
      category: body.category,
      appVersion: body.appVersion,
      platform: body.platform,
      status: 'open',
      createdAt: new Date().toISOString(),
    };
    // Added at the front, so that `GET /bug-reports/my` lists the newest first without sorting.
    state.organization.bugReports.unshift(report);
    return { data: report };
  },

  /** @type {Answers<'getBugReportsMy'>} */
  'GET /bug-reports/my': ({ user, state }) => ({
    data: state.organization.bugReports.filter(({ userId }) => userId === user._id),
  }),
};

/** `holidays` holds days, or `{ date, organizationId }` for one organisation's own. */
export function isHoliday(state, day, organizationId) {
  // An object without an `organizationId` counts for everybody, like a plain day. One that has it
  // counts when the same id is asked for, so a call without an id doesn't see it.
  return state.organization.holidays.some((holiday) =>
    typeof holiday === 'string'
      ? holiday === day
      : holiday.date === day &&
        (!holiday.organizationId || holiday.organizationId === organizationId),
  );
}

/** A workplace as employees may see it. */
export function withoutPasswords(place) {
  // Names the access point fields that may go out instead of removing the password, so a field
  // added there stays hidden until it is listed here. Other fields of the place all pass through.
  // The result is a copy and the stored place keeps its passwords; a place without access points
  // gets an empty list.
  return {
    ...place,
    wifiAccessPoints: (place.wifiAccessPoints ?? []).map(({ ssid, bssid, zone }) => ({
      ssid,
      bssid,
      zone,
    })),
  };
}

function accessPoint(ssid, bssid, zone) {
  // All access points share the one password. It is made when the module loads, so a new state
  // within the same process keeps it.
  return { ssid, bssid, zone, password: wifiPassword };
}
