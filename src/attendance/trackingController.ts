/** Brings the native location service in step with what the gateway says now. */
export async function startAttendanceTracking(): Promise<void> {}

/** Restarts tracking when a leave or a mission began or ended since the last look. */
export async function refreshAttendanceTrackingIfLeaveOrMissionChanged(): Promise<void> {}

export function stopTrackingOnLogout(): void {}

export function isTracking(): boolean {
  return false;
}
