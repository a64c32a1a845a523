/** The code points as UTF-8; half of a surrogate pair stands for itself, so that nothing is lost. */
export function utf8Encode(text: string): Uint8Array {
  const bytes: number[] = [];
  for (const character of text) {
    const point = character.codePointAt(0)!;
    if (point < 0x80) bytes.push(point);
    else if (point < 0x800) bytes.push(0xc0 | (point >> 6), tail(point));
    else if (point < 0x10000) bytes.push(0xe0 | (point >> 12), tail(point >> 6), tail(point));
    else bytes.push(0xf0 | (point >> 18), tail(point >> 12), tail(point >> 6), tail(point));
  }
  return Uint8Array.from(bytes);
}

const tail = (bits: number) => 0x80 | (bits & 0x3f);

const REPLACEMENT = '\uFFFD';
const LAST_POINT = 0x10ffff;

/** Never fails: what is no UTF-8 reads as U+FFFD. */
export function utf8Decode(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length;) {
    const lead = bytes[at]!;
    const length = sequenceLength(lead);
    if (!length || at + length > bytes.length) {
      text += REPLACEMENT;
      at += 1;
      continue;
    }
    let point = length === 1 ? lead : lead & (0xff >> (length + 1));
    for (let next = at + 1; next < at + length; next += 1) {
      point = (point << 6) | (bytes[next]! & 0x3f);
    }
    text += point > LAST_POINT ? REPLACEMENT : String.fromCodePoint(point);
    at += length;
  }
  return text;
}

/** 0 for a byte that begins nothing. */
function sequenceLength(lead: number): number {
  if (lead < 0x80) return 1;
  if (lead < 0xc0) return 0;
  if (lead < 0xe0) return 2;
  if (lead < 0xf0) return 3;
  return lead < 0xf8 ? 4 : 0;
}

export function toB64(bytes: Uint8Array): string {
  let binary = '';
  for (const byte of bytes) binary += String.fromCharCode(byte);
  return btoa(binary);
}

export const fromB64 = (text: string): Uint8Array =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

export const toB64Url = (bytes: Uint8Array): string =>
  toB64(bytes).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

export function fromB64Url(text: string): Uint8Array {
  const bare = text.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '');
  return fromB64(bare.padEnd(Math.ceil(bare.length / 4) * 4, '='));
}
