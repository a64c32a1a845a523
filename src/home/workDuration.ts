import type { AttendanceCheck } from '../gateway/endpoints/attendance';

const MINUTE_MS = 60_000;

/** The time between each enter and its exit; an open stay runs until now. */
export function calculateWorkDuration(
  checks: readonly AttendanceCheck[] | null | undefined,
  now: number = Date.now(),
): { hours: number; minutes: number } | null {
  if (!checks?.length) return null;
  const punches = checks
    .map(({ type, timestamp }) => ({ type, at: Date.parse(timestamp ?? '') }))
    .filter(({ at }) => !Number.isNaN(at))
    .sort((a, b) => a.at - b.at);

  let worked = 0;
  let since: number | null = null;
  for (const { type, at } of punches) {
    if (type === 'enter') since = at;
    if (type === 'exit' && since !== null) {
      worked += at - since;
      since = null;
    }
  }
  if (since !== null) worked += now - since;
  const minutes = worked / MINUTE_MS;
  return { hours: Math.floor(minutes / 60), minutes: Math.floor(minutes % 60) };
}
