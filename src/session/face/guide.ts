import { clamp } from '../../core/clamp';

/** Where the face guide lies on the camera preview, and which part of a photo that is. */
export const FACE_GUIDE_LAYOUT = { WIDTH_FRAC: 0.85, ASPECT_WH: 0.68, PAD_TOP_FRAC: 0.08 } as const;

export const FACE_GUIDE_STYLE = {
  padTopPercent: `${FACE_GUIDE_LAYOUT.PAD_TOP_FRAC * 100}%`,
  widthPercent: `${FACE_GUIDE_LAYOUT.WIDTH_FRAC * 100}%`,
  aspectRatio: FACE_GUIDE_LAYOUT.ASPECT_WH,
} as const;

export interface PreviewSize {
  width: number;
  height: number;
}

export interface FaceGuideRect {
  fx: number;
  fy: number;
  fw: number;
  fh: number;
  previewW: number;
  previewH: number;
}

/** In whole pixels of the photo. */
export interface FaceCrop {
  left: number;
  top: number;
  width: number;
  height: number;
  photoWidth: number;
  photoHeight: number;
}

export interface GuideMapping extends FaceGuideRect {
  photoW: number;
  photoH: number;
  mirrorPreview?: boolean;
}

const SMALLEST_SIDE = 16;

export function getFaceGuidePreviewRect(previewW: number, previewH: number): FaceGuideRect | null {
  const width = Number(previewW);
  const height = Number(previewH);
  if (!(width > 0 && height > 0)) return null;
  const fw = FACE_GUIDE_LAYOUT.WIDTH_FRAC * width;
  return {
    fx: (width - fw) / 2,
    fy: FACE_GUIDE_LAYOUT.PAD_TOP_FRAC * height,
    fw,
    fh: fw / FACE_GUIDE_LAYOUT.ASPECT_WH,
    previewW: width,
    previewH: height,
  };
}

/** How wide the preview may be for the guide to end above what covers the screen's lower end. */
export function widestPreview(screen: PreviewSize, covered: number): number {
  const { WIDTH_FRAC, ASPECT_WH, PAD_TOP_FRAC } = FACE_GUIDE_LAYOUT;
  const guideHeight = screen.height * (1 - PAD_TOP_FRAC) - covered;
  const width = Math.floor((guideHeight * ASPECT_WH) / WIDTH_FRAC);
  return clamp(width, screen.width / 2, screen.width);
}

/** The preview shows the photo scaled to cover it and centred, with the overflow cut off. */
export function mapPreviewGuideToPhotoCrop(mapping: GuideMapping): FaceCrop | null {
  const { previewW, previewH, photoW, photoH, fx, fy, fw, fh, mirrorPreview } = mapping;
  const sizes = [previewW, previewH, photoW, photoH, fx, fy, fw, fh].map(Number);
  if (!sizes.every((size) => Number.isFinite(size) && size > 0)) return null;

  const x = mirrorPreview ? previewW - fx - fw : fx;
  const aspect = previewW / previewH;
  const photoIsWider = aspect < photoW / photoH;
  const visibleW = photoIsWider ? photoH * aspect : photoW;
  const visibleH = photoIsWider ? photoH : photoW / aspect;

  const left = clamp((photoW - visibleW) / 2 + (x / previewW) * visibleW, 0, photoW - 1);
  const top = clamp((photoH - visibleH) / 2 + (fy / previewH) * visibleH, 0, photoH - 1);
  const width = Math.max(SMALLEST_SIDE, Math.min((fw / previewW) * visibleW, photoW - left));
  const height = Math.max(SMALLEST_SIDE, Math.min((fh / previewH) * visibleH, photoH - top));

  return {
    left: Math.round(left),
    top: Math.round(top),
    width: Math.round(width),
    height: Math.round(height),
    photoWidth: Math.round(photoW),
    photoHeight: Math.round(photoH),
  };
}

export function buildFaceCropPayload(
  preview: Partial<PreviewSize> | null | undefined,
  photoW: number,
  photoH: number,
  mirror: boolean,
): FaceCrop | null {
  const guide = getFaceGuidePreviewRect(preview?.width ?? 0, preview?.height ?? 0);
  return guide && mapPreviewGuideToPhotoCrop({ ...guide, photoW, photoH, mirrorPreview: mirror });
}

export function shouldMirrorPreviewCrop(photo: {
  isFrontCamera: boolean;
  photoIsMirrored?: boolean;
}): boolean {
  return photo.isFrontCamera && photo.photoIsMirrored !== true;
}
