/** Flags come from the server as booleans or as their text. */
export function isFlagOn(flag: unknown): boolean {
  return flag === true || flag === 'true';
}
