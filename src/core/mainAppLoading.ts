import type { ComponentType } from 'react';
import { afterInteractions } from '../platform/interactions';

let mainApp: ComponentType | undefined;

/**
 * Loads the signed-in app: its module holds every screen that isn't loaded on first visit, so it is
 * fetched while the employee still looks at the face check.
 */
export function preloadMainApp(): ComponentType | undefined {
  if (mainApp) return mainApp;
  try {
    const loaded = (require('./MainApp') as { default?: ComponentType }).default;
    if (typeof loaded === 'function') mainApp = loaded;
  } catch (error) {
    console.warn('[preloadMainApp] failed', (error as Error).message);
  }
  return mainApp;
}

export function getPreloadedMainApp(): ComponentType | undefined {
  return mainApp;
}

/** Waits with a task until running animations have ended. */
export function runAfterInteractions(task: unknown): void {
  if (typeof task !== 'function') return;
  if (afterInteractions) afterInteractions(() => task());
  else setTimeout(() => task(), 0);
}
