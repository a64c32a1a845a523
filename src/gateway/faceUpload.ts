import type { MultipartPart } from '../platform/http';
import { LONG_TIMEOUT_MS, serviceUrl, type Answer } from './service';
import { write } from './sharedReads';
import {
  authFetch,
  authorization,
  getHeaders,
  handleErr,
  handleRes,
  type UploadProgress,
} from './transport';
import type { Path } from './url';

/** A picture on the phone. */
export interface ImageFile {
  uri?: string;
  type?: string;
  name?: string;
  size?: number;
}

export interface FaceCropBox {
  left: number;
  top: number;
  width: number;
  height: number;
  photoWidth?: number;
  photoHeight?: number;
}

/** Files to upload, or image data that goes out as JSON. */
export type FaceImages = ImageFile | readonly (ImageFile | null)[] | string;
export type FaceCropOption = FaceCropBox | { faceGuideCropOnly: boolean } | null;

interface FaceForm {
  reason?: string;
  crop?: FaceCropOption;
}

const CROP_FIELDS = [
  ['faceCropLeft', 'left'],
  ['faceCropTop', 'top'],
  ['faceCropWidth', 'width'],
  ['faceCropHeight', 'height'],
] as const;

const rounded = (name: string, value: number): MultipartPart => ({
  name,
  value: String(Math.round(value)),
});

export const imagePart = (
  uri: string,
  { type, name }: ImageFile,
  defaultName: string,
): MultipartPart => ({
  name: 'image',
  value: { uri, type: type || 'image/jpeg', name: name || defaultName },
});

function imageParts(images: FaceImages): MultipartPart[] {
  const part = (image: ImageFile | null, defaultName: string) =>
    image?.uri ? [imagePart(image.uri, image, defaultName)] : [];

  if (typeof images === 'string') return [];
  return 'length' in images
    ? images.flatMap((image, i) => part(image, `face-${i + 1}.jpg`))
    : part(images, 'face.jpg');
}

function cropParts(crop: FaceCropOption | undefined): MultipartPart[] {
  if (!crop) return [];
  if ('faceGuideCropOnly' in crop && crop.faceGuideCropOnly) {
    return [{ name: 'faceGuideCropOnly', value: '1' }];
  }
  if (!('left' in crop) || typeof crop.left !== 'number') return [];
  const { photoWidth, photoHeight } = crop;
  const box = CROP_FIELDS.map(([name, side]) => rounded(name, crop[side]));
  return typeof photoWidth === 'number' && typeof photoHeight === 'number'
    ? [...box, rounded('facePhotoWidth', photoWidth), rounded('facePhotoHeight', photoHeight)]
    : box;
}

/** The multipart body of the two face uploads; null when there is no file to send. */
export function buildFaceFormData(
  images: FaceImages,
  { reason, crop }: FaceForm = {},
): MultipartPart[] | null {
  const files = imageParts(images);
  if (!files.length) return null;
  return [...files, ...(reason ? [{ name: 'reason', value: reason }] : []), ...cropParts(crop)];
}

interface FaceUpload extends FaceForm {
  kind: 'verify' | 'approval';
  path: Path;
  images: FaceImages;
  onProgress?: UploadProgress | null;
}

function traceIdOf(kind: FaceUpload['kind']): string {
  const random = Array.from({ length: 8 }, () => Math.floor(Math.random() * 36).toString(36));
  return `face-${kind}-${Date.now()}-${random.join('')}`;
}

const sizeOf = (images: FaceImages): number =>
  (typeof images === 'string' ? images.length : 'size' in images && images.size) || 0;

/** Uploads pictures of a face; the trace id in the console finds the request in the server's log. */
export async function uploadFace<T>(upload: FaceUpload): Promise<Answer<T>> {
  const { kind, images, reason, crop, onProgress } = upload;
  const traceId = traceIdOf(kind);
  const startedAt = Date.now();
  const log = (step: string, ...details: unknown[]) =>
    console.log(`[face.client] ${kind} ${step} traceId=${traceId}`, ...details);

  log('start', { crop, size: sizeOf(images) });
  try {
    const trace = { 'x-trace-id': traceId };
    const form = buildFaceFormData(images, { reason, crop });
    const answer = await write(() =>
      authFetch(
        serviceUrl('attendance', upload.path),
        {
          method: 'POST',
          // The HTTP client names a form's content type itself, with its boundary.
          headers: form ? { ...authorization(), ...trace } : getHeaders(true, trace),
          body: form ?? JSON.stringify({ image: images, reason }),
        },
        onProgress,
        LONG_TIMEOUT_MS,
      ),
    );
    log('response', answer.status);
    return (handleRes(answer) ?? {}) as Answer<T>;
  } catch (error) {
    log('error', error);
    return handleErr(error);
  } finally {
    log('end', `elapsedMs=${Date.now() - startedAt}`);
  }
}
