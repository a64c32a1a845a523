/**
 * Indexes a zip archive by its central directory and returns a function that unpacks one named
 * entry and parses it as XML. The index is built at once, so bytes that are no archive throw
 * straight away, while an entry's content is read only when it is asked for.
 */
const { Blob, DecompressionStream, DOMParser, Response, TextDecoder } = globalThis;

/** Reads a file inside an office document, which is a zip archive; null when there is none. */
export function openArchive(bytes) {
  // The array must begin where its buffer begins, because this view ignores the array's own byte
  // offset.
  const view = new DataView(bytes.buffer);
  const entries = new Map();
  let end = bytes.length - 22;
  // The end record takes 22 bytes, or more when a comment follows, so the search runs backwards
  // from the last place it can start.
  while (end >= 0 && view.getUint32(end, true) !== 0x06054b50) end -= 1;
  if (end < 0) throw new Error('Not an archive');
  let at = view.getUint32(end + 16, true);
  while (at < end && view.getUint32(at, true) === 0x02014b50) {
    const nameLength = view.getUint16(at + 28, true);
    const name = new TextDecoder().decode(bytes.subarray(at + 46, at + 46 + nameLength));
    entries.set(name, {
      packed: view.getUint16(at + 10, true) !== 0,
      size: view.getUint32(at + 20, true),
      start: view.getUint32(at + 42, true),
    });
    at += 46 + nameLength + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return async (name) => {
    const entry = entries.get(name);
    if (!entry) return null;
    const { start, size, packed } = entry;
    // The local header carries its own name and extra lengths, and the extra one can differ from
    // the directory's, so both are read again here.
    const data = start + 30 + view.getUint16(start + 26, true) + view.getUint16(start + 28, true);
    const content = new Blob([bytes.subarray(data, data + size)]).stream();
    const text = await new Response(
      packed ? content.pipeThrough(new DecompressionStream('deflate-raw')) : content,
    ).text();
    return new DOMParser().parseFromString(text, 'text/xml');
  };
}
