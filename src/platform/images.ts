/**
 * Works on the pixels as they are stored: a note in the file that asks viewers to turn the picture
 * is neither followed nor kept. Results are new files without such notes.
 */
import { Images, type Image } from 'react-native-nitro-image';

import type { FitOptions, PixelSize } from './imageTypes';

const CROP_QUALITY = 95;

async function edit<T>(uri: string, work: (image: Image, keep: Keep) => Promise<T>): Promise<T> {
  // Decoded pictures are large; the runtime alone would free them too late.
  const opened: Image[] = [];
  const keep: Keep = async (image) => {
    const result = await image;
    opened.push(result);
    return result;
  };
  try {
    return await work(await keep(Images.loadFromFileAsync(uri)), keep);
  } finally {
    for (const image of opened) image.dispose();
  }
}

type Keep = (image: Promise<Image>) => Promise<Image>;

const toUri = (path: string) => `file://${path}`;

/** Scales down, never up, to fit the box, then turns the picture; gives the new JPEG's address. */
export function resizeToFit(uri: string, options: FitOptions): Promise<string> {
  const { maxWidth, maxHeight, quality, rotation = 0 } = options;
  return edit(uri, async (source, keep) => {
    let image = source;
    const scale = Math.min(maxWidth / image.width, maxHeight / image.height);
    if (scale < 1) {
      const width = Math.round(image.width * scale);
      image = await keep(image.resizeAsync(width, Math.round(image.height * scale)));
    }
    if (rotation % 360 !== 0) image = await keep(image.rotateAsync(rotation, false));
    return toUri(await image.saveToTemporaryFileAsync('jpg', quality));
  });
}

export function cropImage(
  uri: string,
  offset: { x: number; y: number },
  size: PixelSize,
): Promise<string> {
  return edit(uri, async (source, keep) => {
    // The phone refuses a rectangle that rounding has put a pixel past the edge.
    const right = Math.min(offset.x + size.width, source.width);
    const bottom = Math.min(offset.y + size.height, source.height);
    const cropped = await keep(source.cropAsync(offset.x, offset.y, right, bottom));
    return toUri(await cropped.saveToTemporaryFileAsync('jpg', CROP_QUALITY));
  });
}

export function imageSize(uri: string): Promise<PixelSize> {
  return edit(uri, async ({ width, height }) => ({ width, height }));
}
