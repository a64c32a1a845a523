/** What a service throws to refuse a request. */
export class Refusal extends Error {
  constructor(status, error, fields = {}) {
    super(error);
    this.status = status;
    this.body = { error, ...fields };
  }
}

/** An answer that is not plain JSON with status 200. `body` may be text, bytes or a stream. */
export class Reply {
  /** @param {{ status?: number, headers?: object, body?: any }} parts */
  constructor({ status = 200, headers = {}, body = '' }) {
    this.status = status;
    this.headers = headers;
    this.body = body;
  }
}

/** @returns {never} */
export function refuse(status, error, fields) {
  throw new Refusal(status, error, fields);
}

/** A file to save; the plain name comes first, as many servers send it. */
export function fileReply(bytes, type, name) {
  const plain = name.replace(/[^\x20-\x7e]|["\\]/g, '_');
  const disposition = `attachment; filename="${plain}"; filename*=UTF-8''${encodeURIComponent(name)}`;
  return new Reply({
    headers: { 'content-type': type, 'content-disposition': disposition },
    body: bytes,
  });
}

/** The item of a list, or 404. */
export function findById(list, id, what = 'Item') {
  return list.find((item) => String(item._id) === String(id)) ?? refuse(404, `${what} not found`);
}

/**
 * Turns `{ 'GET /letters/:id': handler }` into a lookup. Fixed segments win over parameters, so
 * the order in which features add their routes does not matter.
 */
export function createRouter() {
  const routes = [];
  return {
    add(table, options) {
      for (const [key, handler] of Object.entries(table)) {
        const [method, path] = key.split(' ');
        if (routes.some((route) => route.key === key && route.prefix === options.prefix)) {
          throw new Error(`Two handlers for ${options.prefix}: ${key}`);
        }
        const segments = `${options.prefix}${path}`.split('/');
        const fixed = segments.map((segment) => (segment.startsWith(':') ? '1' : '0')).join('');
        routes.push({ key, method, segments, fixed, handler, ...options });
      }
      routes.sort((a, b) => a.fixed.localeCompare(b.fixed));
    },
    find(method, path) {
      const parts = path.split('/');
      for (const route of routes) {
        if (route.method !== method || route.segments.length !== parts.length) continue;
        const params = match(route.segments, parts);
        if (params) return { ...route, params };
      }
      return null;
    },
  };
}

function match(segments, parts) {
  const params = {};
  for (const [index, segment] of segments.entries()) {
    if (segment.startsWith(':')) params[segment.slice(1)] = decode(parts[index]);
    else if (segment !== parts[index]) return null;
  }
  return params;
}

function decode(part) {
  try {
    return decodeURIComponent(part);
  } catch {
    return refuse(400, 'Malformed address');
  }
}

/**
 * Reads a request's body: JSON as its value, a form as `{ fields, files }`. Anything else stays
 * text.
 */
export async function readBody(request) {
  const chunks = [];
  for await (const chunk of request) chunks.push(chunk);
  const bytes = Buffer.concat(chunks);
  if (bytes.length === 0) return undefined;
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) return readForm(bytes, type);
  const text = bytes.toString('utf8');
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function readForm(bytes, type) {
  /** @type {any} */
  const form = await new globalThis.Response(bytes, { headers: { 'content-type': type } })
    .formData()
    .catch(() => refuse(400, 'Malformed form'));
  const fields = {};
  const files = [];
  for (const [field, value] of form) {
    if (typeof value === 'string') {
      fields[field] = value;
      continue;
    }
    const data = Buffer.from(await value.arrayBuffer());
    const file = { field, name: value.name, type: value.type, size: data.length };
    // The bytes are for the handlers; the request log leaves them out.
    Object.defineProperty(file, 'data', { value: data, enumerable: false });
    files.push(file);
  }
  return { fields, files };
}

export function sendJson(response, status, value) {
  send(response, new Reply({ status, headers: JSON_TYPE, body: JSON.stringify(value) }));
}

const JSON_TYPE = { 'content-type': 'application/json; charset=utf-8' };

export function send(response, reply) {
  if (response.destroyed) return;
  // Node keeps its own date for a second, and longer while it is busy; phones go by this one.
  const date = new Date().toUTCString();
  response.writeHead(reply.status, { 'cache-control': 'no-store', date, ...reply.headers });
  if (typeof reply.body?.pipe === 'function') reply.body.pipe(response);
  else response.end(reply.body);
}
