/*
 * Builds a spreadsheet file in memory. workbook writes the rows and the fixed parts around them as
 * XML, and zip packs these into one Buffer, with numbers supplying the binary fields of its
 * records. Text is escaped in workbook; zip adds an XML declaration and otherwise stores what it
 * is given.
 */
import { crc32 } from 'node:zlib';

export const WORKBOOK_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/**
 * One pass over the text, so the ampersands it adds aren't escaped again: 'a&b' becomes 'a&#38;b'.
 */
export const escapeXml = (text) =>
  String(text).replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
const main = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main';
const relations = 'http://schemas.openxmlformats.org/package/2006/relationships';
const office = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships';
const kind = 'application/vnd.openxmlformats-officedocument.spreadsheetml';

/** A workbook of one sheet, read from the right; numbers stay numbers. */
export function workbook(title, rows) {
  // Cells carry no column reference and are placed by order, so a missing value still has to
  // produce an empty cell. Digits given as a string stay text and keep their leading zeros.
  const cell = (value) =>
    typeof value === 'number'
      ? `<c><v>${value}</v></c>`
      : `<c t="inlineStr"><is><t>${escapeXml(value ?? '')}</t></is></c>`;
  const lines = rows.map((row) => `<row>${row.map(cell).join('')}</row>`).join('');
  // The parts refer to each other by path and by the id r1, so renaming one means changing its
  // content type and its relationship as well.
  return zip({
    '[Content_Types].xml': `<Types xmlns="http://schemas.openxmlformats.org/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${kind}.sheet.main+xml"/><Override PartName="/xl/worksheets/sheet1.xml" ContentType="${kind}.worksheet+xml"/></Types>`,
    '_rels/.rels': `<Relationships xmlns="${relations}"><Relationship Id="r1" Type="${office}/officeDocument" Target="xl/workbook.xml"/></Relationships>`,
    'xl/workbook.xml': `<workbook xmlns="${main}" xmlns:r="${office}"><sheets><sheet name="${escapeXml(title)}" sheetId="1" r:id="r1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': `<Relationships xmlns="${relations}"><Relationship Id="r1" Type="${office}/worksheet" Target="worksheets/sheet1.xml"/></Relationships>`,
    'xl/worksheets/sheet1.xml': `<worksheet xmlns="${main}"><sheetViews><sheetView rightToLeft="1" workbookViewId="0"/></sheetViews><sheetData>${lines}</sheetData></worksheet>`,
  });
}

/** XML files side by side in one archive, uncompressed. */
export function zip(files) {
  const parts = [];
  const directory = [];
  let offset = 0;
  for (const [name, text] of Object.entries(files)) {
    // The declaration is added before the checksum and the length are taken, as both must cover
    // it. Lengths count bytes, which differ from characters in Persian text.
    const data = Buffer.from(`<?xml version="1.0" encoding="UTF-8"?>${text}`);
    const path = Buffer.from(name);
    // Version, flags, method, time, date, checksum, both sizes, length of the name.
    const common = numbers([2, 20], [2, 0], [2, 0], [2, 0], [2, 33], [4, crc32(data)]).concat(
      numbers([4, data.length], [4, data.length], [2, path.length], [2, 0]),
    );
    const entry = Buffer.concat([...numbers([4, 0x04034b50]), ...common, path, data]);
    // The directory repeats the shared fields and ends with the position of the entry, so it must
    // be written before offset moves on.
    directory.push(
      ...numbers([4, 0x02014b50], [2, 20]),
      ...common,
      ...numbers([2, 0], [2, 0], [2, 0], [4, 0], [4, offset]),
      path,
    );
    parts.push(entry);
    offset += entry.length;
  }
  const index = Buffer.concat(directory);
  const count = Object.keys(files).length;
  // By now offset is the length of all entries together, which is where the directory starts.
  const end = numbers([4, 0x06054b50], [2, 0], [2, 0], [2, count], [2, count]).concat(
    numbers([4, index.length], [4, offset], [2, 0]),
  );
  return Buffer.concat([...parts, index, ...end]);
}

/**
 * Turns pairs of size and value into little-endian buffers: [2, 20] becomes the bytes 14 00 in
 * hex. A value too large for its size throws instead of being cut off.
 */
function numbers(...fields) {
  return fields.map(([bytes, value]) => {
    const field = Buffer.alloc(bytes);
    field.writeUIntLE(value, 0, bytes);
    return field;
  });
}
