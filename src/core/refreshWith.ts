import type { LoadStatus } from './useLoad';

/**
 * A load whose "Retry" or pull also reads those beside it that have failed: one cut line stops them
 * all, and people press once.
 */
export const refreshWith = <Main extends LoadStatus<unknown>>(
  main: Main,
  ...others: readonly LoadStatus<unknown>[]
): Main => ({
  ...main,
  refresh: async () => {
    const failed = others.filter(({ error }) => error !== undefined);
    await Promise.all([main, ...failed].map(({ refresh }) => refresh()));
  },
});

/** The same for parts of one screen that say nothing themselves: their failures are told with it. */
export const toldWith = <Main extends LoadStatus<unknown>>(
  main: Main,
  ...others: readonly LoadStatus<unknown>[]
): Main => {
  const failed = [main, ...others].filter(({ error }) => error !== undefined);
  return {
    ...refreshWith(main, ...others),
    error: main.data === undefined ? main.error : failed[0]?.error,
    isOld: failed.some(({ data }) => data !== undefined),
  };
};
