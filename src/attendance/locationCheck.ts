import type { LocationFix } from './nativeLocation';

/** Places one fix, records it and tells the native service what its notification should show. */
export async function checkLocationAndClockWithPosition(_fix: LocationFix | null): Promise<void> {}

export async function checkLocationAndClock(): Promise<void> {}

export type GpsReportResult = { ok: true } | { ok: false; reason: 'no_token' };

/** Tells the managers that the position of this moment is wrong. */
export async function reportGpsDisturbanceAtCurrentFix(): Promise<GpsReportResult> {
  return { ok: false, reason: 'no_token' };
}
