// The phone's files, and what the app may do with them.

const OWN = '/data/user/0/app.velm';
const OWN_SHARED = '/storage/emulated/0/Android/data/app.velm/files';
export const PUBLIC = '/storage/emulated/0';
export const CACHE = `${OWN}/cache`;
const WRITE = 'android.permission.WRITE_EXTERNAL_STORAGE';
/** Without the storage permission the system's collections take files instead of folders. */
const ANDROID_10 = 29;

/** @typedef {ReturnType<typeof createFiles>} Files */

/** @param {{ apiLevel: number, permissions: Set<string> }} phone */
export function createFiles({ apiLevel, permissions }) {
  /** @type {Map<string, Buffer>} */
  const held = new Map();
  const folders = new Set([PUBLIC, `${PUBLIC}/Download`, CACHE]);
  const plain = (address) => address.replace(/^file:\/\//, '');

  function reach(address) {
    const path = plain(address);
    if (path.startsWith(`${OWN}/`) || path.startsWith(`${OWN_SHARED}/`)) return path;
    if (apiLevel < ANDROID_10 && permissions.has(WRITE) && path.startsWith(`${PUBLIC}/`))
      return path;
    throw Object.assign(new Error(`${path}: open failed: EACCES (Permission denied)`), {
      code: 'EACCES',
    });
  }

  return {
    held,
    /** What other apps have left for this one needs no permission. @param {string} address */
    read(address) {
      const path = address.startsWith('content://') ? address : reach(address);
      const bytes = held.get(path);
      if (!bytes) throw Object.assign(new Error(`No such file '${path}'`), { code: 'ENOENT' });
      return bytes;
    },
    write(address, bytes) {
      const path = reach(address);
      if (!folders.has(path.slice(0, path.lastIndexOf('/')))) {
        throw Object.assign(new Error(`${path}: open failed: ENOENT`), { code: 'ENOENT' });
      }
      held.set(path, bytes);
    },
    makeFolder(address) {
      const path = reach(address);
      if (folders.has(path)) {
        throw Object.assign(new Error(`Folder at '${path}' already exists`), { code: 'EEXIST' });
      }
      folders.add(path);
    },
    // Asking is no reading: the system answers no for what is out of reach.
    exists(address) {
      try {
        const path = reach(address);
        return { file: held.has(path), folder: folders.has(path) };
      } catch {
        return { file: false, folder: false };
      }
    },
    remove: (address) => held.delete(reach(address)),
  };
}

/**
 * @param {{
 *   phone: { apiLevel: number, permissions: Set<string> },
 *   files: Files,
 *   network: ReturnType<typeof import('./network.mjs').createNetwork>,
 * }} setup
 */
export function fileModules({ phone, files, network }) {
  const downloads = new Map();

  /** As the library does: callbacks get the failure's text first. */
  const told = (done, work) => {
    try {
      done(null, work());
    } catch (failure) {
      done(failure.message, null);
    }
  };

  /** The library's own way to the Download collection of the system. */
  function copyToMediaStore({ name, parentFolder, mimeType }, kind, path) {
    if ([name, parentFolder, mimeType].includes(undefined)) throw new Error('invalid filedata');
    if (kind !== 'Download') throw new Error(`No journey keeps files in the collection ${kind}`);
    const bytes = files.read(path);
    if (phone.apiLevel >= ANDROID_10) {
      const place = `${PUBLIC}/Download/${parentFolder}/${name}`;
      files.held.set(place, bytes);
      return `content://media/external/downloads/${files.held.size}`;
    }
    // No slash of its own stands between the two here.
    const place = `${PUBLIC}/Download${parentFolder}/${name}`;
    const folder = place.slice(0, place.lastIndexOf('/'));
    if (!files.exists(folder).folder) files.makeFolder(folder);
    files.write(place, bytes);
    return `file://${place}`;
  }

  const fetchBlob = (options, id, method, url, headers, body, done) => {
    const path = options.path ?? `${CACHE}/ReactNativeBlobUtilTmp_${id}`;
    const fail = ({ message }) => downloads.delete(id) && done(message, null, null);
    const request = network.send(
      { method, url, headers, body: body || undefined },
      async (answer) => {
        const parts = [];
        try {
          for await (const part of answer) parts.push(part);
        } catch {
          return fail({ message: 'Download interrupted.' });
        }
        files.write(path, Buffer.concat(parts));
        downloads.delete(id);
        const info = {
          taskId: id,
          status: answer.statusCode,
          headers: answer.headers,
          timeout: false,
        };
        done(null, 'path', path, info);
      },
      fail,
    );
    downloads.set(id, request);
  };

  return {
    ReactNativeBlobUtil: {
      constants: {
        DocumentDir: `${OWN}/files`,
        CacheDir: CACHE,
        DownloadDir: `${OWN_SHARED}/Download`,
        LegacyDownloadDir: `${PUBLIC}/Download`,
      },
      exists(path, done) {
        const { file, folder } = files.exists(path);
        done(file || folder, folder);
      },
      unlink: (path, done) => told(done, () => files.remove(path)),
      stat: (path, done) =>
        told(done, () => ({ path, size: String(files.read(path).length), type: 'file' })),
      cp: (from, to, done) => told(done, () => Boolean(files.write(to, files.read(from)) ?? true)),
      mkdir: (path) => files.makeFolder(path) ?? true,
      writeFile(path, encoding, data, _transform, append) {
        if (append) throw new Error('No journey appends to a file');
        const bytes = Buffer.from(data, encoding === 'base64' ? 'base64' : 'utf8');
        files.write(path, bytes);
        return bytes.length;
      },
      readFile: (path, encoding) =>
        files.read(path).toString(encoding === 'base64' ? 'base64' : 'utf8'),
      copyToMediaStore,
      fetchBlob,
      cancelRequest(id, done) {
        const request = downloads.get(id);
        downloads.delete(id);
        request?.destroy();
        done(null, id);
      },
    },
  };
}
