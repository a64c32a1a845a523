/*
 * Records when employees enter and leave a workplace and reports on those punches. NFC and QR
 * punches look up their tag or code and then share punch, which runs its checks before it appends
 * to state.attendance.checks. Whether a punch is an enter or an exit is not taken from the
 * request; it follows from the punch before it. History, summary and presence are all derived from
 * that one list, which need not be in time order because replayed punches arrive late.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { addDays, jalaliOf, tehranDay, tehranInstant, weekdayOf } from '../dates.mjs';
import { refuse } from '../http.mjs';
import { allowedPlaces, hasFaceSession } from './attendance.mjs';
import { hourlyLeaves } from './leave.mjs';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/**
 * In metres, so that distance can be compared with radiusMeters.
 */
const EARTH_RADIUS = 6_371_000;

/** The printed door codes; made anew at each start, the operator page shows them. */
const qrTokens = { 'place-vanak': newToken(), 'place-karaj-road': newToken() };

export function initialState() {
  return {
    checks: [...pastWeeks('emp-sara'), ...pastWeeks('emp-amir'), ...presentColleagues()],
    powerOutages: [],
    tags: [
      { uid: '04A1B2C3D4E501', label: 'در اصلی', workPlaceId: 'place-vanak' },
      { uid: '04A1B2C3D4E502', label: 'در پارکینگ', workPlaceId: 'place-vanak' },
      { uid: '04A1B2C3D4E503', label: 'در انبار', workPlaceId: 'place-karaj-road' },
    ],
    qrCodes: [
      { qrToken: qrTokens['place-vanak'], label: 'تابلوی ونک', workPlaceId: 'place-vanak' },
      {
        qrToken: qrTokens['place-karaj-road'],
        label: 'تابلوی انبار',
        workPlaceId: 'place-karaj-road',
      },
    ],
  };
}

export const routes = {
  /** @type {Answers<'getMyTodayChecks'>} */
  'GET /location-checks/me': ({ user, state }) => {
    // The day's list can be empty while lastGlobalCheck still shows a punch from an earlier day.
    const day = tehranDay();
    return {
      data: {
        checks: checksOf(state, user._id, day, day).map((check) => present(state, check)),
        lastGlobalCheck: present(state, lastCheck(state, user._id)),
        powerOutages: outagesBetween(state, day, day),
      },
    };
  },

  /** @type {Answers<'getMyCheckHistory'>} */
  'GET /location-checks/me/history': ({ user, state, query }) => {
    // Days are compared as text, so these bounds lie below and above real days, and a missing end
    // leaves that side open.
    const from = query.from || '0000-00-00';
    const to = query.to || '9999-99-99';
    return {
      data: {
        checks: checksOf(state, user._id, from, to).map((check) => present(state, check)),
        powerOutages: outagesBetween(state, from, to),
      },
    };
  },

  /** @type {Answers<'getMyAttendanceSummary'>} */
  'GET /me/summary': ({ user, state, query }) => {
    const today = jalaliOf(tehranDay());
    const year = Number(query.year) || today.year;
    const month = Number(query.month) || today.month;
    const checks = state.attendance.checks.filter(({ userId, timestamp }) => {
      // The timestamp becomes a Tehran day first, so a punch just after midnight there counts for
      // the new day although UTC still has the old one.
      const date = jalaliOf(tehranDay(timestamp));
      return userId === user._id && date.year === year && date.month === month;
    });
    const days = new Set(checks.map(({ timestamp }) => tehranDay(timestamp)));
    // Rounded to one decimal below: 7 hours 16 minutes is 7.27 hours, ten times that rounds to 73,
    // and the answer is 7.3.
    const hours = workedMilliseconds(checks) / HOUR;
    return {
      data: { year, month, daysPresent: days.size, totalHours: Math.round(hours * 10) / 10 },
    };
  },

  /** @type {Answers<'recordNfcLocationCheck'>} */
  'POST /location-checks/nfc': ({ user, body, state }) => {
    const uid = normaliseTag(body.nfcUid);
    const tag = state.attendance.tags.find((item) => normaliseTag(item.uid) === uid);
    if (!tag) refuse(404, 'This tag is not registered.', { messageFa: 'این تگ ثبت نشده است.' });
    return punch(state, user, body, tag, 'nfc');
  },

  /** @type {Answers<'recordQrLocationCheck'>} */
  'POST /location-checks/qr': ({ user, body, state }) => {
    // Only an explicit false opens the QR way; an employee without settings is refused as well.
    if (state.attendance.userSettings[user._id]?.hasNfcPhone !== false) {
      refuse(403, 'This account punches by NFC.', { reason: 'qr_not_allowed' });
    }
    // Place and token have to match in the same entry, so a token sent with another workplace is
    // not found.
    const code = state.attendance.qrCodes.find(
      ({ workPlaceId, qrToken }) => workPlaceId === body.workPlaceId && qrToken === body.qrToken,
    );
    if (!code) refuse(404, 'This code is not valid.', { messageFa: 'این کد معتبر نیست.' });
    return punch(state, user, body, code, 'qr');
  },

  /** @type {Answers<'getMyWifiNetworks'>} */
  'GET /user-settings/me/wifi-networks': ({ user, state }) => {
    const accessPoints = allowedPlaces(state, user._id).flatMap((place) =>
      place.wifiAccessPoints.map((point) => ({
        ...point,
        placeId: place._id,
        placeName: place.name,
      })),
    );
    // Points without a password count as configured but are left out of networks.
    const networks = accessPoints.filter(({ password }) => password);
    const counts = { configuredApCount: accessPoints.length, connectableApCount: networks.length };
    return { data: { networks, ...counts } };
  },
};

/** The employee's latest punch up to an instant. */
export function lastCheck(state, userId, at = Infinity) {
  // All punches are compared because the list may be out of time order. ISO timestamps in UTC sort
  // correctly as text, and >= gives a tie to the one added later.
  return state.attendance.checks
    .filter((check) => check.userId === userId && Date.parse(check.timestamp) <= at)
    .reduce((last, check) => (!last || check.timestamp >= last.timestamp ? check : last), null);
}

/** Where an employee is at work right now, or null. */
export function presentAt(state, userId) {
  const last = lastCheck(state, userId);
  // An enter left open on an earlier day does not count as being at work.
  const isHere = last?.type === 'enter' && tehranDay(last.timestamp) === tehranDay();
  return isHere ? placeOf(state, last) : null;
}

/**
 * The checks that can only refuse come first; settleLeave, which may change a leave, and the push
 * come last. In another order, a refused punch could already have moved a leave.
 */
function punch(state, user, body, code, source) {
  if (!hasFaceSession(state, user._id)) {
    refuse(403, 'Verify your face first.', { reason: 'face_session_required' });
  }
  const place = allowedPlaces(state, user._id).find(({ _id }) => _id === code.workPlaceId);
  if (!place) {
    refuse(403, 'You may not punch at this workplace.', {
      messageFa: 'این محل برای شما مجاز نیست.',
    });
  }
  // A punch replayed from the phone's queue counts for the time at which it was made.
  const stated = Date.parse(body.occurredAt);
  // A missing or unreadable time is NaN and fails the comparison, as does a time ahead of the
  // clock; each is replaced by the present time.
  const at = stated <= Date.now() ? stated : Date.now();
  refuseTooSoon(state, user._id, at);
  if (state.attendance.switches.punchNeedsPresence) refuseAbsent(place, body);

  // Judged by the last punch up to this instant and not by the newest one, so a replayed punch
  // gets the type that fits its own time. With no earlier punch it is an enter.
  const type = lastCheck(state, user._id, at)?.type === 'enter' ? 'exit' : 'enter';
  settleLeave(state, user._id, type, at, body);
  const { lat, lng, wifiSsid, wifiBSSID } = body;
  // timestamp is when the punch was made and receivedAt when it came in; they lie apart for a
  // replayed one.
  const check = {
    _id: randomUUID(),
    userId: user._id,
    type,
    timestamp: new Date(at).toISOString(),
    receivedAt: new Date().toISOString(),
    source,
    workPlaceId: place._id,
    ...{ lat, lng, wifiSsid, wifiBSSID },
  };
  state.attendance.checks.push(check);
  const label = source === 'nfc' ? { nfcLabel: code.label } : { qrLabel: code.label };
  return { data: present(state, check), meta: { type, workPlaceName: place.name, ...label } };
}

function refuseTooSoon(state, userId, at) {
  const pause = state.attendance.switches.punchCooldownSeconds * 1000;
  // Gaps are measured in both directions, since a replayed punch can fall before one already
  // stored.
  const gaps = state.attendance.checks
    .filter((check) => check.userId === userId)
    .map(({ timestamp }) => Math.abs(Date.parse(timestamp) - at));
  // Infinity covers an employee without punches, whose first one then passes.
  const gap = Math.min(...gaps, Infinity);
  if (gap >= pause) return;
  // Rounded up so that waiting this long is enough: a pause of 120,000 ms and a gap of 45,500
  // leave 74,500, told as 75 seconds.
  const retryAfterSeconds = Math.ceil((pause - gap) / 1000);
  refuse(429, `Wait ${retryAfterSeconds} seconds before the next punch.`, {
    reason: 'punch_cooldown',
    messageFa: `برای ثبت بعدی ${retryAfterSeconds.toLocaleString('fa-IR')} ثانیه صبر کنید.`,
    retryAfterSeconds,
  });
}

function refuseAbsent(place, { lat, lng, wifiSsid, wifiBSSID }) {
  // When the phone sends a BSSID it decides alone, whatever its case; the network name is compared
  // only without one.
  const onWifi = place.wifiAccessPoints.some(({ ssid, bssid }) =>
    wifiBSSID ? bssid.toLowerCase() === wifiBSSID.toLowerCase() : ssid === wifiSsid,
  );
  if (onWifi) return;
  if (typeof lat !== 'number' || typeof lng !== 'number') {
    refuse(403, 'Connect to the workplace Wi-Fi.', { reason: 'presence_required' });
  }
  // A position exactly on the radius still counts as inside.
  if (distance(place, { lat, lng }) > place.radiusMeters) {
    refuse(403, 'You are outside the workplace.', { reason: 'gps_outside' });
  }
}

/** A punch that shifts an hourly leave needs the employee's word first. */
function settleLeave(state, userId, type, at, body) {
  const leaves = hourlyLeaves(state, userId, tehranDay(at));
  if (type === 'exit') {
    // The first leave in the list that begins later on the same day.
    const next = leaves.find(({ from }) => Date.parse(from) > at);
    if (next && !body.confirmEarlyLeaveExit) {
      refuse(409, 'You are leaving before your hourly leave starts.', {
        reason: 'early_leave_exit',
        messageFa:
          'زودتر از شروع مرخصی خارج می‌شوید و زمان بیشتری از مرخصی کم می‌شود. تأیید می‌کنید؟',
      });
    }
    // The leave is stretched back to the moment of leaving: an exit at 13:40 before a leave from
    // 14:00 makes it start at 13:40.
    if (next) next.from = new Date(at).toISOString();
    return;
  }
  // The start belongs to the leave and the end does not, so entering exactly at its end needs no
  // confirmation.
  const current = leaves.find(({ from, to }) => Date.parse(from) <= at && at < Date.parse(to));
  if (current && !body.confirmEndLeaveOnEnter) {
    refuse(409, 'You are entering during an hourly leave.', {
      reason: 'end_leave_on_enter',
      messageFa: 'ورود وسط مرخصی ساعتی؛ با تأیید، مرخصی همین الان تمام می‌شود.',
    });
  }
  if (current) current.to = new Date(at).toISOString();
}

/** Newest first. */
function checksOf(state, userId, from, to) {
  // filter makes a new array, so the sort below does not reorder the stored list.
  return state.attendance.checks
    .filter((check) => {
      const day = tehranDay(check.timestamp);
      return check.userId === userId && day >= from && day <= to;
    })
    .sort((a, b) => b.timestamp.localeCompare(a.timestamp));
}

function present(state, check) {
  if (!check) return null;
  const place = placeOf(state, check);
  // When the workplace is not found, the check goes out as stored, with its plain id.
  if (!place) return check;
  const { _id, name, code } = place;
  return { ...check, workPlaceId: { _id, name, code } };
}

function placeOf(state, { workPlaceId }) {
  // Accepts a bare id as well as a whole workplace object.
  const id = workPlaceId?._id ?? workPlaceId;
  return state.organization.workPlaces.find(({ _id }) => _id === id) ?? null;
}

function outagesBetween(state, from, to) {
  // An outage belongs to the day on which it started, even if it lasted into the next.
  return state.attendance.powerOutages.filter(({ startAt }) => {
    const day = tehranDay(startAt);
    return day >= from && day <= to;
  });
}

function workedMilliseconds(checks) {
  let total = 0;
  let since = null;
  for (const check of checks.toSorted((a, b) => a.timestamp.localeCompare(b.timestamp))) {
    const at = Date.parse(check.timestamp);
    // A second enter in a row keeps the first start, and an exit without an enter is passed over.
    // Enter 07:30, enter 08:00 and exit 12:00 give 4.5 hours; an enter still open at the end adds
    // nothing.
    if (check.type === 'enter') since ??= at;
    else if (since !== null) {
      total += at - since;
      since = null;
    }
  }
  return total;
}

/**
 * The haversine formula: the distance along the earth's surface between two points given in
 * degrees.
 */
function distance(a, b) {
  const radians = (degrees) => (degrees * Math.PI) / 180;
  const half = (x, y) => Math.sin(radians(y - x) / 2) ** 2;
  const share =
    half(a.lat, b.lat) + Math.cos(radians(a.lat)) * Math.cos(radians(b.lat)) * half(a.lng, b.lng);
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(share));
}

/**
 * Drops separators and case, so 04:a1:b2 and 04A1B2 are the same tag. A missing uid becomes an
 * empty string.
 */
function normaliseTag(uid) {
  return String(uid ?? '')
    .replace(/[^0-9a-z]/gi, '')
    .toUpperCase();
}

/**
 * Has to stay a function declaration: qrTokens calls it while the module loads, above this line,
 * where a const would not be ready yet. Twelve bytes give 16 characters.
 */
function newToken() {
  return randomBytes(12).toString('base64url');
}

function pastWeeks(userId) {
  const days = Array.from({ length: 14 }, (_, index) => addDays(tehranDay(), -1 - index));
  // Skips the two weekday numbers that are absent from workingDays in the default settings. The
  // index below counts the days that remain and shifts the times a little, so the days are not all
  // alike.
  return days
    .filter((day) => ![4, 5].includes(weekdayOf(day)))
    .flatMap((day, index) => [
      seedCheck(userId, 'enter', tehranInstant(day, 445 + ((index * 7) % 20))),
      seedCheck(userId, 'exit', tehranInstant(day, 985 + ((index * 11) % 30))),
    ]);
}

function presentColleagues() {
  const morning = tehranInstant(tehranDay(), 7 * 60 + 40);
  // Before 07:40 the enter is placed a minute ago, so that it does not lie in the future.
  const at = Math.min(morning, Date.now() - MINUTE);
  // Just after midnight a minute ago is still yesterday, and presentAt would not count it; the
  // Math.max below moves the enter up to the start of today.
  const day = tehranInstant(tehranDay());
  return ['emp-hossein', 'emp-kaveh', 'emp-leila'].map((userId) =>
    seedCheck(userId, 'enter', Math.max(at, day)),
  );
}

function seedCheck(userId, type, at) {
  const timestamp = new Date(at).toISOString();
  const common = { source: 'nfc', receivedAt: timestamp, workPlaceId: 'place-vanak' };
  return { _id: randomUUID(), userId, type, timestamp, ...common };
}
