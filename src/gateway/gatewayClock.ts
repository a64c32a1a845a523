import { steadyTime } from '../platform/steadyClock';

/** People set their phones wrong; this is how far the gateway's clock is ahead, once it is known. */
let aheadMs: number | undefined;

/** Less may be the time that the gateway's last answer took to come. */
const CLOCK_ERROR_MS = 30_000;

/**
 * The phone's time less the time that the app has counted itself. It changes when somebody sets the
 * clock, and grows while the phone sleeps, as the app's own count stands still then.
 */
const clockOffset = () => Date.now() - steadyTime();

let lastOffset = clockOffset();
/** How far the clock was set on each time that it jumped since the app started. */
const jumps: number[] = [];
/** The longest jump of which only the gateway's next answer tells whether the phone just slept. */
let unclear: { index: number; ms: number } | undefined;

/**
 * Sees whether the clock was set since the last look. One that went back was; one that went on may
 * have slept, unless that is just what it lacked.
 */
export function noticeSetClock(): void {
  const offset = clockOffset();
  const jump = offset - lastOffset;
  lastOffset = offset;
  if (Math.abs(jump) < CLOCK_ERROR_MS) return;
  const lack = aheadMs ?? 0;
  const isSetRight = lack > CLOCK_ERROR_MS && Math.abs(jump - lack) < CLOCK_ERROR_MS;
  if (jump < 0 || isSetRight) {
    jumps.push(jump);
    if (aheadMs !== undefined) aheadMs -= jump;
  } else {
    if (jump > (unclear?.ms ?? 0)) unclear = { index: jumps.length, ms: jump };
    jumps.push(0);
  }
}

export function knowsGatewayTime(): boolean {
  noticeSetClock();
  return aheadMs !== undefined && !unclear;
}

/** What the gateway's clock shows, as far as its last answer told, when the phone's shows `at`. */
export function gatewayTime(at = Date.now()): number {
  noticeSetClock();
  return at + (aheadMs ?? 0);
}

/** The same as a text. What may be right already stays as it is. */
function inGatewayTime(instant: string): string {
  const right = gatewayTime(Date.parse(instant));
  const isWrong = Math.abs(right - Date.parse(instant)) > 2 * CLOCK_ERROR_MS;
  return isWrong ? new Date(right).toISOString() : instant;
}

export function noteGatewayTime(stamp: string | null): void {
  const ahead = Date.parse(stamp ?? '') - Date.now();
  if (Number.isNaN(ahead)) return;
  noticeSetClock();
  const setOn = (aheadMs ?? ahead) - ahead;
  if (unclear && setOn > CLOCK_ERROR_MS) jumps[unclear.index] = setOn;
  unclear = undefined;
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
