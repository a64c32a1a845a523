/*
 * Serves a small file store for the laboratory: listing, searching, downloading, uploading and
 * rearranging. The tree is a flat list of entries, each with its whole path joined by slashes and
 * no leading slash; the empty path is the root. Parents and contents are worked out from the path
 * text alone, so moving a folder means rewriting the start of each path in it. Paths from requests
 * go through cleanPath, and new places through freePath, before the list is changed.
 */
import { exampleLabFiles } from '../fisheries/labDocuments.mjs';
import { fileReply, refuse } from '../http.mjs';

export function initialState() {
  /** Files and folders by their whole path. */
  return { labFiles: exampleLabFiles() };
}

const nameOf = (path) => path.slice(path.lastIndexOf('/') + 1);
/**
 * 'a/b.txt' gives 'a' and 'b.txt' gives the root, ''. Without Math.max the missing slash, -1,
 * would make slice cut off just the last letter.
 */
const parentOf = (path) => path.slice(0, Math.max(0, path.lastIndexOf('/')));
/**
 * An entry in the root gets no leading slash, which would break the comparison of paths.
 */
const join = (folder, name) => (folder ? `${folder}/${name}` : name);
/**
 * The added slash keeps 'reports2/x' out of 'reports'. A folder is not inside itself, and the root
 * holds everything.
 */
const inside = (path, folder) => !folder || path.startsWith(`${folder}/`);

/** No way leads out of the laboratory's own tree. */
function cleanPath(text = '') {
  // Takes both kinds of slash and drops empty parts, so '/a//b\c/' becomes 'a/b/c', and an empty
  // text stays the root.
  const parts = String(text).split(/[/\\]/).filter(Boolean);
  // Dots are refused, not resolved, so a stored path has one spelling and can be compared as text.
  if (parts.some((part) => part === '.' || part === '..' || !part.trim())) {
    refuse(400, 'Invalid path', { messageFa: 'این مسیر پذیرفته نیست.' });
  }
  return parts.join('/');
}

function cleanName(text = '') {
  const name = cleanPath(text);
  // cleanPath has already dropped outer slashes: '/a/' passes as 'a', while 'a/b' is refused for
  // the slash within.
  if (!name || name.includes('/')) {
    refuse(400, 'Invalid name', { messageFa: 'این نام پذیرفته نیست.' });
  }
  return name;
}

const find = ({ labFiles }, path) => labFiles.find((entry) => entry.path === path);

const entryAt = (fisheries, path) =>
  find(fisheries, path) ??
  refuse(404, 'Not found', { messageFa: 'این فایل یا پوشه دیگر اینجا نیست.' });

function folderAt(fisheries, path) {
  // The root is accepted without a lookup, as it is not expected to have an entry.
  if (path && entryAt(fisheries, path).type !== 'folder') refuse(400, 'Not a folder');
  return path;
}

/**
 * Makes sure that the parent is an existing folder and the path is unused, then returns the path
 * for use in the same expression. This keeps paths unique and entries from being left without a
 * parent.
 */
function freePath(fisheries, path) {
  folderAt(fisheries, parentOf(path));
  if (find(fisheries, path)) {
    refuse(409, 'The name is taken', { messageFa: 'فایل یا پوشه‌ای با این نام هست.' });
  }
  return path;
}

/**
 * Size is the count of decoded bytes, not of base64 letters: 'QUJD' is 4 letters but 3 bytes.
 * Folders get no size field.
 */
const shown = ({ type, path, contentBase64 = '' }) => ({
  type,
  path,
  name: nameOf(path),
  ...(type === 'file' && { size: Buffer.byteLength(contentBase64, 'base64') }),
});

/** Folders first, each kind by its name. */
const ordered = (entries) =>
  [...entries].sort(
    (a, b) =>
      Number(b.type === 'folder') - Number(a.type === 'folder') ||
      a.path.localeCompare(b.path, 'fa'),
  );

/** The entry with all that lies in it. */
const treeAt = ({ labFiles }, path) =>
  labFiles.filter((entry) => entry.path === path || inside(entry.path, path));

/** Where a tree is to go: not into itself. */
function targetOf(fisheries, from, to) {
  entryAt(fisheries, from);
  const target = cleanPath(to);
  if (!target) refuse(400, 'Invalid name', { messageFa: 'مسیر مقصد را بنویسید.' });
  // Moving 'a' to 'a/b' stops here. Moving 'a' to 'a' does not count as inside, and freePath
  // refuses it as a taken name.
  if (inside(target, from)) {
    refuse(400, 'A folder cannot go into itself', {
      messageFa: 'پوشه را نمی‌شود درون خودش گذاشت.',
    });
  }
  return freePath(fisheries, target);
}

function move(fisheries, from, to) {
  const target = targetOf(fisheries, from, to);
  // treeAt collects the entries before the first path changes. With from 'a' and target 'x/b', the
  // entry 'a/c.txt' keeps '/c.txt' and becomes 'x/b/c.txt'.
  for (const entry of treeAt(fisheries, from)) entry.path = target + entry.path.slice(from.length);
  return { success: true };
}

export const routes = {
  /** @type {Answers<'listFisheriesLabFiles'>} */
  'GET /lab-files': ({ state, query }) => {
    const path = folderAt(state.fisheries, cleanPath(query.path));
    // Splitting an empty path gives one empty part; the filter drops it, so the root has no
    // breadcrumbs.
    const names = path.split('/').filter(Boolean);
    return {
      data: {
        path,
        breadcrumbs: names.map((name, index) => ({
          name,
          path: names.slice(0, index + 1).join('/'),
        })),
        items: ordered(
          state.fisheries.labFiles.filter((entry) => parentOf(entry.path) === path),
        ).map(shown),
      },
    };
  },

  /** @type {Answers<'searchFisheriesLabFiles'>} */
  'GET /lab-files/search': ({ state, query }) => {
    const folder = cleanPath(query.path);
    const words = String(query.q ?? '')
      .toLowerCase()
      .trim();
    // Looks at the last part of the path only, so a match on a folder's name does not bring in its
    // contents.
    const found = state.fisheries.labFiles.filter(
      ({ path }) => inside(path, folder) && nameOf(path).toLowerCase().includes(words),
    );
    // An empty search text is contained in any name, so it is answered with nothing instead of the
    // whole tree.
    return { data: { items: words ? ordered(found).map(shown) : [] } };
  },

  /** @type {Answers<'fisheriesLabFileInfo'>} */
  'GET /lab-files/info': ({ state, query }) => ({
    data: shown(entryAt(state.fisheries, cleanPath(query.path))),
  }),

  'GET /lab-files/download': ({ state, query }) => {
    const { path, type, contentType, contentBase64 } = entryAt(
      state.fisheries,
      cleanPath(query.path),
    );
    if (type === 'folder') refuse(400, 'Not a file');
    return fileReply(Buffer.from(contentBase64, 'base64'), contentType, nameOf(path));
  },

  /** @type {Answers<'mkdirFisheriesLabFolder'>} */
  'POST /lab-files/mkdir': ({ state, body }) => {
    const path = freePath(state.fisheries, join(cleanPath(body.path), cleanName(body.name)));
    state.fisheries.labFiles.push({ type: 'folder', path });
    return { success: true };
  },

  /** @type {Answers<'uploadFisheriesLabFile'>} */
  'POST /lab-files/upload': ({ state, body }) => {
    const path = freePath(state.fisheries, join(cleanPath(body.path), cleanName(body.name)));
    // 'data:text/plain;base64,QUJD' leaves 'QUJD' to be stored. The s flag lets the content run
    // over line breaks.
    const content = /^data:[^,]*;base64,(.*)$/s.exec(body.contentBase64 ?? '');
    if (!content) refuse(400, 'Not a data address');
    const { contentType } = body;
    state.fisheries.labFiles.push({ type: 'file', path, contentType, contentBase64: content[1] });
    // The request log keeps this body, and would grow with every file.
    body.contentBase64 = `${body.contentBase64.slice(0, 100)}…`;
    return { success: true };
  },

  /** @type {Answers<'renameFisheriesLabPath'>} */
  'POST /lab-files/rename': ({ state, body }) => {
    const from = cleanPath(body.path);
    // A rename is a move within the same parent, so it carries a folder's contents along and
    // refuses a taken name.
    return move(state.fisheries, from, join(parentOf(from), cleanName(body.newName)));
  },

  /** @type {Answers<'moveFisheriesLabPath'>} */
  'POST /lab-files/move': ({ state, body }) => move(state.fisheries, cleanPath(body.from), body.to),

  /** @type {Answers<'copyFisheriesLabPath'>} */
  'POST /lab-files/copy': ({ state, body }) => {
    const { fisheries } = state;
    const from = cleanPath(body.from);
    const target = targetOf(fisheries, from, body.to);
    // Each copy is a new object, as move changes paths in place and would otherwise shift the
    // original too.
    const copies = treeAt(fisheries, from).map((entry) => ({
      ...entry,
      path: target + entry.path.slice(from.length),
    }));
    fisheries.labFiles.push(...copies);
    return { success: true };
  },
};
