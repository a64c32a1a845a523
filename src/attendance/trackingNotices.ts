/** Hints once that the employee seems to be away although they punched in. */
export async function maybeNotifySoftAwayOnce(): Promise<void> {}

export async function showAttendanceTrackingContextResumeNotification(_ended: {
  leaveEnded: boolean;
  missionEnded: boolean;
}): Promise<void> {}
