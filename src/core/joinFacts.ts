/** The parts that are known, on one line. */
export const joinFacts = (...parts: (string | false | undefined)[]): string =>
  parts.filter(Boolean).join(' · ');
