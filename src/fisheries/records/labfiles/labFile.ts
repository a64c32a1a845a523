import type { LabFileEntry, LabFileListing } from '../../../gateway/endpoints/fisheryRecords';
import type { IconName } from '../../../platform/Icon';

/** An entry always knows where it lies, wherever the user has gone since it was listed. */
export type LabFile = LabFileEntry & { path: string };

export type LabFileKind = 'image' | 'video' | 'pdf' | 'word' | 'excel' | 'slides' | 'other';

const withoutEndSlashes = (text = '') => text.replace(/^\/+|\/+$/g, '');

export const joinLabPath = (folder?: string, name?: string): string =>
  [folder, name].map(withoutEndSlashes).filter(Boolean).join('/');

/** The folder that holds it; the root is the empty text. */
export const parentOf = (path: string): string => path.slice(0, Math.max(0, path.lastIndexOf('/')));

export const listedIn = (folder: string, items: LabFileListing['items'] = []): LabFile[] =>
  items.map((item) => {
    const name = item.name || 'file';
    return { ...item, name, path: item.path ?? joinLabPath(folder, name) };
  });

/** The first that fits counts, by type or by name. */
const KINDS: readonly (readonly [LabFileKind, type: RegExp, name: RegExp])[] = [
  ['image', /^image\//, /\.(png|jpe?g|gif|webp|heic|bmp)$/],
  ['video', /^video\//, /\.(mp4|mov|avi|mkv|webm)$/],
  ['pdf', /pdf/, /\.pdf$/],
  ['word', /word|officedocument\.wordprocessing/, /\.(docx?|rtf)$/],
  ['excel', /excel|spreadsheet/, /\.(xlsx?|csv)$/],
  ['slides', /powerpoint|presentation/, /\.pptx?$/],
];

export function kindOf(name: string, mime = ''): LabFileKind {
  const found = KINDS.find(
    ([, type, ending]) => type.test(mime.toLowerCase()) || ending.test(name.toLowerCase()),
  );
  return found?.[0] ?? 'other';
}

const UNKNOWN_TYPE = 'application/octet-stream';
/** Whoever uploads a file names its type; by these the phone would offer to install it as an app. */
const INSTALLED_TYPE = /package-archive|(application|\*)\/\*/i;

const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  mp4: 'video/mp4',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  doc: 'application/msword',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  xls: 'application/vnd.ms-excel',
};

export function guessMime(name: string, mime = ''): string {
  if (mime && mime !== UNKNOWN_TYPE && !INSTALLED_TYPE.test(mime)) return mime;
  const ending = /\.([^.]*)$/.exec(name.toLowerCase())?.[1] ?? '';
  return (Object.hasOwn(TYPES, ending) && TYPES[ending]) || UNKNOWN_TYPE;
}

const ICONS: Record<LabFileKind, IconName> = {
  image: 'image-outline',
  video: 'videocam-outline',
  pdf: 'document-text-outline',
  excel: 'grid-outline',
  word: 'document-outline',
  slides: 'easel-outline',
  other: 'document-outline',
};

export const iconOf = ({ name, type }: Pick<LabFileEntry, 'name'> & { type?: string }): IconName =>
  type === 'folder' ? 'folder-outline' : ICONS[kindOf(name)];

/** "1.5 MB"; empty for nothing. */
export function sizeText(size = 0): string {
  if (!size) return '';
  if (size < 1024) return `${size} B`;
  if (size < 1024 ** 2) return `${(size / 1024).toFixed(1)} KB`;
  return `${(size / 1024 ** 2).toFixed(1)} MB`;
}
