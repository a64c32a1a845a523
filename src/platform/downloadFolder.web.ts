/*
 * Keeps simulated downloads in one list, where an empty folder marks a file lying directly in the
 * download directory.
 */
import { addDownload, savedDownloads } from './browser/downloadFolder';
import { recorded } from './browser/modules/nativeLog';
import { deviceState } from './browser/device';

export async function openDirectory(): Promise<void> {}

/**
 * A file in a named folder doesn't take the name: Velm/a.pdf leaves a.pdf free.
 */
export const directoryHas = async (name: string): Promise<boolean> =>
  savedDownloads().some((file) => !file.folder && file.name === name);

export const { copyToCollection, copyToDirectory } = recorded('Downloads', {
  async copyToCollection(
    path: string,
    { name, folder, type }: { name: string; folder: string; type: string },
  ): Promise<void> {
    // This rejection is what sends saveToDownloads on to the directory.
    if (deviceState().downloadsRefused) throw new Error('File could not be created');
    await addDownload(path, { name, folder, type });
  },
  copyToDirectory: (path: string, name: string): Promise<void> =>
    addDownload(path, { name, folder: '', type: '' }),
});
