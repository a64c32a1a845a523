import { offerFile } from './browser/sharing';
import { readBlob } from './files';
import { openSettingsPage } from './browser/systemUi/settingsPage';

/** Only addresses that a browser can hand on without running anything of the page's own. */
const HANDED_ON = ['https:', 'http:', 'tel:', 'mailto:', 'sms:', 'geo:'];

export async function openAddress(url: string): Promise<unknown> {
  const { protocol } = new URL(url, window.location.href);
  if (!HANDED_ON.includes(protocol)) throw new Error(`No app can open ${url}`);
  window.open(url, '_blank', 'noopener');
  return true;
}

/** Never in the page itself, where a file's own scripts would run as the app. */
export async function openFile(uri: string, type: string): Promise<void> {
  const file = new Blob([await readBlob(uri)], { type });
  await offerFile(file, uri.slice(uri.lastIndexOf('/') + 1), 'Open with');
}

export async function openAppSettings(): Promise<void> {
  openSettingsPage('app');
}

export async function openLocationSourceSettings(): Promise<void> {
  openSettingsPage('location');
}
