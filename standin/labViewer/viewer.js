/*
 * Shows a PDF, a Word document or a spreadsheet that the app delivers as base64 pieces. The app
 * hands over the pieces with `__pushChunk` and then calls `__flushPreview` with a kind, which
 * joins and decodes them and picks the function from `SHOW`. That function appends its elements to
 * the body as it goes. An error on the way, an unknown kind included, replaces whatever was drawn
 * with a notice in two languages.
 */
import { openArchive } from './archive.js';

const { atob, TextDecoder } = globalThis;
/** The app calls into it, and hears from it. */
const page = /** @type {any} */ (window);

/** Elements by their local name, whatever their namespace. */
const all = (parent, name) => [...parent.getElementsByTagNameNS('*', name)];

/** What a document says only ever becomes text. */
function add(parent, tag, text) {
  const node = document.createElement(tag);
  node.dir = 'auto';
  if (text !== undefined) node.textContent = text;
  parent.append(node);
  return node;
}

function addTable(rows) {
  const table = add(document.body, 'table');
  // A table needs one direction for the order of its columns, so a single Persian letter in any
  // cell turns the whole table right to left.
  table.dir = /[آ-ی]/.test(rows.flat().join('')) ? 'rtl' : 'ltr';
  for (const row of rows) {
    const line = add(table, 'tr');
    for (const cell of row) add(line, 'td', cell);
  }
}

async function showPdf(bytes) {
  const library = (name) => import(new URL(name, document.baseURI).href);
  // A frame of no origin may start no worker from here.
  globalThis.pdfjsWorker = await library('pdf.worker.min.mjs');
  const { getDocument } = await library('pdf.min.mjs');
  const file = await getDocument({ data: bytes }).promise;
  // Each page is drawn before the next is fetched, which keeps the canvases in page order.
  for (let number = 1; number <= file.numPages; number += 1) {
    const sheet = await file.getPage(number);
    const viewport = sheet.getViewport({ scale: 2 });
    const canvas = add(document.body, 'canvas');
    Object.assign(canvas, { width: viewport.width, height: viewport.height });
    await sheet.render({ canvas, canvasContext: canvas.getContext('2d'), viewport }).promise;
  }
}

/**
 * Walks every descendant in document order and takes text from `t` elements only; the elements
 * around them give '', or their text would appear twice.
 */
const wordText = (paragraph) =>
  all(paragraph, '*')
    .map(({ localName, textContent }) => ({ t: textContent, tab: '\t', br: '\n' })[localName] ?? '')
    .join('');

async function showWord(bytes) {
  const text = await openArchive(bytes)('word/document.xml');
  // Only direct children count, so a paragraph inside a table isn't shown a second time outside
  // it.
  for (const part of all(text, 'body')[0].children) {
    if (part.localName === 'p') add(document.body, 'p', wordText(part));
    if (part.localName === 'tbl') {
      addTable(all(part, 'tr').map((row) => all(row, 'tc').map(wordText)));
    }
  }
}

/** "C" is the third column. */
const columnOf = (cell) =>
  [...cell.replace(/\d/g, '')].reduce((sum, letter) => sum * 26 + letter.charCodeAt(0) - 64, 0) - 1;

async function showSheets(bytes) {
  // A zip archive begins with the letters PK; anything else is tried as comma-separated text.
  const isArchive = bytes[0] === 0x50 && bytes[1] === 0x4b;
  if (!isArchive) return showCommaTable(bytes);
  const read = openArchive(bytes);
  const shared = await read('xl/sharedStrings.xml');
  const texts = shared ? all(shared, 'si').map(({ textContent }) => textContent) : [];
  const names = all(await read('xl/workbook.xml'), 'sheet').map((sheet) =>
    sheet.getAttribute('name'),
  );
  for (const [index, name] of names.entries()) {
    const sheet = await read(`xl/worksheets/sheet${index + 1}.xml`);
    if (!sheet) continue;
    add(document.body, 'h2', name);
    addTable(
      all(sheet, 'row').map((row) => {
        const line = [];
        for (const [place, cell] of all(row, 'c').entries()) {
          // A cell without a `v`, such as one with inline text, gives its whole text content.
          const value = all(cell, 'v')[0]?.textContent ?? cell.textContent;
          // "AA7" loses its digits, then 1 * 26 + 1 = 27, less one, is index 26. Without a
          // reference the cell's place in the row serves.
          const column = cell.hasAttribute('r') ? columnOf(cell.getAttribute('r')) : place;
          line[column] = cell.getAttribute('t') === 's' ? texts[value] : value;
        }
        // Rows leave out empty cells, so `line` can have holes. `Array.from` visits them and makes
        // them '', where `map` would skip them.
        return Array.from(line, (value) => value ?? '');
      }),
    );
  }
}

function showCommaTable(bytes) {
  // Old workbooks are no text at all.
  const lines = new TextDecoder('utf-8', { fatal: true }).decode(bytes).trim().split(/\r?\n/);
  // A cell is either quoted, with "" standing for one quote, or plain up to the next comma: `x,"a
  // ""b""",` gives x, a "b" and an empty cell.
  const cells = /(?:^|,)(?:"((?:[^"]|"")*)"|([^,]*))/g;
  addTable(
    lines.map((line) =>
      [...line.matchAll(cells)].map(([, quoted, plain]) => quoted?.replace(/""/g, '"') ?? plain),
    ),
  );
}

const SHOW = { pdf: showPdf, word: showWord, excel: showSheets };

page.__b64Chunks = [];
page.__pushChunk = (piece) => page.__b64Chunks.push(piece);
page.__flushPreview = async (kind) => {
  document.body.replaceChildren();
  try {
    // The pieces are joined before decoding, since a cut may fall inside a group of four base64
    // characters.
    const binary = atob(page.__b64Chunks.join(''));
    await SHOW[kind](Uint8Array.from(binary, (sign) => sign.charCodeAt(0)));
  } catch {
    document.body.replaceChildren();
    const notice = add(document.body, 'p', 'این فایل اینجا نمایش داده نمی‌شود.');
    notice.className = 'notice';
    add(document.body, 'p', 'This file can’t be shown here.').className = 'notice';
  }
};
// Sent last, when the functions that the app calls are already in place.
page.ReactNativeWebView?.postMessage(JSON.stringify({ type: 'ready' }));
