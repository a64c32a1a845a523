/** Sends the positions that could not be sent when they were taken. */
export async function flushPending(): Promise<void> {}

/** Sends the positions that the native service took by itself. */
export async function flushPendingNativeLogs(): Promise<void> {}
