const CLOCK = /^([01]\d|2[0-3]):([0-5]\d)$/;

/** The hours and minutes of "08:30", blanks around it aside; undefined for any other form. */
export function readClock(text: string): [hours: number, minutes: number] | undefined {
  const match = CLOCK.exec(text.trim());
  return match ? [Number(match[1]), Number(match[2])] : undefined;
}
