export type Direction = 'rtl' | 'ltr';

const WORDS = {
  rtl: /[\u05D0-\u05F4\u0620-\u065F\u066E-\u06D5\u06FA-\u08FF\uFB1D-\uFEFC\u200C]+/g,
  // An address or a file's name is one word, whatever its signs.
  ltr: /[A-Za-zÀ-ÖØ-öø-ɏ\u0370-\u058F][^\s\u0590-\u08FF]*/g,
};
/** Such as a phone number: its groups would change places in a line from the right. */
const GROUPED_DIGITS = /^(?:\+ ?)?\(?[\d۰-۹]+\)?(?:[ -]\(?[\d۰-۹]+\)?)+$/;
/** The same within a sentence, where other numbers may well follow each other from the right. */
const PHONE_NUMBER = /(?:\+ ?|[0۰][\d۰-۹]{2,}[ -])[\d۰-۹(][\d۰-۹ ()-]{3,}[\d۰-۹]/;
const DATE_OR_CODE = /[\d۰-۹]+(?:-[\d۰-۹]+){2,}/;
const GROUPS_WITHIN = new RegExp(
  `(?<![\\d۰-۹])(?:${PHONE_NUMBER.source}|${DATE_OR_CODE.source})`,
  'g',
);
/** Its sign would end up behind it. */
const SIGNED_NUMBER = /^[+−-][\d۰-۹][\d۰-۹.,٫٬]*[%٪]?$/;
const ISOLATED = /[\u2066-\u2068][^\u2069]*\u2069/g;
const ALL_ISOLATED = /^([\u2066\u2067])[^\u2066-\u2069]*\u2069$/;

const countWords = (text: string, direction: Direction) =>
  text.match(WORDS[direction])?.length ?? 0;
const opposite = (direction: Direction) => (direction === 'rtl' ? 'ltr' : 'rtl');

/** Keeps a text that reads from the right whole, and its full stop at its end, in any line. */
export const fromRight = (text: string): string => `\u2067${text}\u2069`;
export const fromLeft = (text: string): string => `\u2066${text}\u2069`;

/** Keeps a line from ending inside a number such as M-1405-112. */
export const unbroken = (code: string | number): string =>
  String(code).replace(/[/-]/g, '$&\u2060');

/** Keeps each line that holds words of the other direction whole, in its own direction. */
export function isolate(text: string, direction: Direction): string {
  return text.replace(/.+/g, (line) => {
    if (direction === 'rtl' && (GROUPED_DIGITS.test(line) || SIGNED_NUMBER.test(line)))
      return fromLeft(line);
    // What is isolated already needs no more.
    if (!countWords(line.replace(ISOLATED, ''), opposite(direction)))
      return direction === 'rtl' ? withGroupedDigits(line) : line;
    // A Persian sentence may well begin with a Latin word, and hold several.
    const lead = countWords(line, 'rtl') * 1.5 - countWords(line, 'ltr');
    const persian = lead ? lead > 0 : line.search(WORDS.rtl) < line.search(WORDS.ltr);
    return persian ? fromRight(withGroupedDigits(line)) : fromLeft(line);
  });
}

/** Each begins with the mark that lets it run from the left. */
const withGroupedDigits = (line: string) => line.replace(GROUPS_WITHIN, '\u200E$&');

/**
 * The direction of a text that may be in the other script altogether, such as a name. One that is
 * isolated as a whole lends its direction to the line, which is then cut at its end, not its start.
 */
export function directionOf(text: unknown, direction: Direction): Direction {
  if (typeof text !== 'string') return direction;
  const mark = ALL_ISOLATED.exec(text)?.[1];
  if (mark) return mark === '\u2067' ? 'rtl' : 'ltr';
  const bare = text.replace(ISOLATED, '');
  return countWords(bare, opposite(direction)) && !countWords(bare, direction)
    ? opposite(direction)
    : direction;
}
