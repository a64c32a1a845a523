import ReactNativeBlobUtil from 'react-native-blob-util';

const { fs, MediaCollection } = ReactNativeBlobUtil;

export async function copyToCollection(
  path: string,
  { name, folder, type }: { name: string; folder: string; type: string },
): Promise<void> {
  const entry = { name, parentFolder: folder, mimeType: type };
  await MediaCollection.copyToMediaStore(entry, 'Download', path);
}

export const directoryHas = (name: string): Promise<boolean> =>
  fs.exists(`${fs.dirs.LegacyDownloadDir}/${name}`);

/** Straight into the public directory, which needs no collection. */
export async function copyToDirectory(path: string, name: string): Promise<void> {
  await fs.cp(path, `${fs.dirs.LegacyDownloadDir}/${name}`);
}
