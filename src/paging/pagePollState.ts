import { unawaited } from '../core/unawaited';
import { nativeModule } from '../platform/nativeModules';
import type { PagePollState } from '../platform/nativeModuleTypes';

/** What the app's own page notifier knows of unread pages while the app is closed. */
const state: PagePollState = { lastUnreadCount: 0, firstPollDone: false };

/** Without an answer the notifier counts by itself. */
const mirror = () =>
  unawaited(() =>
    nativeModule('PageNotificationModule')?.setPagePollState?.(
      state.lastUnreadCount,
      state.firstPollDone,
    ),
  );

export const getLastUnreadCount = () => state.lastUnreadCount;
export const isFirstPollDone = () => state.firstPollDone;

export function setLastUnreadCount(count: number): void {
  state.lastUnreadCount = count;
  mirror();
}

export function setFirstPollDone(done: boolean): void {
  state.firstPollDone = done;
  mirror();
}

export async function loadFromNative(): Promise<void> {
  try {
    const kept = await nativeModule('PageNotificationModule')?.getPagePollState?.();
    if (typeof kept?.lastUnreadCount === 'number') state.lastUnreadCount = kept.lastUnreadCount;
    if (typeof kept?.firstPollDone === 'boolean') state.firstPollDone = kept.firstPollDone;
  } catch {
    // What is held stays.
  }
}
