/*
 * Finds the file that a path names under one folder and sends it, compressed if its type is listed
 * for that and the browser takes it. locate settles the file and a version made of its size and
 * time of change. That version is both the etag, for answering 304, and the test of whether a
 * compressed copy in memory still holds.
 */
import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import zlib from 'node:zlib';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.ogg': 'audio/ogg',
  '.wasm': 'application/wasm',
};
/**
 * Formats that are compressed already, such as PNG and WOFF2, aren't listed.
 */
const PACKED = new Set(['.html', '.js', '.mjs', '.css', '.json', '.map', '.svg', '.ttf', '.wasm']);

const gzip = promisify(zlib.gzip);
const brotli = promisify(zlib.brotliCompress);
/**
 * The order is the preference: a browser that takes both gets `br`. The names double as the
 * `content-encoding` sent.
 */
const ENCODERS = {
  br: (bytes) => brotli(bytes, { params: { [zlib.constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (bytes) => gzip(bytes),
};

/** Serves the browser build; an address that names no file gets the app's page. */
export function createStaticFiles(root) {
  const folder = path.resolve(root);
  const packed = new Map();

  async function pack(file, version, encoding) {
    const key = `${encoding} ${file}`;
    const known = packed.get(key);
    if (known?.version === version) return known.bytes;
    const bytes = readFile(file).then(ENCODERS[encoding]);
    // The promise is kept, not its result, so requests that come while a file is still being
    // compressed share that work.
    packed.set(key, { version, bytes });
    return bytes;
  }

  return async function serve(request, response, pathname) {
    const file = await locate(folder, pathname);
    if (!file) {
      response.writeHead(404, { 'content-type': 'text/plain; charset=utf-8' });
      response.end('Not found');
      return;
    }
    const extension = path.extname(file.name);
    const headers = {
      'content-type': TYPES[extension] ?? 'application/octet-stream',
      'cache-control': 'no-cache',
      etag: `"${file.version}"`,
      vary: 'accept-encoding',
    };
    if (request.headers['if-none-match'] === headers.etag) {
      response.writeHead(304, headers);
      response.end();
      return;
    }
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const encoding = PACKED.has(extension)
      ? Object.keys(ENCODERS).find((name) => accepted.includes(name))
      : undefined;
    if (encoding) headers['content-encoding'] = encoding;
    const bytes = await (encoding ? pack(file.name, file.version, encoding) : readFile(file.name));
    headers['content-length'] = bytes.length;
    response.writeHead(200, headers);
    response.end(request.method === 'HEAD' ? undefined : bytes);
  };
}

async function locate(folder, pathname) {
  let wanted;
  try {
    wanted = path.join(folder, decodeURIComponent(pathname));
  } catch {
    return null;
  }
  // The separator on both sides keeps neighbours out: for the folder /srv/app, /srv/app-old
  // doesn't match, while the folder itself does.
  if (wanted.includes('\0') || !`${wanted}${path.sep}`.startsWith(folder + path.sep)) return null;
  // Only a path without an extension falls back to the page; a missing script gets 404 instead of
  // HTML.
  const candidates = path.extname(wanted) ? [wanted] : [wanted, path.join(folder, 'index.html')];
  for (const name of candidates) {
    const info = await stat(name).catch(() => null);
    if (info?.isFile()) return { name, version: `${info.size}-${Math.round(info.mtimeMs)}` };
  }
  return null;
}
