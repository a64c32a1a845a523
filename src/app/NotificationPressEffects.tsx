import { useEffect } from 'react';
import { AppEvent, emitAppEvent } from '../core/events';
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
    // A screen that was in front before doesn't know yet what the notification tells.
    setTimeout(() => emitAppEvent(AppEvent.ASKED_AGAIN));
  }, [ready, press, goTo]);

  return null;
}
