/** The phone's types leave it out. */
const { performance } = globalThis as unknown as { performance: { now: () => number } };

/** Milliseconds that nobody can set; they stand still while the phone sleeps. */
export const steadyTime = (): number => performance.now();
