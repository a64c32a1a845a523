/*
 * Keeps a list in memory of what the app saved, and hands each file to the browser as a real
 * download. The file is read first, so a failed read leaves no entry.
 */
import { readBlob } from '../files';
import { element } from './systemUi/element';

interface Download {
  folder: string;
  name: string;
  type: string;
  size: number;
}

const saved: Download[] = [];

/** The phone's public Download folder, in the order of saving. */
export const savedDownloads = (): Download[] => [...saved];

export async function addDownload(path: string, entry: Omit<Download, 'size'>): Promise<void> {
  const file = await readBlob(`file://${path}`);
  saved.push({ ...entry, size: file.size });
  saveToComputer(file, entry.name);
}

export function saveToComputer(file: Blob, name: string): void {
  const address = URL.createObjectURL(file);
  element('a', { href: address, download: name }).click();
  // The browser may still be reading the address after the click, so it is released a minute
  // later.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
