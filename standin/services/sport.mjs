/*
 * Lists the coming sport sessions, signs users up and lets them withdraw. Whether a session is
 * full, open or past withdrawing isn't stored: shownTo works it out for one user at the time of
 * the request. Both changing routes decide by those same flags, so that what a user is shown and
 * what is allowed agree.
 */
import { addDays, tehranDay, tehranInstant } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';

/**
 * In minutes after midnight.
 */
const NOON = 12 * 60;

export function initialState() {
  // Days count from the call: the days of today's and tomorrow's sessions are within signup, while
  // the one in five days isn't open yet.
  const today = tehranDay();
  const people = (...names) => names.map(([userId, name]) => ({ userId, name }));
  const kaveh = ['emp-kaveh', 'کاوه نوری'];
  const reza = ['emp-reza', 'رضا موسوی'];
  return {
    sessions: [
      {
        _id: 'sport-today',
        sportType: 'volleyball',
        dateKey: today,
        capacity: 12,
        registrants: people(kaveh, ['emp-maryam', 'مریم کریمی']),
      },
      {
        _id: 'sport-tomorrow',
        sportType: 'futsal',
        dateKey: addDays(today, 1),
        note: 'کفش سالنی همراه داشته باشید.',
        capacity: 10,
        registrants: people(reza),
      },
      {
        _id: 'sport-full',
        sportType: 'futsal',
        dateKey: addDays(today, 1),
        capacity: 2,
        registrants: people(kaveh, reza),
      },
      {
        _id: 'sport-later',
        sportType: 'volleyball',
        dateKey: addDays(today, 5),
        capacity: 12,
        registrants: [],
      },
    ],
  };
}

export const routes = {
  /** @type {Answers<'getSportSessions'>} */
  'GET /sessions': ({ user, state }) => ({
    data: state.sport.sessions
      .filter(({ dateKey }) => dateKey >= tehranDay())
      .map((session) => shownTo(user, session)),
  }),

  /** @type {Answers<'registerSportSession'>} */
  'POST /sessions/:id/register': ({ user, state, params }) => {
    const session = findById(state.sport.sessions, params.id, 'Session');
    const { iAmRegistered, isFull, registrationOpen } = shownTo(user, session);
    if (iAmRegistered)
      refuse(409, 'You are signed up already', { messageFa: 'پیش‌تر ثبت‌نام کرده‌اید.' });
    // Asked before `registrationOpen`, which is false for a full session too and would give the
    // wrong reason.
    if (isFull) refuse(409, 'No place is left', { messageFa: 'ظرفیت تکمیل شده است.' });
    if (!registrationOpen) refuse(409, 'Signup is not open', { messageFa: 'ثبت‌نام باز نیست.' });
    session.registrants.push({ userId: user._id, name: user.name });
    return { success: true };
  },

  /** @type {Answers<'cancelSportRegistration'>} */
  'DELETE /sessions/:id/register': ({ user, state, params }) => {
    const session = findById(state.sport.sessions, params.id, 'Session');
    const { iAmRegistered, canCancel } = shownTo(user, session);
    if (!iAmRegistered) refuse(409, 'You are not signed up', { messageFa: 'ثبت‌نام نکرده‌اید.' });
    if (!canCancel) refuse(409, 'It is past noon', { messageFa: 'مهلت انصراف گذشته است.' });
    session.registrants = session.registrants.filter(({ userId }) => userId !== user._id);
    return { success: true };
  },
};

/** Signup opens on the day before; until noon of the day one may withdraw. */
function shownTo(user, session) {
  const { dateKey, capacity, registrants } = session;
  const today = tehranDay();
  const iAmRegistered = registrants.some(({ userId }) => userId === user._id);
  // Noon itself is already too late.
  const pastCancelDeadline = Date.now() >= tehranInstant(dateKey, NOON);
  const isFull = registrants.length >= capacity;
  // Day keys compare as text. A session on the 10th takes names on the 9th and the 10th, also
  // after noon, when who signs up can no longer withdraw.
  const isOpen = today >= addDays(dateKey, -1) && today <= dateKey;
  return {
    ...session,
    filled: registrants.length,
    iAmRegistered,
    canCancel: iAmRegistered && !pastCancelDeadline,
    registrationOpen: isOpen && !isFull,
    pastCancelDeadline,
    isFull,
  };
}
