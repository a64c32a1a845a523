/** Answers the gateway's open questions for the phone's position. */
export async function runPendingLocationPingResponses(): Promise<void> {}
