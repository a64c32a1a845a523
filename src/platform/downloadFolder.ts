import { PermissionsAndroid } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { androidApiLevel } from './deviceInfo';
import { WordlessFailure } from './wordlessFailure';

const { fs, MediaCollection } = ReactNativeBlobUtil;

/** Android 10 brought the collection; before, only the directory is there, and needs permission. */
const COLLECTION_API = 29;

export async function copyToCollection(
  path: string,
  { name, folder, type }: { name: string; folder: string; type: string },
): Promise<void> {
  if (androidApiLevel() < COLLECTION_API) throw new Error('This phone has no Download collection');
  const entry = { name, parentFolder: folder, mimeType: type };
  await MediaCollection.copyToMediaStore(entry, 'Download', path);
}

/** Has to be called before the directory is looked at; asks the user where that is needed. */
export async function openDirectory(): Promise<void> {
  if (androidApiLevel() >= COLLECTION_API) return;
  await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE');
}

export const directoryHas = (name: string): Promise<boolean> =>
  fs.exists(`${fs.dirs.LegacyDownloadDir}/${name}`);

/** Straight into the public directory. */
export async function copyToDirectory(path: string, name: string): Promise<void> {
  await fs.cp(path, `${fs.dirs.LegacyDownloadDir}/${name}`).catch(() => {
    // What the system says, a path in English, tells people nothing.
    throw new WordlessFailure();
  });
}
