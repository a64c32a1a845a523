/*
 * Signs employees in with a code sent to their phone, keeps their sessions and tokens, and
 * approves the pairing of desktop clients. A code request has to come first; the login uses that
 * code up and opens a session, and issueTokens then gives it an access and a refresh token, as it
 * does again on each refresh. Access tokens point to their session by sessionId, which lets a
 * logout end them together. A pairing starts in startPairing and waits in the same state until a
 * signed-in user approves it.
 */
import { randomBytes, randomInt, randomUUID } from 'node:crypto';
import { refuse } from '../http.mjs';
import { initialEmployees } from '../organisation.mjs';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const CODE_LIFE = 3 * MINUTE;
/**
 * Each wrong code takes one try. After the fifth, triesLeft is 0 and even the right code is
 * refused, until a new one is requested.
 */
const CODE_TRIES = 5;
const ACCESS_LIFE = 30 * MINUTE;
const REFRESH_LIFE = 60 * DAY;
/** Long enough for a phone that never got its new tokens to ask for them again. */
const FORMER_LIFE = 60_000;
const DEAD_REFRESH = 'Invalid or expired refresh token';

export function initialState() {
  return { employees: initialEmployees(), codes: [], accessTokens: [], sessions: [], pairings: [] };
}

export const publicRoutes = {
  /** @type {Answers<'requestLoginOtp'>} */
  'POST /login/otp/request': ({ body, state, standin }) => {
    const { employees, codes } = state.authentication;
    const phone = String(body.phone ?? '');
    if (!employees.some((employee) => employee.phone === phone)) {
      refuse(404, 'This number is not registered.', { messageFa: 'این شماره ثبت نشده است.' });
    }
    // The upper bound is exclusive, so the code lies between 100000 and 999999 and has six digits
    // with no leading zero.
    const code = String(randomInt(100000, 1000000));
    // A new request replaces the phone's former code. There is at most one code for a phone, so
    // the login's find can't meet an outdated one, and the tries start afresh.
    state.authentication.codes = [
      ...codes.filter((item) => item.phone !== phone),
      { phone, code, triesLeft: CODE_TRIES, expiresAt: Date.now() + CODE_LIFE },
    ];
    standin.print(`SMS to ${phone}: your sign-in code is ${code}`);
    return { success: true };
  },

  /** @type {Answers<'loginWithOtp'>} */
  'POST /login/otp': ({ body, state }) => {
    const auth = state.authentication;
    const sent = auth.codes.find((item) => item.phone === body.phone);
    const usable = sent && sent.expiresAt > Date.now() && sent.triesLeft > 0;
    if (!usable || sent.code !== String(body.otp)) {
      if (sent) sent.triesLeft -= 1;
      refuse(401, 'The code is wrong or has expired.', {
        messageFa: 'کد نادرست است یا زمان آن گذشته است.',
      });
    }
    // A code works once: it goes before the tokens are issued.
    auth.codes = auth.codes.filter((item) => item !== sent);
    const user = auth.employees.find((employee) => employee.phone === body.phone);
    const session = { _id: randomUUID(), userId: user._id };
    auth.sessions.push(session);
    return { ...issueTokens(auth, session), data: user, locked: user.locked };
  },

  'POST /refresh': ({ body, state }) => {
    const auth = state.authentication;
    // The token may be the current one or, for a short while, the one before it. It is handed on
    // to issueTokens, which keeps it as the former one.
    const session = auth.sessions.find((item) => isHeldBy(item, body.refreshToken));
    if (!session || Date.parse(session.refreshExpiresAt) <= Date.now()) refuse(401, DEAD_REFRESH);
    return issueTokens(auth, session, body.refreshToken);
  },
};

export const routes = {
  /** @type {Answers<'getMe'>} */
  'GET /me': ({ user }) => ({ data: user }),

  'POST /logout': ({ bearer, state }) => {
    const auth = state.authentication;
    const { sessionId } = auth.accessTokens.find((item) => item.token === bearer);
    // Removes by session and not by token, so access tokens from before a refresh end with the
    // logout too.
    auth.accessTokens = auth.accessTokens.filter((item) => item.sessionId !== sessionId);
    auth.sessions = auth.sessions.filter((item) => item._id !== sessionId);
    return { success: true };
  },

  'POST /language': ({ user, body }) => {
    if (!['fa', 'en'].includes(body.language)) refuse(400, 'Unknown language');
    user.language = body.language;
    return {};
  },

  /** @type {Answers<'updateMyPayment'>} */
  'PUT /me/payment': ({ user, body }) => {
    // A missing field leaves the IBANs as they are. An empty list is valid and removes them; null
    // is refused. A valid value is IR and 24 digits, 26 characters in all.
    if (body.missionShebas !== undefined) {
      const valid =
        Array.isArray(body.missionShebas) &&
        body.missionShebas.every((item) => /^IR\d{24}$/.test(String(item?.value)));
      if (!valid) refuse(400, 'Invalid IBAN', { messageFa: 'شمارهٔ شبا درست نیست.' });
      // The older single field would bring a removed IBAN back.
      user.missionShebas = body.missionShebas;
      user.shebaMission = '';
    }
    return { data: user };
  },

  /** @type {Answers<'approveDesktopPairingByCode'>} */
  'POST /desktop/pairing/approve-by-code': ({ user, body, state }) =>
    approvePairing(state, user, (pairing) => pairing.code === body.code),

  /** @type {Answers<'approveDesktopPairing'>} */
  'POST /desktop/pairing/:id/approve': ({ user, body, params, state }) =>
    approvePairing(
      state,
      user,
      (pairing) => pairing._id === params.id && pairing.code === body.code,
    ),
};

/** The access token of before stays valid until it runs out: requests under way still carry it. */
function issueTokens(auth, session, sent) {
  // The token just used stays good for FORMER_LIFE. If the reply is lost, the phone can send it
  // again and gets another pair, which takes the place of the lost one.
  session.former = { refreshToken: sent, until: Date.now() + FORMER_LIFE };
  session.refreshToken = newToken();
  session.refreshExpiresAt = new Date(Date.now() + REFRESH_LIFE).toISOString();
  const access = {
    token: newToken(),
    userId: session.userId,
    sessionId: session._id,
    expiresAt: Date.now() + ACCESS_LIFE,
  };
  // Sweeps out expired tokens of all sessions, while those still running stay.
  auth.accessTokens = auth.accessTokens.filter((item) => item.expiresAt > Date.now());
  auth.accessTokens.push(access);
  const { refreshToken, refreshExpiresAt } = session;
  return { token: access.token, refreshToken, refreshExpiresAt };
}

const isHeldBy = ({ refreshToken, former }, token) =>
  refreshToken === token || (former?.refreshToken === token && former.until > Date.now());

/**
 * 32 random bytes give 43 characters, which need no escaping in a URL or a header.
 */
function newToken() {
  return randomBytes(32).toString('base64url');
}

/** What the desktop client does: it shows the code, or a QR code that holds it. */
export function startPairing(state, deviceName) {
  // I, O, 0 and 1 are left out because they are easily misread. The remaining 32 characters give
  // 32^8 codes of eight, about 1.1 trillion.
  const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
  const code = Array.from({ length: 8 }, () => letters[randomInt(letters.length)]).join('');
  const pairing = { _id: randomUUID(), code, deviceName, approved: false, approvedBy: null };
  state.authentication.pairings.push(pairing);
  return pairing;
}

/**
 * The routes differ only in matches: one goes by the code alone, the other wants id and code
 * together. Approved pairings are skipped, so a second approval ends in a 404.
 */
function approvePairing(state, user, matches) {
  const pairing = state.authentication.pairings.find((item) => !item.approved && matches(item));
  if (!pairing) {
    refuse(404, 'Pairing code not found or expired', {
      messageFa: 'کد اتصال پیدا نشد یا زمان آن گذشته است.',
    });
  }
  pairing.approved = true;
  pairing.approvedBy = user._id;
  return { data: { _id: pairing._id, deviceName: pairing.deviceName, approved: true } };
}
