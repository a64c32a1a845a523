const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** Tehran has kept one offset all year since 2022. */
const OFFSET = 210 * MINUTE;

const jalaliParts = new Intl.DateTimeFormat('en-u-ca-persian-nu-latn', {
  timeZone: 'UTC',
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
});

/** The Tehran calendar day of an instant, as YYYY-MM-DD. */
export function tehranDay(instant = Date.now()) {
  return new Date(new Date(instant).getTime() + OFFSET).toISOString().slice(0, 10);
}

/** The instant (ms) of a Tehran clock time on a Tehran day. */
export function tehranInstant(day, minutes = 0) {
  return Date.parse(`${day}T00:00:00Z`) - OFFSET + minutes * MINUTE;
}

/** Minutes since Tehran midnight. */
export function tehranMinutes(instant = Date.now()) {
  return Math.floor((instant - tehranInstant(tehranDay(instant))) / MINUTE);
}

export function addDays(day, count) {
  return new Date(Date.parse(`${day}T00:00:00Z`) + count * DAY).toISOString().slice(0, 10);
}

/** 0 is Sunday. */
export function weekdayOf(day) {
  return new Date(`${day}T00:00:00Z`).getUTCDay();
}

export function jalaliOf(day) {
  const parts = jalaliParts.formatToParts(new Date(`${day}T00:00:00Z`));
  const read = (type) => Number(parts.find((part) => part.type === type)?.value);
  return { year: read('year'), month: read('month'), day: read('day') };
}

/** Readers ask for what came after an instant, so no two entries of such a list may share one. */
export function instantAfter(entries) {
  const last = Date.parse(entries.at(-1)?.createdAt) || 0;
  return new Date(Math.max(Date.now(), last + 1)).toISOString();
}
