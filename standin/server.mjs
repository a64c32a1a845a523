import { once } from 'node:events';
import { readdir } from 'node:fs/promises';
import http from 'node:http';
import { createControl } from './control.mjs';
import { Refusal, Reply, createRouter, readBody, refuse, send, sendJson } from './http.mjs';
import { viewerRoutes } from './labViewer/routes.mjs';
import { mapRoutes } from './maps.mjs';
import { createStaticFiles } from './staticFiles.mjs';

/** The download site and the maps are the same server, and tests may script them as well. */
const GATEWAY = /^\/(gtw|downloads|maps)\//;
const LOG_LIMIT = 20000;

/**
 * Starts the stand-in gateway: the browser build, the gateway's services under `/gtw/`, and the
 * control side under `/_standin/`. Everything lives in memory. `beforeFile` may still build a file of
 * the page that is asked for. Every answer of the gateway comes late by `delayMs`.
 *
 * @param {{
 *   port?: number,
 *   webRoot?: string,
 *   print?: (line: string) => void,
 *   beforeFile?: (path: string) => unknown,
 *   delayMs?: number,
 * }} [options]
 */
export async function createStandin({
  port = 8080,
  webRoot,
  print = console.log,
  beforeFile = () => undefined,
  delayMs = Number(process.env.VELM_DELAY_MS ?? 0),
} = {}) {
  const services = await loadServices();
  const router = createRouter();
  const requests = [];
  const answers = [];
  /** @type {Call['standin']} */
  const standin = { state: {}, requests, answers, print, reset, log };
  standin.userOf = (bearer, service) => authorise(standin.state, bearer, service);

  for (const service of services) {
    const prefix = `/gtw/${service.name}/api/v1`;
    if (service.routes) router.add(service.routes, { prefix, service: service.name });
    if (service.publicRoutes) {
      router.add(service.publicRoutes, { prefix, service: service.name, open: true });
    }
  }

  const changelog = { 'GET /android/ota/ota.json': () => refuse(404, 'No changelog') };
  router.add(changelog, { prefix: '/downloads', open: true });
  router.add(viewerRoutes, { prefix: '/downloads', open: true });
  router.add(mapRoutes, { prefix: '/maps', open: true });

  function reset() {
    for (const name of Object.keys(standin.state)) delete standin.state[name];
    for (const service of services) {
      standin.state[service.name] = {
        ...standin.state[service.name],
        ...globalThis.structuredClone(service.initialState?.()),
      };
    }
    requests.length = 0;
    answers.length = 0;
    for (const service of services) service.onReset?.(standin);
  }

  const control = createControl(standin);
  const serveFile = webRoot ? createStaticFiles(webRoot) : null;

  const server = http.createServer(async (request, response) => {
    const [path, search = ''] = splitOnce(request.url, '?');
    try {
      if (path === '/_standin' || path.startsWith('/_standin/')) {
        await control(request, response, path, new URLSearchParams(search));
      } else if (GATEWAY.test(path)) {
        await answerGateway(request, response, path, search);
      } else if (serveFile) {
        await beforeFile(path);
        await serveFile(request, response, path);
      } else {
        sendJson(response, 404, { error: 'Not found' });
      }
    } catch (error) {
      answerFailure(error, response, request);
    }
  });

  async function answerGateway(request, response, path, search) {
    const query = Object.fromEntries(new URLSearchParams(search));
    const entry = {
      at: new Date().toISOString(),
      method: request.method,
      path,
      url: request.url,
      query,
      // Before it is logged: whoever waits for a request reads its body at once.
      body: (await readBody(request)) ?? null,
      bearer: readBearer(request),
      status: null,
    };
    log(entry);
    response.on('finish', () => (entry.status = response.statusCode));

    const script = takeScript(answers, request);
    const untilDue = async () => {
      await sleep(delayMs + (script?.delayMs ?? 0));
      while (script?.hold && answers.includes(script)) await sleep(20);
    };
    if (script?.drop && script.drop !== 'answer') {
      await untilDue();
      cut(response);
      return;
    }
    if (script && (script.status !== undefined || script.body !== undefined)) {
      await untilDue();
      sendScript(response, script);
      return;
    }
    const outcome = await answerFromService(request, response, entry).catch((error) => error);
    await untilDue();
    if (script?.drop) cut(response);
    else if (outcome instanceof Error) answerFailure(outcome, response, request);
    else answerWith(outcome, response);
  }

  function log(entry) {
    requests.push(entry);
    if (requests.length > LOG_LIMIT) requests.shift();
  }

  async function answerFromService(request, response, entry) {
    const route = router.find(request.method, entry.path);
    if (!route) {
      print(`No such gateway operation: ${request.method} ${entry.path}`);
      refuse(404, 'No such operation');
    }
    const user = route.open ? null : authorise(standin.state, entry.bearer, route.service);
    const { query, bearer } = entry;
    const { params } = route;
    const { state } = standin;
    const body = entry.body ?? {};
    return route.handler({ standin, state, request, response, params, query, body, bearer, user });
  }

  function answerFailure(error, response, request) {
    if (response.headersSent || response.destroyed) return response.destroy();
    if (error instanceof Refusal) return sendJson(response, error.status, error.body);
    print(`Fault in ${request.method} ${request.url}: ${error?.stack ?? error}`);
    return sendJson(response, 500, { error: 'Internal error' });
  }

  reset();
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');
  standin.server = server;
  standin.port = Object(server.address()).port;
  standin.url = `http://localhost:${standin.port}`;
  // The server itself forgets the connections that became sockets, and would wait for them for ever.
  const upgraded = new Set();
  server.on('upgrade', (_request, socket) => {
    upgraded.add(socket);
    socket.once('close', () => upgraded.delete(socket));
  });
  standin.close = async () => {
    answers.length = 0;
    for (const service of services) service.onClose?.(standin);
    server.close();
    server.closeAllConnections();
    for (const socket of upgraded) socket.destroy();
    await once(server, 'close');
  };
  for (const service of services) await service.onStart?.(standin);
  return standin;
}

/** `services/leave.mjs` and `services/leave.quota.mjs` both add to the service "leave". */
async function loadServices() {
  const folder = new URL('./services/', import.meta.url);
  const files = (await readdir(folder)).filter((file) => file.endsWith('.mjs')).sort();
  return Promise.all(
    files.map(async (file) => ({
      ...(await import(new URL(file, folder).href)),
      name: file.split('.')[0],
    })),
  );
}

function authorise(state, bearer, service) {
  const { accessTokens, employees } = state.authentication;
  const held = accessTokens.find((item) => item.token === bearer && item.expiresAt > Date.now());
  const user = held && employees.find((employee) => employee._id === held.userId);
  if (!user) refuse(401, 'Unauthorized');
  if (user.locked && service !== 'authentication') {
    refuse(403, 'Account is locked', { code: 'account_locked', messageFa: 'حساب شما قفل است.' });
  }
  return user;
}

/** Counted answers serve first, in their order; of the lasting ones the newest holds. */
function takeScript(answers, { method, url }) {
  const [path] = splitOnce(url, '?');
  const matching = answers.filter((answer) => {
    if (answer.method && answer.method.toUpperCase() !== method) return false;
    const pattern = new RegExp(answer.path);
    return pattern.test(path) || pattern.test(url);
  });
  const counted = matching.find(({ times }) => times !== undefined);
  if (!counted) return matching.at(-1) ?? null;
  counted.times -= 1;
  if (counted.times <= 0) answers.splice(answers.indexOf(counted), 1);
  return counted;
}

/**
 * Ends the connection in the middle of an answer. Before its first byte, a browser would quietly
 * send the request again, and nobody would notice the cut.
 */
function cut(response) {
  response.writeHead(200, { 'content-length': 1 });
  response.flushHeaders();
  response.socket?.destroySoon();
}

function sendScript(response, { status = 200, body = {} }) {
  if (typeof body === 'string') send(response, new Reply({ status, body }));
  else sendJson(response, status, body);
}

function answerWith(outcome, response) {
  if (outcome instanceof Reply) send(response, outcome);
  else sendJson(response, 200, outcome ?? {});
}

function readBearer(request) {
  return /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? null;
}

function splitOnce(text, mark) {
  const index = text.indexOf(mark);
  return index < 0 ? [text] : [text.slice(0, index), text.slice(index + 1)];
}

function sleep(milliseconds) {
  return milliseconds > 0 ? new Promise((resolve) => setTimeout(resolve, milliseconds)) : undefined;
}
