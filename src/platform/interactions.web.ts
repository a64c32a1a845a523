/**
 * Always undefined here, so callers must check before calling it.
 */
export const afterInteractions: ((task: () => void) => void) | undefined = undefined;
