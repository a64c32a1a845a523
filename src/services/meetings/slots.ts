/** A free time is the start of so many minutes. */
const SLOT_MINUTES = 30;

/** The end of so many half hours from a start; midnight is 24:00. */
export function slotEndFromStartAndCount(start: string, count: number): string {
  const [hours = 0, minutes = 0] = start.split(':').map((part) => Number(part) || 0);
  const total = hours * 60 + minutes + count * SLOT_MINUTES;
  const parts = [Math.floor(total / 60), total % 60];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

/** How many half hours are free from a start, one after another. */
export function maxConsecutiveFrom(start: string, free: readonly string[]): number {
  // Some come as "9:00".
  const starts = free.map((time) => slotEndFromStartAndCount(time, 0));
  let count = 0;
  while (starts.includes(slotEndFromStartAndCount(start, count))) count += 1;
  return count;
}
