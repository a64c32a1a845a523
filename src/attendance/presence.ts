import { todayGregorianTehran } from '../core/dates';
import type { AttendanceCheck, PowerOutage } from '../gateway/endpoints/attendance';

type Instant = Date | string | number | null | undefined;

export interface PresenceOptions {
  /** Closes a stay that is still open; the current time when absent. */
  now?: Instant;
  /** The start of the day that the punches belong to. */
  dayStart?: Instant;
  /** The employee's latest punch of any day: an entry left open yesterday counts on. */
  openEnterBeforeDay?: AttendanceCheck | null;
  powerOutages?: readonly PowerOutage[] | null;
}

type Interval = [start: number, end: number];

const MINUTE_MS = 60_000;
const OUTAGE_GRACE_MINUTES = 30;

/** Among punches of the same time. */
const SOURCE_ORDER = new Map([
  ['manual', 0],
  ['shift_auto', 1],
  ['mission_start', 2],
  ['leave_start', 2],
  ['auto', 3],
]);
const LAST_SOURCE = 9;

const instantOf = (value: Instant): number => (value == null ? NaN : new Date(value).getTime());
export const isPunch = ({ type }: AttendanceCheck) => type === 'enter' || type === 'exit';
/** Recorded by a rule or a manager, not by the employee at the door. */
export const isAutomatic = ({ source }: AttendanceCheck) => SOURCE_ORDER.has(source ?? '');
const orderOf = ({ source }: AttendanceCheck) => SOURCE_ORDER.get(source ?? '') ?? LAST_SOURCE;

export function compareChecksAsc(a: AttendanceCheck, b: AttendanceCheck): number {
  return (
    instantOf(a.timestamp) - instantOf(b.timestamp) ||
    orderOf(a) - orderOf(b) ||
    (instantOf(a.receivedAt) || 0) - (instantOf(b.receivedAt) || 0) ||
    compareTexts(a._id ?? '', b._id ?? '')
  );
}

const compareTexts = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** The entries and exits whose time can be read, oldest first. */
export function punchesInOrder(checks: readonly AttendanceCheck[]): AttendanceCheck[] {
  return checks
    .filter((check) => isPunch(check) && !Number.isNaN(instantOf(check.timestamp)))
    .sort(compareChecksAsc);
}

/** The minutes that an employee was present on one day, not rounded. */
export function calculatePresenceMinutes(
  checks: readonly AttendanceCheck[] | null | undefined,
  { now, dayStart, openEnterBeforeDay, powerOutages }: PresenceOptions = {},
): number {
  const punches = punchesInOrder(checks ?? []);
  const stays = staysOf(punches, openStart(dayStart, openEnterBeforeDay), now);
  const firstEnter = instantOf(punches.find(({ type }) => type === 'enter')?.timestamp);
  const credit = sum((powerOutages ?? []).map((outage) => creditOf(outage, firstEnter, stays)));
  return (sum(stays.map(lengthOf)) + credit) / MINUTE_MS;
}

function openStart(dayStart: Instant, last: AttendanceCheck | null | undefined): number | null {
  const start = instantOf(dayStart);
  return last?.type === 'enter' && instantOf(last.timestamp) < start ? start : null;
}

function staysOf(punches: AttendanceCheck[], openSince: number | null, now: Instant): Interval[] {
  const stays: Interval[] = [];
  let since = openSince;
  for (const punch of punches) {
    const at = instantOf(punch.timestamp);
    if (punch.type === 'enter') since ??= at;
    else if (since !== null && at >= since) {
      stays.push([since, at]);
      since = null;
    }
  }
  if (since !== null) {
    const end = now == null ? Date.now() : instantOf(now);
    stays.push([since, Math.max(since, end || 0)]);
  }
  return stays;
}

/** Who came in soon after an outage is taken to have stood at a door that was dead. */
function creditOf(outage: PowerOutage, firstEnter: number, stays: Interval[]): number {
  const start = instantOf(outage.startAt);
  const end = instantOf(outage.endAt);
  const grace = graceMinutes(outage.graceMinutesAfterEnd) * MINUTE_MS;
  if (!(end > start) || !(firstEnter <= end + grace)) return 0;
  const present = sum(
    stays.map(([from, to]) => lengthOf([Math.max(from, start), Math.min(to, end)])),
  );
  return Math.max(0, end - start - present);
}

function graceMinutes(value: unknown): number {
  const minutes = value === undefined ? NaN : Number(value);
  return Number.isNaN(minutes) ? OUTAGE_GRACE_MINUTES : minutes;
}

const lengthOf = ([start, end]: Interval) => Math.max(0, end - start);
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** "8:05", the same in both languages. */
export function formatPresenceDurationText(minutes: number | null | undefined): string {
  if (minutes == null || !Number.isFinite(minutes) || minutes < 0) return '—';
  return `${Math.floor(minutes / 60)}:${String(Math.floor(minutes % 60)).padStart(2, '0')}`;
}

/** When the instant's day began in Tehran. */
export function startOfDayTehranLocal(instant: Date = new Date()): Date {
  return new Date(`${todayGregorianTehran(instant)}T00:00:00+03:30`);
}
