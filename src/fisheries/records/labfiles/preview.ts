import { api } from '../../../gateway/api';
import { fileSize, readBase64 } from '../../../platform/files';
import { guessMime, kindOf, type LabFile, type LabFileKind } from './labFile';

/** A file in the preview window; while it is still being fetched, only its name and kind. */
export interface LabFilePreview {
  name: string;
  kind: LabFileKind;
  path?: string;
  mime?: string;
  /** The copy in the phone's cache. */
  filePath?: string;
  /** Shows a picture. */
  uri?: string;
  /** The content, for the document viewer. */
  fileBase64?: string;
}

/** What the phone holds in memory at once. */
const READ_WHOLE_UP_TO = 25 * 1024 ** 2;

export type ViewerKind = 'pdf' | 'word' | 'excel';

/** What the hosted viewer can show. */
export const previewKindForInject = (kind: LabFileKind): ViewerKind | undefined =>
  kind === 'pdf' || kind === 'word' || kind === 'excel' ? kind : undefined;

/** Fetches the file into the cache. */
export async function fetchCopy({ path, name }: LabFile) {
  const { path: filePath, contentType } = await api.downloadFisheriesLabFile(path, name);
  const mime = guessMime(name, contentType);
  return { name, path, kind: kindOf(name, mime), mime, filePath };
}

/** The same with as much of its content as the preview needs. */
export async function fetchLocal(file: LabFile): Promise<LabFilePreview> {
  const preview = await fetchCopy(file);
  const { name, kind, mime, filePath } = preview;
  const isViewed = previewKindForInject(kind) && (kind !== 'word' || /\.docx$/i.test(name));
  if (!isViewed && kind !== 'image') return preview;
  const fileBase64 = await readWhole(filePath);
  if (isViewed) return { ...preview, fileBase64 };
  return { ...preview, uri: fileBase64 ? `data:${mime};base64,${fileBase64}` : filePath };
}

async function readWhole(uri: string): Promise<string | undefined> {
  try {
    const size = await fileSize(uri);
    return size > 0 && size <= READ_WHOLE_UP_TO ? await readBase64(uri) : undefined;
  } catch {
    // The file may still open in another app.
    return undefined;
  }
}
