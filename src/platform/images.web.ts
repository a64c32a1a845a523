/*
 * Decodes a stored picture into a bitmap, draws it on a new canvas and saves that as a new JPEG in
 * the cache, so the source file stays as it was. Resizing and cropping share this path and differ
 * only in how they draw; measuring stops after decoding. Each bitmap is closed as soon as it has
 * served.
 */
import { cacheFileUri, readBlob, writeBlob } from './files';
import type { FitOptions, PixelSize } from './imageTypes';

const CROP_QUALITY = 95;

let lastName = 0;

/**
 * Ignoring the orientation note keeps widths, heights and crop offsets in stored pixels.
 */
const decode = async (uri: string) =>
  createImageBitmap(await readBlob(uri), { imageOrientation: 'none' });

export function canvasOf(width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot draw pictures');
  return { canvas, context };
}

/** Browser only: what a canvas shows, as a JPEG. */
export async function encodeCanvas(canvas: HTMLCanvasElement, quality: number): Promise<Blob> {
  // `toBlob` takes a quality from 0 to 1, so 95 becomes 0.95, and reports failure as null, not by
  // throwing.
  const blob = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', quality / 100),
  );
  if (!blob) throw new Error('The picture could not be encoded');
  return blob;
}

/** Browser only: writes what a canvas shows into a new cache file. */
export async function saveCanvas(canvas: HTMLCanvasElement, quality: number): Promise<string> {
  const blob = await encodeCanvas(canvas, quality);
  // Keeps names distinct within one millisecond: two saves at 1000 get 1000 and then max(1001,
  // 1000) = 1001.
  lastName = Math.max(lastName + 1, Date.now());
  const uri = cacheFileUri(`image-${lastName}.jpg`);
  await writeBlob(uri, blob);
  return uri;
}

export async function resizeToFit(uri: string, options: FitOptions): Promise<string> {
  const { maxWidth, maxHeight, quality, rotation = 0 } = options;
  const image = await decode(uri);
  // The 1 forbids enlarging: 4000 × 3000 in a 1000 × 1000 box gives 0.25, so 1000 × 750.
  const scale = Math.min(1, maxWidth / image.width, maxHeight / image.height);
  const width = Math.round(image.width * scale);
  const height = Math.round(image.height * scale);
  // A quarter turn swaps the sides: 1000 × 750 turned by 90 needs a canvas of 750 × 1000.
  const turned = rotation % 180 !== 0;
  const { canvas, context } = canvasOf(turned ? height : width, turned ? width : height);
  // With the origin in the middle, the picture turns about its own centre and stays on the canvas.
  context.translate(canvas.width / 2, canvas.height / 2);
  context.rotate((rotation * Math.PI) / 180);
  context.drawImage(image, -width / 2, -height / 2, width, height);
  image.close();
  return saveCanvas(canvas, quality);
}

export async function cropImage(
  uri: string,
  offset: { x: number; y: number },
  size: PixelSize,
): Promise<string> {
  const image = await decode(uri);
  const { canvas, context } = canvasOf(size.width, size.height);
  // Shifting by the negative offset puts the wanted corner at 0,0; the canvas edges cut off the
  // rest.
  context.drawImage(image, -offset.x, -offset.y);
  image.close();
  return saveCanvas(canvas, CROP_QUALITY);
}

export async function imageSize(uri: string): Promise<PixelSize> {
  const image = await decode(uri);
  // Read before closing, since a closed bitmap reports 0 for both.
  const { width, height } = image;
  image.close();
  return { width, height };
}
