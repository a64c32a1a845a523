/*
 * Serves the requests with which tests and the operator look into the running server and change
 * it. The function that createControl returns first turns strangers away, then splits the path and
 * goes on to the operator's page, the state, an action, or the handler found by method and name.
 * They all work on one standin, so a change shows to whatever reads it next. A failure goes
 * through refuse, which has to throw: the lines after it count on not being reached.
 */
import { readBody, refuse, send, sendJson, Reply } from './http.mjs';
import { runAction } from './operatorActions.mjs';
import { drawOperatorPage } from './operatorPage.mjs';
import { updateKey } from './services/attendance.updates.mjs';
import { notify } from './services/notifications.mjs';

/** The side of the server that tests and the operator talk to. */
export function createControl(standin) {
  // Taken once, when the control is created, so the handlers keep these very objects. They have to
  // be emptied in place, as `length = 0` does below; a new array put on standin would not be seen
  // here.
  const { state, requests, answers } = standin;

  const handlers = {
    'POST reset': () => {
      standin.reset();
      return { ok: true };
    },

    'GET requests': ({ query }) => {
      const pattern = toPattern(query.get('path') ?? '');
      return requests.filter(({ path, url }) => pattern.test(path) || pattern.test(url));
    },
    'DELETE requests': () => {
      requests.length = 0;
      return { ok: true };
    },

    'GET answers': () => answers,
    'POST answers': ({ body }) => {
      if (typeof body.path !== 'string' || !body.path) refuse(400, 'A path pattern is needed');
      // Called only for its check: a pattern that doesn't compile gets its 400 now, and the text
      // itself is what is stored.
      toPattern(body.path);
      answers.push(body);
      return { ok: true };
    },
    'DELETE answers': () => {
      answers.length = 0;
      return { ok: true };
    },

    'GET otp': ({ query }) => {
      const sent = state.authentication.codes.find((item) => item.phone === query.get('phone'));
      return sent ? { code: sent.code } : refuse(404, 'No code was asked for with this number');
    },

    'GET update-key': () => updateKey(),

    'POST tokens': ({ body }) => {
      const auth = state.authentication;
      if (!['access', 'all'].includes(body.expire)) refuse(400, 'expire is "access" or "all"');
      auth.accessTokens = [];
      if (body.expire === 'all') auth.sessions = [];
      return { ok: true };
    },

    'POST notify': ({ body }) => {
      if (!state.authentication.employees.some(({ _id }) => _id === body.userId)) {
        refuse(404, 'No such employee');
      }
      return notify(state, body.userId, body.item ?? {});
    },
  };

  return async function control(request, response, path, query) {
    refuseStrangers(request);
    // '/_standin/state/finance/advances' gives first = 'state' and rest = ['finance', 'advances'].
    // Splitting comes before decoding, so an encoded slash stays inside its part.
    const [first, ...rest] = path.split('/').slice(2).map(decodeURIComponent);
    if (!first && request.method === 'GET') {
      const headers = { 'content-type': 'text/html; charset=utf-8' };
      return send(response, new Reply({ headers, body: drawOperatorPage(standin) }));
    }
    const body = await readBody(request);
    if (first === 'state') {
      return sendJson(response, 200, accessState(state, request.method, rest, body) ?? null);
    }
    if (first === 'actions' && request.method === 'POST') {
      const fromPage = request.headers['content-type']?.includes('form-urlencoded');
      // Form fields arrive as strings, and the last of a repeated field wins; a JSON body keeps
      // its types.
      const values = fromPage ? Object.fromEntries(new URLSearchParams(body)) : (body ?? {});
      const result = runAction(standin, rest[0], values);
      // The page's own forms lead back to the page.
      if (!fromPage) return sendJson(response, 200, result);
      return send(response, new Reply({ status: 303, headers: { location: '/_standin/' } }));
    }
    const handler = handlers[`${request.method} ${first}`];
    if (!handler || rest.length > 0) refuse(404, 'No such control request');
    return sendJson(response, 200, handler({ query, body: body ?? {} }));
  };
}

/** Every page in the same browser can send requests here, also by a name of its own for this machine. */
function refuseStrangers({ headers: { host, origin } }) {
  const isHere = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(host);
  if (isHere && (origin === undefined || origin === `http://${host}`)) return;
  refuse(403, 'Only the pages of this server may ask');
}

/**
 * A GET without a collection gives the whole service. A PUT replaces the collection as a whole,
 * and null counts as a value; only a missing body is refused. The own-property check keeps
 * inherited names such as "constructor" from passing as services.
 */
function accessState(state, method, [service, collection], value) {
  if (!Object.hasOwn(state, service ?? '')) refuse(404, `No service "${service}"`);
  if (method === 'GET') return collection ? state[service][collection] : state[service];
  if (method !== 'PUT' || !collection) refuse(405, 'GET, or PUT of one collection');
  if (value === undefined) refuse(400, 'The new value is missing');
  state[service][collection] = value;
  return value;
}

function toPattern(text) {
  try {
    return new RegExp(text);
  } catch {
    return refuse(400, `Not a regular expression: ${text}`);
  }
}
