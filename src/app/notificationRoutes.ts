/*
 * Finds the first feature that lists the pressed screen and lets it build the destination;
 * whatever finds none ends at Home.
 */
import { features } from '../core/feature';
import type { Destination } from '../core/navigation/MainRoutes';
import type { PressData } from '../core/notificationItem';

export function routeOfPress(data: PressData): Destination {
  const screen = data.screen || data.route || '';
  // An own-property check keeps a name such as toString from matching an inherited member.
  const owner = features().find(({ pressedNotifications = {} }) =>
    Object.hasOwn(pressedNotifications, screen),
  );
  return owner?.pressedNotifications?.[screen]?.(data) ?? { name: 'Home' };
}
