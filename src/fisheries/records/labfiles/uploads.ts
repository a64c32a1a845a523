import { i18n } from '../../../core/i18n';
import type { LabFileUpload } from '../../../gateway/endpoints/fisheryRecords';
import { MOST_BYTES } from '../../../platform/fileChooserTypes';
import { fileSize, readBase64 } from '../../../platform/files';
import type { PickedItem } from '../../../platform/photoTypes';

/** What is sent of it, for a folder of the laboratory. */
type Upload = Omit<LabFileUpload, 'path'>;

/** Bytes. */
export function sizeOf({ contentBase64 }: Pick<LabFileUpload, 'contentBase64'>): number {
  const length = contentBase64.length - contentBase64.indexOf(',') - 1;
  const padding = /=*$/.exec(contentBase64.slice(-2))?.[0].length ?? 0;
  return (length * 3) / 4 - padding;
}

const tooLarge = () =>
  new Error(i18n.t('fisheries.labFiles.tooLarge', { size: MOST_BYTES / 1024 ** 2 }));

/** A photo or a video of the phone's library, which brings only a photo's content along. */
export async function mediaUpload({ uri, type, fileName, base64 }: PickedItem): Promise<Upload> {
  const contentType = type || 'image/jpeg';
  const ending = contentType.includes('video') ? '.mp4' : '.jpg';
  // Some libraries don't tell the size of what they give.
  if (!base64 && (await fileSize(uri).catch(() => 0)) > MOST_BYTES) throw tooLarge();
  const content = base64 || (await readBase64(uri));
  return {
    name: fileName || `upload-${Date.now()}${ending}`,
    contentType,
    contentBase64: `data:${contentType};base64,${content}`,
  };
}

interface ChosenFile {
  name?: string;
  type?: string;
  dataUrl?: string;
}

/** What the file chooser told: no files when it was left. Fails when one couldn't be read. */
export function chosenUploads(message: string): Upload[] {
  const answer = JSON.parse(message) as ChosenFile & {
    cancelled?: boolean;
    error?: string;
    files?: ChosenFile[];
  };
  if (answer.cancelled) return [];
  if (answer.error === 'too_large') throw tooLarge();
  const files = Array.isArray(answer.files) ? answer.files : [answer];
  const uploads = files.flatMap(({ name, type, dataUrl }) =>
    dataUrl
      ? {
          name: name || `file-${Date.now()}`,
          contentType: type || 'application/octet-stream',
          contentBase64: dataUrl,
        }
      : [],
  );
  // Without words of its own, so that people read the app's.
  if (answer.error || !uploads.length) throw new Error();
  return uploads;
}
