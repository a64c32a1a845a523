import type { ComponentType, ReactNode } from 'react';
import type { HomeLine } from './homeLine';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';
import type { NotificationText, PressData } from './notificationItem';
import type { Translate } from './i18n';
import type { Destination } from './navigation/MainRoutes';
import type { RouteRow } from './navigation/routeRow';
import type { Texts } from './texts/catalogue';

/**
 * What a feature brings into the app: its `feature.ts` names it, and `app/features.ts` lists the
 * feature. Screens and texts stand behind functions, so that they load when they are first used.
 */
export interface Feature {
  /** By the first part of the keys. */
  texts?: Readonly<Record<string, () => Texts>>;
  routes?: readonly RouteRow[];
  /** What it says on the home screen. */
  homeLines?: () => readonly HomeLine[];
  /** What a notification says, by its item's type. */
  notificationTexts?: Readonly<
    Record<string, (t: Translate, item: UnifiedInboxItem) => NotificationText>
  >;
  /** Where a pressed notification leads, by the screen that it names; home when it can't tell. */
  pressedNotifications?: Readonly<Record<string, (data: PressData) => Destination | undefined>>;
  /** Stands around the screens for as long as the signed-in app is open, and draws them. */
  host?: () => ComponentType<{ children: ReactNode }>;
}

let loadFeatures: () => readonly Feature[] = () => [];

/** Called once at start; the list itself loads when a feature is first asked for something. */
export function connectFeatures(load: () => readonly Feature[]): void {
  loadFeatures = load;
}

export const features = (): readonly Feature[] => loadFeatures();
