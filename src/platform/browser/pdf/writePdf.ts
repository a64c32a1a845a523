/**
 * Builds a PDF from JPEG pictures, one to a page. Parts gather in file order while length counts
 * their bytes, so addObject can note where each object begins, and the closing table is written
 * from those notes. Objects must be added in number order, since the references between them are
 * worked out beforehand.
 */
export interface Picture {
  jpeg: Uint8Array<ArrayBuffer>;
  width: number;
  height: number;
}

/** A PDF file with one picture filling each page. */
export function writePdf(pictures: Picture[], page: { width: number; height: number }): Blob {
  const parts: (string | Uint8Array<ArrayBuffer>)[] = [];
  const offsets: number[] = [];
  let length = 0;
  const add = (part: (typeof parts)[number]) => {
    parts.push(part);
    // A string's length equals its bytes only while the text is ASCII, as Blob writes strings in
    // UTF-8.
    length += part.length;
  };
  const addObject = (entries: string, stream?: (typeof parts)[number]) => {
    offsets.push(length);
    add(`${offsets.length} 0 obj\n`);
    if (stream === undefined) return add(`<< ${entries} >>\nendobj\n`);
    add(`<< ${entries} /Length ${stream.length} >>\nstream\n`);
    add(stream);
    add('\nendstream\nendobj\n');
  };

  // Objects 1 and 2 are the catalog and the page list; each picture then takes three: page,
  // drawing, image. Index 1 starts at 6.
  const firstOf = (index: number) => 3 + index * 3;
  const pages = pictures.map((_, index) => `${firstOf(index)} 0 R`).join(' ');
  add('%PDF-1.4\n');
  addObject('/Type /Catalog /Pages 2 0 R');
  addObject(`/Type /Pages /Kids [${pages}] /Count ${pictures.length}`);
  pictures.forEach(({ jpeg, width, height }, index) => {
    const first = firstOf(index);
    addObject(
      `/Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] ` +
        `/Contents ${first + 1} 0 R /Resources << /XObject << /Picture ${first + 2} 0 R >> >>`,
    );
    addObject('', `${page.width} 0 0 ${page.height} 0 0 cm /Picture Do`);
    addObject(
      `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} ` +
        '/ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode',
      jpeg,
    );
  });

  const tableAt = length;
  const count = offsets.length + 1;
  // A table row must be exactly 20 bytes, hence the padding and the space before the line break.
  const rows = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`);
  add(`xref\n0 ${count}\n0000000000 65535 f \n${rows.join('')}`);
  add(`trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${tableAt}\n%%EOF\n`);
  return new Blob(parts, { type: 'application/pdf' });
}
