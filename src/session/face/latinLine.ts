const MARK = '\u200E';
const RTL_LETTERS = /[\u0590-\u08FF]/;

/** Keeps the full stops and numbers of an English line in place between Persian ones. */
export function latinLine(text: string, isRtl: boolean): string {
  return isRtl && text && !RTL_LETTERS.test(text) ? MARK + text + MARK : text;
}
