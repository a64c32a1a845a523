import type { ComponentType } from 'react';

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
