import { features } from '../core/feature';
import type { Destination, PressData } from '../core/navigation/MainRoutes';

export function routeOfPress(data: PressData): Destination {
  const screen = data.screen || data.route || '';
  const owner = features().find(({ pressedNotifications = {} }) =>
    Object.hasOwn(pressedNotifications, screen),
  );
  return owner?.pressedNotifications?.[screen]?.(data) ?? { name: 'Home' };
}
