import { currentSession } from '../gateway/currentSession';
import { isRefusal } from '../gateway/failures';
import { ownText } from './ownText';

/**
 * One thing on its way to the gateway, however many tries that takes: where an answer was lost,
 * `hasArrived` is asked before it goes out once more.
 */
export function delivery() {
  let isUnclear = false;
  return async (send: () => Promise<unknown>, hasArrived: () => Promise<boolean>) => {
    const session = currentSession();
    if (isUnclear && (await hasArrived())) {
      isUnclear = false;
      return;
    }
    session.assertMine();
    try {
      isUnclear = true;
      await send();
    } catch (failure) {
      if (!session.stillMine()) throw failure;
      const isLost = isRefusal(failure) || !(await hasArrived().catch(() => false));
      if (isRefusal(failure)) isUnclear = false;
      if (isLost) throw failure;
    }
    isUnclear = false;
  };
}

/** One for each name, for a screen on which several things may be under way. */
export function deliveries() {
  const begun: Record<string, ReturnType<typeof delivery>> = {};
  return (name: string) => (begun[name] ??= delivery());
}

/** For `hasArrived` to fail with: an earlier try has arrived, but not what was changed since. */
export const sentUnchanged = () =>
  new Error(
    ownText([
      'این مورد پیش‌تر فرستاده شده است، بدون تغییرهای تازهٔ شما. برگردید و آن را در لیست ببینید.',
      'This was sent before, without your latest changes. Go back and look at it in the list.',
    ]),
  );
