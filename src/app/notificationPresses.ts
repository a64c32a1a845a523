import { useEffect, useSyncExternalStore } from 'react';
import type { PressData } from '../core/notificationItem';
import { currentSession } from '../gateway/currentSession';
import { clearNotifications, onNotificationPress } from '../platform/notifications';

/** The newest press that no screen has followed yet: the app may be locked, or just opening. */
let waiting: { data: PressData; session: ReturnType<typeof currentSession> } | null = null;
let tell = () => {};

function keep(press: typeof waiting): void {
  waiting = press;
  tell();
}

/** Hears presses behind the locks as well, and leaves nothing of an employee who has signed out. */
export function useNotificationShade(signedOut: boolean): void {
  useEffect(
    () =>
      onNotificationPress((data) => {
        if (data.screen) keep({ data, session: currentSession() });
      }),
    [],
  );
  useEffect(() => {
    if (signedOut) void clearNotifications().catch(() => {});
  }, [signedOut]);
}

/** The press to follow now, if it was made by the employee who is signed in. */
export function useWaitingPress(): PressData | undefined {
  const press = useSyncExternalStore(watch, () => waiting);
  return press?.session.stillMine() ? press.data : undefined;
}

export const forgetWaitingPress = () => keep(null);

function watch(listener: () => void): () => void {
  tell = listener;
  return () => {
    tell = () => {};
  };
}
