import { openSettingsPage } from './browser/systemUi/settingsPage';

/** Only addresses that a browser can hand on without running anything of the page's own. */
const HANDED_ON = ['https:', 'http:', 'tel:', 'mailto:', 'sms:', 'geo:'];

export async function openAddress(url: string): Promise<unknown> {
  const { protocol } = new URL(url, window.location.href);
  if (!HANDED_ON.includes(protocol)) throw new Error(`No app can open ${url}`);
  window.open(url, '_blank', 'noopener');
  return true;
}

export async function openAppSettings(): Promise<void> {
  openSettingsPage('app');
}

export async function openLocationSourceSettings(): Promise<void> {
  openSettingsPage('location');
}
