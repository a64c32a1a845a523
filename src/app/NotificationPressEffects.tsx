import { useEffect, useState } from 'react';
import type { PressData } from '../core/navigation/MainRoutes';
import { useGoTo, useReady } from '../core/navigation/useGoTo';
import { onNotificationPress } from '../platform/notifications';
import { routeOfPress } from './notificationRoutes';

/** Follows the newest press as soon as the first screen has settled. */
export function NotificationPressEffects() {
  const ready = useReady();
  const goTo = useGoTo();
  const [pressed, setPressed] = useState<PressData | null>(null);

  useEffect(() => onNotificationPress((data) => data.screen && setPressed(data)), []);
  useEffect(() => {
    if (!ready || !pressed) return;
    goTo(routeOfPress(pressed));
    setPressed(null);
  }, [ready, pressed, goTo]);

  return null;
}
