/*
 * Writes a two-page PDF from a tiny picture and reads it back to check the page sizes and that the
 * table's offsets land on their objects.
 */
import { writePdf } from './writePdf';

test('the file has its pages in the right size, and its table points at each object', async () => {
  const jpeg = Uint8Array.of(0xff, 0xd8, 0x00, 0xff, 0xd9);
  const picture = { jpeg, width: 10, height: 14 };
  const file = writePdf([picture, picture], { width: 420, height: 595 });
  const text = await new Promise<string>((resolve) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    // A single-byte encoding keeps string positions equal to byte offsets.
    reader.readAsText(file, 'latin1');
  });
  expect(text.match(/\/MediaBox \[0 0 420 595\]/g)).toHaveLength(2);
  const table = text.slice(Number(/startxref\n(\d+)/.exec(text)?.[1]));
  const offsets = [...table.matchAll(/^(\d{10}) 00000 n/gm)].map((row) => Number(row[1]));
  // The catalog and the page list, plus three objects for each of two pages: 2 + 2 * 3 = 8.
  expect(offsets).toHaveLength(8);
  offsets.forEach((offset, index) => {
    expect(text.slice(offset)).toMatch(new RegExp(`^${index + 1} 0 obj\n`));
  });
});
