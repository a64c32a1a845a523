import { copyToCollection, copyToDirectory } from './downloadFolder';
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
    await copyToDirectory(path, safeName);
  }
  return safeName;
}
