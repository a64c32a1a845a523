/** The gateway said no, so nothing has arrived. */
const isRefusal = (failure: unknown): boolean => {
  const { status = 0 } = (failure ?? {}) as { status?: number };
  return status >= 400 && status < 500;
};

/**
 * One thing on its way to the gateway, however many tries that takes: where an answer was lost,
 * `hasArrived` is asked before it goes out once more.
 */
export function delivery() {
  let isUnclear = false;
  return async (send: () => Promise<unknown>, hasArrived: () => Promise<boolean>) => {
    if (isUnclear && (await hasArrived())) {
      isUnclear = false;
      return;
    }
    try {
      isUnclear = true;
      await send();
    } catch (failure) {
      const isLost = isRefusal(failure) || !(await hasArrived().catch(() => false));
      if (isRefusal(failure)) isUnclear = false;
      if (isLost) throw failure;
    }
    isUnclear = false;
  };
}
