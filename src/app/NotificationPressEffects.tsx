import { useEffect } from 'react';
import { useGoTo, useReady } from '../core/navigation/useGoTo';
import { forgetWaitingPress, useWaitingPress } from './notificationPresses';
import { routeOfPress } from './notificationRoutes';

/** Follows the newest press as soon as the first screen has settled. */
export function NotificationPressEffects() {
  const ready = useReady();
  const goTo = useGoTo();
  const press = useWaitingPress();

  useEffect(() => {
    if (!ready || !press) return;
    forgetWaitingPress();
    goTo(routeOfPress(press));
  }, [ready, press, goTo]);

  return null;
}
