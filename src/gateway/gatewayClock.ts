import { steadyTime } from '../platform/steadyClock';

/** People set their phones wrong; this is how far the gateway's clock is ahead, once it is known. */
let aheadMs: number | undefined;

/** Less may be the time that the gateway's last answer took to come. */
export const CLOCK_ERROR_MS = 30_000;
const LONGEST_REQUEST_MS = 60_000;

/**
 * The phone's time less the time that the app has counted itself. It changes when somebody sets the
 * clock, and grows while the phone sleeps, as the app's own count stands still then.
 */
const clockOffset = () => Date.now() - steadyTime();

let lastOffset = clockOffset();
/** How far the clock was set at each of its jumps since the app started, as far as that is known. */
const jumps: number[] = [];
/** How far it jumped since the gateway's last answer: only the next one tells whether it was set. */
let unclear: number[] = [];

/** Sees whether the clock has jumped since the last look. */
export function noticeSetClock(): void {
  const offset = clockOffset();
  const jump = offset - lastOffset;
  lastOffset = offset;
  if (Math.abs(jump) < CLOCK_ERROR_MS) return;
  jumps.push(0);
  unclear.push(jump);
}

export function knowsGatewayTime(): boolean {
  noticeSetClock();
  return aheadMs !== undefined && unclear.length === 0;
}

/** What the gateway's clock shows, as far as its last answer told, when the phone's shows `at`. */
export function gatewayTime(at = Date.now()): number {
  noticeSetClock();
  return at + (aheadMs ?? 0);
}

/** The same as a text. */
function inGatewayTime(instant: string): string {
  const at = Date.parse(instant);
  return aheadMs && at ? new Date(at + aheadMs).toISOString() : instant;
}

/** While nobody knows how wrong the clock is: one that went on will have slept. */
const goneBack = (jump: number): number => Math.min(jump, 0);

/** How much of each jump was setting the clock, `set` in all; the rest was sleep. */
function setsAmong(jumpsOfClock: readonly number[], set: number): number[] {
  const slept = jumpsOfClock.reduce((sum, jump) => sum + jump, -set);
  if (slept < CLOCK_ERROR_MS) return [...jumpsOfClock];
  const distances = jumpsOfClock.map((jump) => Math.abs(jump - set));
  const likeliest = distances.indexOf(Math.min(...distances));
  return distances.map((_, at) => (at === likeliest && Math.abs(set) > CLOCK_ERROR_MS ? set : 0));
}

/** The date of an answer that came just now, and how long its request took by the phone's clock. */
export function noteGatewayTime(stamp: string | null, tookMs: number): void {
  const least = Date.parse(stamp ?? '') - Date.now();
  // The phone may have slept over the answer.
  if (Number.isNaN(least) || Math.abs(tookMs) > LONGEST_REQUEST_MS) return;
  noticeSetClock();
  // It was written at any time since the request, to the second: what is known may still be right.
  const known = aheadMs ?? 0;
  const ahead = least <= known && known <= least + tookMs + 1000 ? known : least;
  const sets = aheadMs === undefined ? unclear.map(goneBack) : setsAmong(unclear, aheadMs - ahead);
  jumps.splice(jumps.length - sets.length, sets.length, ...sets);
  unclear = [];
  aheadMs = ahead;
}

/** When something was done, fixed at once: somebody may set the phone's clock before it is sent. */
export interface Stamp {
  /** ISO text in the gateway's time, unless that wasn't known: then by the phone's clock. */
  at: string;
  /** The phone's clock, for as long as `at` goes by it. */
  clock?: ClockMark;
}

export interface ClockMark {
  /** The start of the app: another one knows nothing of what was set before. */
  run: number;
  /** How many there had been by then. */
  jumps: number;
}

const run = Date.now();

export function stampOf(instant = new Date().toISOString()): Stamp {
  if (knowsGatewayTime()) return { at: inGatewayTime(instant) };
  return { at: instant, clock: { run, jumps: jumps.length } };
}

/** The stamp in the gateway's time as it is known now. */
export function settledTime({ at, clock }: Stamp): string {
  if (!clock) return at;
  const later = clock.run === run ? jumps.slice(clock.jumps) : [];
  const setSince = later.reduce((sum, jump) => sum + jump, 0);
  return inGatewayTime(setSince ? new Date(Date.parse(at) + setSince).toISOString() : at);
}
