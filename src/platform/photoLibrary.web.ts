/*
 * Picks images or videos with the browser's file input and turns each file into an item with a
 * stored uri. The files are handled side by side: videos are stored unchanged, while images are
 * redrawn within the size limits and saved from a canvas.
 */
import { element } from './browser/systemUi/element';
import { recorded } from './browser/modules/nativeLog';
import { cacheFileUri, readBase64, writeBlob } from './files';
import { canvasOf, saveCanvas } from './images';
import type { PickedItem, PickOptions } from './photoTypes';

const library = recorded('ImagePicker', {
  async launchImageLibrary(options: PickOptions): Promise<PickedItem[]> {
    const files = await chooseFiles(options);
    // The input knows only one or many, so the limit is applied here: of five files with a limit
    // of 3, the first three stay. One file that fails rejects the whole pick.
    return Promise.all(files.slice(0, options.limit).map((file) => take(file, options)));
  },
});

export function pickImages(options: PickOptions): Promise<PickedItem[]> {
  return library.launchImageLibrary(options);
}

function chooseFiles({ media, limit }: PickOptions): Promise<File[]> {
  return new Promise((resolve) => {
    // Choosing and cancelling end alike; after a cancel the file list is empty, so the caller gets
    // no items instead of an error.
    const settle = () => {
      chooser.remove();
      resolve([...(chooser.files ?? [])]);
    };
    const chooser = element('input', {
      type: 'file',
      accept: media === 'photo' ? 'image/*' : 'image/*,video/*',
      multiple: limit > 1,
      hidden: true,
      onchange: settle,
      oncancel: settle,
    });
    // Browsers may forget a chooser that is not part of the page.
    document.body.append(chooser);
    chooser.click();
  });
}

async function take(file: File, options: PickOptions): Promise<PickedItem> {
  if (!file.type.startsWith('image/')) {
    const uri = cacheFileUri(`picked-${Date.now()}-${file.name}`);
    await writeBlob(uri, file);
    return { uri, type: file.type, fileName: file.name };
  }
  const { quality, maxWidth = Infinity, maxHeight = Infinity, base64 } = options;
  const image = await createImageBitmap(file);
  // The 1 keeps small images from growing. For 4000 by 3000 with maxWidth 1000 and no maxHeight
  // this is min(1, 0.25, Infinity), which gives 1000 by 750.
  const scale = Math.min(1, maxWidth / image.width, maxHeight / image.height);
  const { canvas, context } = canvasOf(
    Math.round(image.width * scale),
    Math.round(image.height * scale),
  );
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  image.close();
  // The option is a share of 1, so 0.8 is passed on as 80.
  const uri = await saveCanvas(canvas, quality * 100);
  return {
    uri,
    type: 'image/jpeg',
    fileName: uri.slice(uri.lastIndexOf('/') + 1),
    base64: base64 ? await readBase64(uri) : undefined,
  };
}
