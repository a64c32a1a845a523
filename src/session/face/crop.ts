/*
 * Turns a photo under a capture variant, cuts the guide region out of it and wraps the cut for
 * upload. A variant goes through applyFaceCaptureVariant to rotateAndCropVariant, which writes a
 * turned and shrunken copy, and on to cropGuideOnImage, which measures that copy and cuts it. The
 * copy is discarded once the cut is made or comes out as null, while the cut itself is left to the
 * caller. Null stands for no usable cut; a failing platform call rejects, except in the preview
 * loop, which logs it and goes on.
 */
import { deleteFile } from '../../platform/files';
import { cropImage, imageSize, resizeToFit } from '../../platform/images';
import { buildFaceCropPayload, type FaceCrop, type PreviewSize } from './guide';
import { FACE_CAPTURE_VARIANTS, type FaceCaptureVariant } from './variants';

/**
 * Width and height are measured on the cut file, while faceCrop holds the box in pixels of the
 * picture it was cut from.
 */
interface GuideCut {
  uri: string;
  width: number;
  height: number;
  faceCrop: FaceCrop;
}

/** The guide region of a photo, cut out under one variant. */
export interface FaceVariantCrop extends GuideCut, FaceCaptureVariant {}

export interface FaceUploadPayload {
  upload: { uri: string; type: 'image/jpeg'; name: string; size: number };
  previewUri: string;
  faceUploadExtra: { faceGuideCropOnly: true };
}

const LONGEST_SIDE = 960;
const JPEG_QUALITY = 88;
/**
 * Applies to the shorter side in pixels: a box of 31 by 200 is refused, one of 32 by 200 is cut.
 */
const SMALLEST_CROP_SIDE = 32;

const isAddress = (value: string) => value.startsWith('file://') || value.startsWith('content://');

export function uriForImageSize(path: string | null | undefined): string {
  if (!path) return '';
  return isAddress(path) ? path : `file://${path}`;
}

/**
 * Touches absolute paths only, so 'a.jpg' stays as it is, and an empty value stays empty for the
 * caller to test.
 */
export function normalizeCropUri(value: string | null | undefined): string {
  if (!value) return '';
  return value.startsWith('/') ? `file://${value}` : value;
}

export const getImageDimensions = (uri: string) => imageSize(uri);

export async function cropGuideOnImage(
  uri: string,
  preview: PreviewSize,
  mirror: boolean,
): Promise<GuideCut | null> {
  if (!preview?.width || !preview.height) return null;
  const image = await getImageDimensions(uri);
  if (!image.width || !image.height) return null;
  // The box is worked out from the measured size of this very file, so the uri must already be the
  // turned picture and not the photo it came from.
  const faceCrop = buildFaceCropPayload(preview, image.width, image.height, mirror);
  if (!faceCrop || Math.min(faceCrop.width, faceCrop.height) < SMALLEST_CROP_SIDE) return null;

  const { left, top, width, height } = faceCrop;
  const cropped = normalizeCropUri(await cropImage(uri, { x: left, y: top }, { width, height }));
  if (!cropped) return null;
  return { uri: cropped, ...(await getImageDimensions(cropped)), faceCrop };
}

export async function rotateAndCropVariant(
  uri: string,
  preview: PreviewSize,
  { rotation, mirror }: { rotation: number; mirror: boolean },
): Promise<(GuideCut & { normalizedUri: string }) | null> {
  const resized = await resizeToFit(uri, {
    maxWidth: LONGEST_SIDE,
    maxHeight: LONGEST_SIDE,
    quality: JPEG_QUALITY,
    rotation,
  });
  // If resizing names no file, the photo itself is cut. The comparison with uri further down then
  // keeps the caller's photo from being deleted as if it were a copy.
  const normalizedUri = uriForImageSize(resized) || uri;
  const cut = await cropGuideOnImage(normalizedUri, preview, mirror);
  // On success the copy still exists, and its address goes along so that the caller can discard
  // it.
  if (cut) return { ...cut, normalizedUri };
  if (normalizedUri !== uri) discardImages([normalizedUri]);
  return null;
}

export async function applyFaceCaptureVariant(
  photoPath: string,
  preview: PreviewSize,
  variant: FaceCaptureVariant | null | undefined,
): Promise<FaceVariantCrop | null> {
  if (!variant) return null;
  const photo = uriForImageSize(photoPath);
  const rotation = Number(variant.rotation) || 0;
  const mirror = Boolean(variant.mirrorPreview);
  const result = await rotateAndCropVariant(photo, preview, { rotation, mirror });
  if (!result?.uri) return null;
  // Takes the copy's address out of the result, since the file behind it is deleted next.
  const { normalizedUri, ...cut } = result;
  if (normalizedUri !== photo) discardImages([normalizedUri]);
  return { id: variant.id, label: variant.label || '', rotation, mirrorPreview: mirror, ...cut };
}

/** One after another: each holds a decoded photo in memory. */
export async function buildEightFaceGuidePreviews(
  photoPath: string,
  preview: PreviewSize,
): Promise<FaceVariantCrop[]> {
  const previews: FaceVariantCrop[] = [];
  if (!photoPath) return previews;
  // A variant that fails or gives no cut is skipped, so the list may be shorter than the variants
  // but keeps their order.
  for (const variant of FACE_CAPTURE_VARIANTS) {
    try {
      const crop = await applyFaceCaptureVariant(photoPath, preview, variant);
      if (crop) previews.push(crop);
    } catch (error) {
      console.warn('[face.variant]', variant.id, error);
    }
  }
  return previews;
}

export function variantToUploadPayload(
  crop: Pick<FaceVariantCrop, 'uri'> | null | undefined,
  kind: 'verify' | 'approval' | 'approval_multi' = 'verify',
): FaceUploadPayload | null {
  if (!crop?.uri) return null;
  // Both approval kinds share one file name.
  const name = kind === 'verify' ? 'face-verify.jpg' : 'face-approval.jpg';
  return {
    upload: { uri: crop.uri, type: 'image/jpeg', name, size: 0 },
    previewUri: crop.uri,
    faceUploadExtra: { faceGuideCropOnly: true },
  };
}

/** Pictures of faces don't stay on the phone longer than they are needed. */
export function discardImages(uris: readonly string[]): void {
  // Deletion isn't awaited and its failure is swallowed, so tidying up can't break the run that
  // asked for it.
  for (const uri of uris) deleteFile(uri).catch(() => undefined);
}
