const RTL_LETTERS = /[\u0590-\u08FF]/;

/** Keeps the full stops and numbers of an English line in place between Persian ones. */
export function latinLine(text: string, isRtl: boolean): string {
  return isRtl && text && !RTL_LETTERS.test(text) ? `\u2066${text}\u2069` : text;
}
