import { toLatinDigits } from './digits';

/** Arabic letters that some keyboards type for Persian ones, and what people leave out. */
const SAME_LETTERS: Record<string, string> = {
  ي: 'ی',
  ى: 'ی',
  ك: 'ک',
  ة: 'ه',
  ۀ: 'ه',
  أ: 'ا',
  إ: 'ا',
  آ: 'ا',
  ؤ: 'و',
};
const UNWRITTEN = /[\u064B-\u0655\u0670\u0640\u200B-\u200F\u2066-\u2069]/g;

function searchable(text: string): string {
  return toLatinDigits(text)
    .toLowerCase()
    .replace(UNWRITTEN, '')
    .replace(/[يىكةۀأإآؤ]/g, (letter) => SAME_LETTERS[letter] ?? letter);
}

/** Whether the texts hold every word of the query, however its letters and digits were typed. */
export function matchesSearch(query: string, ...texts: (string | null | undefined)[]): boolean {
  const all = searchable(texts.filter(Boolean).join(' '));
  return searchable(query)
    .split(/\s+/)
    .every((word) => all.includes(word));
}
