import { i18n } from '../../../core/i18n';
import type { LabFileUpload } from '../../../gateway/endpoints/fisheryRecords';
import { MOST_BYTES } from '../../../platform/fileChooserTypes';
import { deleteFile, fileSize, readBase64 } from '../../../platform/files';
import type { PickedItem } from '../../../platform/photoTypes';

/** What is sent of it, for a folder of the laboratory. */
type Upload = Omit<LabFileUpload, 'path'>;

/** Bytes. */
export function sizeOf({ contentBase64 }: Pick<LabFileUpload, 'contentBase64'>): number {
  const length = contentBase64.length - contentBase64.indexOf(',') - 1;
  const padding = /=*$/.exec(contentBase64.slice(-2))?.[0].length ?? 0;
  return (length * 3) / 4 - padding;
}

export const tooLarge = () =>
  new Error(i18n.t('fisheries.labFiles.tooLarge', { size: MOST_BYTES / 1024 ** 2 }));

/** A photo or a video of the phone's library. */
export async function mediaUpload({ uri, type, fileName }: PickedItem): Promise<Upload> {
  const contentType = type || 'image/jpeg';
  const ending = contentType.includes('video') ? '.mp4' : '.jpg';
  // Some libraries don't tell the size of what they give.
  if ((await fileSize(uri).catch(() => 0)) > MOST_BYTES) throw tooLarge();
  return {
    name: fileName || `upload-${Date.now()}${ending}`,
    contentType,
    contentBase64: `data:${contentType};base64,${await readBase64(uri)}`,
  };
}

/** A file that was copied only to be sent. */
export async function chosenUpload(file: PickedItem): Promise<Upload> {
  const upload = await mediaUpload(file);
  await deleteFile(file.uri);
  return upload;
}
