/*
 * Builds a small tree of sample files in memory, written by hand as PDF, Word, rich text, workbook
 * and PNG data. Each builder turns plain text, rows or computed pixels into bytes, and `file`
 * wraps those bytes as base64 beside a path and content type. `exampleLabFiles` puts the entries
 * into one flat list, where only the paths express the nesting. It is a function, so each call
 * builds the entries anew.
 */
import { escapeXml, workbook, WORKBOOK_TYPE, zip } from '../missions/workbook.mjs';
import { png } from '../picture.mjs';

/** What a laboratory's folders are full of: small, but every reader opens them. */

const WORD = 'application/vnd.openxmlformats-officedocument.wordprocessingml';
const PACKAGE = 'http://schemas.openxmlformats.org/package/2006';

/** A page for each text, in the typeface that every reader has; so Latin letters only. */
function pdf(pages) {
  // Objects 1 to 3 are the catalog, page list and font. Each page then takes two numbers, itself
  // and its content, so three pages are objects 4, 6 and 8 with contents 5, 7 and 9. Adding an
  // object before the pages means shifting the 4 here and the 5 below.
  const kids = pages.map((_, index) => `${4 + index * 2} 0 R`).join(' ');
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Kids[${kids}]/Count ${pages.length}>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
    ...pages.flatMap((lines, index) => {
      // Backslashes and parentheses delimit PDF strings, so they are escaped. `T*` moves down by
      // the 28 points that `TL` sets: baselines run 770, 742, 714.
      const shown = lines.map((line) => `(${line.replace(/[\\()]/g, '\\$&')}) Tj T*`).join('\n');
      const text = `BT /F1 18 Tf 28 TL 60 770 Td\n${shown}\nET`;
      const resources = '/Resources<</Font<</F1 3 0 R>>>>';
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]${resources}/Contents ${5 + index * 2} 0 R>>`,
        `<</Length ${text.length}>>stream\n${text}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  // The table needs each object's byte offset. String length serves because latin1 writes one byte
  // per character; the first object starts at 9, right after the header line. Every entry must be
  // exactly 20 bytes, hence the padding and the space before the newline.
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // One more than the objects, for the free entry 0 that opens the table.
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}

function docx(paragraphs) {
  const main = 'http://schemas.openxmlformats.org/wordprocessingml/2006/main';
  const office = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships';
  const lines = paragraphs.map(
    (text) =>
      `<w:p><w:pPr><w:bidi/></w:pPr><w:r><w:rPr><w:rtl/></w:rPr><w:t>${escapeXml(text)}</w:t></w:r></w:p>`,
  );
  return zip({
    '[Content_Types].xml': `<Types xmlns="${PACKAGE}/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/word/document.xml" ContentType="${WORD}.document.main+xml"/></Types>`,
    '_rels/.rels': `<Relationships xmlns="${PACKAGE}/relationships"><Relationship Id="r1" Type="${office}/officeDocument" Target="word/document.xml"/></Relationships>`,
    'word/document.xml': `<w:document xmlns:w="${main}"><w:body>${lines.join('')}</w:body></w:document>`,
  });
}

/** Old Word files are often rich text under another name. */
function doc(text) {
  const signs = [...text].map((sign) => `\\u${sign.charCodeAt(0)}?`).join('');
  return Buffer.from(`{\\rtf1\\ansi\\rtlpar\\qr ${signs}\\par}`, 'latin1');
}

/** The colours of fish flesh, from 20 to 33, side by side as on the laboratory's card. */
function colourCard() {
  const [width, height] = [560, 240];
  // Each row has one extra leading byte, PNG's filter type, left at 0 for no filtering. That is
  // why the offset below adds 1 after the row start.
  const pixels = Buffer.alloc(height * (width * 3 + 1));
  for (let row = 0; row < height; row += 1) {
    for (let column = 0; column < width; column += 1) {
      // Fourteen stripes of 40 pixels, with `step` running from 0 to 1. Column 280 is in stripe 7,
      // so `step` is 7/13 and the colour rounds to 230, 123, 98.
      const step = Math.floor((column * 14) / width) / 13;
      const edge = column % 40 < 2 || row < 8 || row >= height - 8;
      const colour = edge ? [255, 255, 255] : [246 - step * 30, 190 - step * 125, 160 - step * 115];
      pixels.set(colour.map(Math.round), row * (width * 3 + 1) + 1 + column * 3);
    }
  }
  return png(width, height, pixels, true);
}

const file = (path, contentType, bytes) => ({
  type: 'file',
  path,
  contentType,
  contentBase64: bytes.toString('base64'),
});
const folder = (path) => ({ type: 'folder', path });

const REPORT = [
  ['Laboratory report S-1400', 'Rainbow trout, 2 samples', 'Antibiotic residue: not found'],
  ['Heavy metals', 'Lead: 0.02 mg/kg', 'Mercury: 0.01 mg/kg', 'Result: pass'],
  ['Method: LC-MS/MS', 'Signed by the laboratory'],
];
const RESULTS = [
  ['کد نمونه', 'گونه', 'سرب', 'نتیجه'],
  ['S-1400', 'قزل‌آلای رنگین‌کمان', 0.02, 'قبول'],
  ['S-1406', 'قزل‌آلای سالمونی', 0.31, 'مردود'],
];

export const exampleLabFiles = () => [
  folder('گزارش‌ها'),
  folder('گزارش‌ها/۱۴۰۵'),
  folder('عکس‌ها'),
  folder('خالی'),
  file('گزارش‌ها/۱۴۰۵/report-S-1400.pdf', 'application/pdf', pdf(REPORT)),
  file('گزارش‌ها/نتایج پاییز.xlsx', WORKBOOK_TYPE, workbook('نتایج', RESULTS)),
  file(
    'گزارش‌ها/روش نمونه‌برداری.docx',
    `${WORD}.document`,
    docx(['روش نمونه‌برداری', 'از هر استخر پنج ماهی برداشته و در یخ به آزمایشگاه فرستاده می‌شود.']),
  ),
  file('گزارش‌ها/نامهٔ قدیمی.doc', 'application/msword', doc('نتیجهٔ آزمایش پیوست است.')),
  file('عکس‌ها/رنگ گوشت.png', 'image/png', colourCard()),
  file('راهنما.txt', 'text/plain', Buffer.from('فایل هر نمونه با کد آن نام‌گذاری می‌شود.')),
];
