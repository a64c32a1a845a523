/*
 * Holds the attendance settings and runs face enrolment. An employee's photos become a pending
 * request in faceRequests; decideFace settles it and, on approval, enters the employee in faces.
 * From then on a successful face check writes an expiry time to faceSessions, which hasFaceSession
 * reads. allowedPlaces turns the ids in an employee's settings into workplaces.
 */
import { randomUUID } from 'node:crypto';
import { refuse } from '../http.mjs';
import { initialFaces, initialNfcPhones } from '../organisation.mjs';
import { notify } from './notifications.mjs';
import { withoutPasswords } from './organization.mjs';

const FACE_PHOTOS_LIMIT = 5;

/** @type {Stored<'getMySettings'>} */
const SETTINGS = {
  workingDays: [6, 0, 1, 2, 3],
  workingHoursStart: '07:30',
  workingHoursEnd: '16:30',
  workingHoursOverrides: { 3: { start: '07:30', end: '14:00' } },
  locationCheckIntervalMinutes: 10,
  allowedWorkPlaceIds: ['place-vanak', 'place-karaj-road'],
};

/** Face enrolment and checks, and the settings of the organisation and of each employee. */
export function initialState() {
  // Each user in initialNfcPhones gets the same defaults with their own hasNfcPhone. The spread of
  // SETTINGS is shallow, so its arrays and overrides are shared between users; changing one in
  // place would change it for all of them.
  return {
    /** @type {Stored<'getSystemSettings'>} */
    systemSettings: {
      nonMissionLocationTrackingEnabled: true,
      missionTracking24Hours: false,
      trackingBeforeWorkMinutes: 60,
      trackingAfterWorkMinutes: 120,
      locationCheckIntervalMinutes: 10,
      MISSION_TRACKING_INTERVAL_MINUTES: 20,
      adaptiveLocationIntervalEnabled: false,
      adaptiveEdgeIntervalMinutes: 2,
      adaptiveWindowEdgeMinutes: 20,
      adaptiveFarFromOfficeMeters: 4000,
      adaptiveAwayIntervalMultiplier: 2,
      attendanceGpsMaxAccuracyMeters: 75,
      attendanceRequireWifiWhenSsidsConfigured: false,
      faceVerifySessionMinutes: 60,
      inactivityReauthMinutes: 90,
      faceVerifyMaxFailures: 4,
    },
    userSettings: Object.fromEntries(
      Object.entries(initialNfcPhones()).map(([userId, hasNfcPhone]) => [
        userId,
        { ...SETTINGS, hasNfcPhone },
      ]),
    ),
    faces: initialFaces(),
    faceRequests: [],
    switches: {
      faceMatch: true,
      punchCooldownSeconds: 120,
      punchNeedsPresence: false,
      trackingResolution: true,
    },
    faceSessions: {},
  };
}

export const routes = {
  /** @type {Answers<'getSystemSettings'>} */
  'GET /system-settings': ({ state }) => ({ data: state.attendance.systemSettings }),
  /** @type {Answers<'getMySettings'>} */
  'GET /user-settings/me': ({ user, state }) => {
    const settings = state.attendance.userSettings[user._id];
    // An employee without settings gets null and not an object holding just an empty list of
    // workplaces.
    if (!settings) return { data: null };
    return {
      data: {
        ...settings,
        allowedWorkPlaceIds: allowedPlaces(state, user._id).map(withoutPasswords),
      },
    };
  },

  /** @type {Answers<'getFaceStatus'>} */
  'GET /face/status': ({ user, state }) => ({ data: faceStatus(state, user._id) }),
  /** @type {Answers<'syncFaceEnrollment'>} */
  'POST /face/status/sync': ({ user, state }) => ({ data: faceStatus(state, user._id) }),
  /** @type {Answers<'getMyFaceApprovalRequest'>} */
  'GET /face/approval-request/my': ({ user, state }) => ({
    data: latestRequest(state, user._id) ?? null,
  }),

  /** @type {Answers<'requestFaceApproval'>} */
  'POST /face/approval-request': ({ user, body, state }) => {
    const photos = imagesOf(body);
    if (photos.length > FACE_PHOTOS_LIMIT) refuse(400, 'Too many photos');
    // Only the latest request is looked at, so an employee may ask again once it has been approved
    // or rejected.
    if (latestRequest(state, user._id)?.status === 'pending') {
      refuse(409, 'A request is already waiting for approval');
    }
    // Each photo is kept as a data URL, so its type and content stay together in one string.
    const request = {
      _id: randomUUID(),
      userId: user._id,
      status: 'pending',
      createdAt: new Date().toISOString(),
      photos: photos.map(({ type, data }) => `data:${type};base64,${data.toString('base64')}`),
    };
    state.attendance.faceRequests.push(request);
    return { data: { _id: request._id, status: request.status } };
  },

  /** @type {Answers<'verifyFace'>} */
  'POST /face/verify': ({ user, body, state }) => {
    // Called just for its refusal when no image came; the outcome is read from the faceMatch
    // switch.
    imagesOf(body);
    if (!faceStatus(state, user._id).canVerify) refuse(409, 'No approved face enrollment');
    const match = state.attendance.switches.faceMatch;
    if (match) {
      // A missing, zero or non-numeric setting falls back to 60 minutes.
      const minutes = Number(state.attendance.systemSettings.faceVerifySessionMinutes) || 60;
      // The expiry is a point in time in milliseconds: 60 minutes add 3,600,000 to the present. A
      // new success overwrites the former expiry, while a failed match leaves it standing.
      state.attendance.faceSessions[user._id] = Date.now() + minutes * 60_000;
    }
    return { data: { match } };
  },

  'POST /face/session/clear': ({ user, state }) => {
    delete state.attendance.faceSessions[user._id];
    return { success: true };
  },
};

export const publicRoutes = {
  /** @type {Answers<'getPublicAppUpdatePolicy'>} */
  'GET /system-settings/public/app-update': () => ({ data: { forceUpdate: false } }),
};

/** The setting may hold ids or whole workplaces. */
export function allowedPlaces(state, userId) {
  // Without settings the list is empty, so no workplace is allowed.
  const allowed = state.attendance.userSettings[userId]?.allowedWorkPlaceIds ?? [];
  // Going through the organisation's workplaces drops ids that match none of them, and an id
  // listed twice still gives its place once.
  return state.organization.workPlaces.filter(({ _id }) =>
    allowed.some((entry) => (entry?._id ?? entry) === _id),
  );
}

export function hasFaceSession(state, userId) {
  // A missing expiry reads as 0 and so lies in the past. The comparison is strict: the session is
  // over at the very millisecond of its expiry.
  return (state.attendance.faceSessions[userId] ?? 0) > Date.now();
}

/** The administrator's answer to a face request; approval enrols the employee. */
export function decideFace(state, userId, approved) {
  const request = latestRequest(state, userId);
  // Also stops a second answer to the same request, since its status is no longer pending.
  if (request?.status !== 'pending') refuse(404, 'No face request is waiting for this employee');
  // This is the stored request, so faceStatus sees the change at once. After a rejected update, an
  // earlier entry in faces counts again.
  request.status = approved ? 'approved' : 'rejected';
  if (approved) {
    // The former entry is taken out first, so an approved update leaves one entry for the
    // employee.
    state.attendance.faces = [
      ...state.attendance.faces.filter((face) => face.userId !== userId),
      { userId, enrolled: true },
    ];
  }
  notify(state, userId, {
    type: approved ? 'face_approved' : 'face_rejected',
    title: 'ثبت چهره',
    body: approved ? 'چهرهٔ شما تأیید شد.' : 'درخواست ثبت چهرهٔ شما رد شد.',
  });
  return { userId, status: request.status };
}

/** While an update of the face waits, the old face no longer opens the app. */
function faceStatus(state, userId) {
  const latest = latestRequest(state, userId);
  const pending = latest?.status === 'pending';
  // known disregards a waiting update: an enrolled employee with a pending request has enrolled
  // false but hasApprovedRequest true.
  const known = state.attendance.faces.some((face) => face.userId === userId && face.enrolled);
  const enrolled = known && !pending;
  return {
    enrolled,
    canVerify: enrolled,
    pendingRequest: pending,
    latestRequest: latest ? { _id: latest._id, status: latest.status } : null,
    hasApprovedRequest: known,
    restored: false,
  };
}

/**
 * Requests are appended as they arrive, so the last match is the newest. The result is undefined
 * when there is none.
 */
function latestRequest(state, userId) {
  return state.attendance.faceRequests.filter((request) => request.userId === userId).at(-1);
}

function imagesOf(body) {
  // Files of another field or type, or without content, are passed over; it is an error only when
  // nothing remains.
  const images = (body.files ?? []).filter(
    ({ field, type, size }) => field === 'image' && type.startsWith('image/') && size > 0,
  );
  if (images.length === 0) refuse(400, 'No image was sent');
  return images;
}
