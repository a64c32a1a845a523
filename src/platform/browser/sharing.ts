import { deviceState } from './device';
import { saveToComputer } from './downloadFolder';
import { choose } from './permissionRequests';

type Shared = { title: string } & ({ text: string } | { name: string; type: string; size: number });

const handedOver: Shared[] = [];

/** What other apps were given, in its order. */
export const sharedItems = (): Shared[] => [...handedOver];

/** The system's share sheet; false when it is left. */
async function offer(item: Shared, accept: string, message: string): Promise<boolean> {
  if (deviceState().sharingFails) throw new Error('No app can take this');
  const accepted = await choose({ title: item.title, message, refuse: 'Close', accept });
  if (accepted) handedOver.push(item);
  return accepted;
}

export async function offerText(text: string): Promise<boolean> {
  const accepted = await offer({ title: 'Share text', text }, 'Copy', text);
  // A page in the background may not reach the clipboard.
  if (accepted) await navigator.clipboard?.writeText(text).catch(() => {});
  return accepted;
}

export async function offerFile(file: Blob, name: string, title: string): Promise<boolean> {
  const { type, size } = file;
  // Isolated, since the title may be Persian and the sheet go by it.
  const about = `${name}\n\u2066${Math.ceil(size / 1024).toLocaleString('en')} KB\u2069`;
  const accepted = await offer({ title, name, type, size }, 'Save to this computer', about);
  if (accepted) saveToComputer(file, name);
  return accepted;
}
