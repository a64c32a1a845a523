import { dataUrlOf } from '../../../core/PhotoField';
import type { AttachedFile } from '../../../gateway/endpoints/legal';
import { pickImages } from '../../../platform/photoLibrary';

const PICK = {
  media: 'photo',
  limit: 1,
  quality: 0.7,
  maxWidth: 2000,
  maxHeight: 2000,
  base64: true,
} as const;

/** A photographed page from the phone's library; undefined when the user cancels. */
export async function pickPage(): Promise<AttachedFile | undefined> {
  const [photo] = await pickImages(PICK);
  return (
    photo && {
      fileData: dataUrlOf(photo),
      contentType: photo.type ?? 'image/jpeg',
      fileName: photo.fileName || `scan-${Date.now()}.jpg`,
    }
  );
}
