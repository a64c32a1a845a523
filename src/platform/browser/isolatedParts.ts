const ISOLATED = /([\u2066-\u2068])([^\u2066-\u2069]*)\u2069/g;
const DIRECTIONS: Record<string, string> = { '\u2066': 'ltr', '\u2067': 'rtl', '\u2068': 'auto' };

export interface Part {
  text: string;
  /** For a `bdi` element around the text. */
  dir?: string;
}

/**
 * The text in parts, those with a direction of their own named: whoever
 * searches, copies or checks the text finds it without invisible letters.
 */
export function isolatedParts(text: string): Part[] {
  const parts: Part[] = [];
  let end = 0;
  for (const { index, 0: whole, 1: mark = '', 2: inner = '' } of text.matchAll(ISOLATED)) {
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: inner, dir: DIRECTIONS[mark] });
    end = index + whole.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

export const withoutMarks = (text: string): string => text.replace(/[\u2066-\u2069]/g, '');
