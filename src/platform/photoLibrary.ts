import { launchImageLibrary, type PhotoQuality } from 'react-native-image-picker';
import type { PickedItem, PickOptions } from './photoTypes';

/** What the user picks from the photo library; empty when they cancel. */
export async function pickImages(options: PickOptions): Promise<PickedItem[]> {
  // Android ends the app where an option is missing; 0 is no limit.
  const { media, limit, quality, maxWidth = 0, maxHeight = 0, base64 = false } = options;
  const { assets, errorCode, errorMessage } = await launchImageLibrary({
    mediaType: media,
    selectionLimit: limit,
    // The library takes any share, whatever its type says.
    quality: quality as PhotoQuality,
    maxWidth,
    maxHeight,
    includeBase64: base64,
  });
  if (errorCode) throw new Error(errorMessage || errorCode);
  // Older phones let people choose more than they were asked for.
  return (assets ?? [])
    .flatMap(({ uri, ...item }) => (uri ? { uri, ...item } : []))
    .slice(0, limit);
}
