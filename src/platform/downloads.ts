import { copyToCollection, copyToDirectory, directoryHas, openDirectory } from './downloadFolder';
import { plainPath } from './filePath';

export interface SavedFile {
  uri: string;
  /** What the user finds it under; a slash in it becomes "_". */
  name: string;
  /** Within the phone's Download collection. */
  folder: string;
  type: string;
}

/** Saves a copy where the user and other apps find it, and answers the name that it got. */
export async function saveToDownloads({ uri, name, folder, type }: SavedFile): Promise<string> {
  const path = plainPath(uri);
  const safeName = name.replace(/[/\\]/g, '_');
  try {
    await copyToCollection(path, { name: safeName, folder, type });
  } catch {
    await openDirectory();
    const free = await freeName(safeName);
    await copyToDirectory(path, free);
    return free;
  }
  return safeName;
}

/** The collection does this by itself: "report (1).pdf" where there is a "report.pdf". */
async function freeName(name: string): Promise<string> {
  const [, stem = name, ending = ''] = /^(.+?)(\.[^.]*)?$/s.exec(name) ?? [];
  let free = name;
  for (let count = 1; await directoryHas(free); count += 1) free = `${stem} (${count})${ending}`;
  return free;
}
