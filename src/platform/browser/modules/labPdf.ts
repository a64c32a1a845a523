/*
 * Counts the pages of a PDF and renders single pages to picture files in the cache. Both methods
 * go through one shared slot for the file opened last: calls for the same path reuse its parsed
 * document, and another path replaces it.
 */
import type * as Pdf from 'pdfjs-dist';
import { cacheFileUri, deleteFile, readBlob, writeBlob } from '../../files';
import { canvasOf, encodeCanvas } from '../../images';
import type { LabPdfModule } from '../../nativeModuleTypes';

const QUALITY = 85;

let library: Promise<typeof Pdf> | undefined;
let opened: { path: string; file: Promise<Pdf.PDFDocumentProxy>; pages: string[] } | undefined;

/** Beside the app's own scripts, which the bundler must not touch: few people open a PDF. */
function pdfLibrary(): Promise<typeof Pdf> {
  // Keeping the promise instead of its result lets overlapping calls share one load.
  library ??= (new Function('return import("/pdfjs/pdf.min.mjs")')() as Promise<typeof Pdf>).then(
    (loaded) => {
      loaded.GlobalWorkerOptions.workerSrc = '/pdfjs/pdf.worker.min.mjs';
      return loaded;
    },
  );
  return library;
}

async function read(path: string): Promise<Pdf.PDFDocumentProxy> {
  const { getDocument } = await pdfLibrary();
  const file = await readBlob(`file://${path}`);
  return getDocument({ data: await file.arrayBuffer() }).promise;
}

/** One file at a time; the pictures of the former one go. */
function documentAt(path: string) {
  if (opened?.path === path) return opened;
  for (const page of opened?.pages ?? []) void deleteFile(page);
  // The catch is for a former file that failed to open, which would otherwise raise an unhandled
  // rejection here.
  void opened?.file.then((file) => file.loadingTask.destroy()).catch(() => {});
  // Filled before the reading ends, so a second call for this path finds the slot and does not
  // read again.
  opened = { path, file: read(path), pages: [] };
  return opened;
}

export const labPdf: LabPdfModule = {
  available: true,
  async getPageCount(path) {
    return { pageCount: (await documentAt(path).file).numPages };
  },
  async renderPage(path, index, width) {
    const { file, pages } = documentAt(path);
    // The index counts from 0, the library's pages from 1.
    const page = await (await file).getPage(index + 1);
    // A page 600 wide at scale 1 and a wanted width of 1200 give scale 2; the height follows in
    // proportion.
    const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
    const { canvas, context } = canvasOf(Math.round(width), Math.round(viewport.height));
    await page.render({ canvas, canvasContext: context, viewport }).promise;
    const uri = cacheFileUri(`${path.slice(path.lastIndexOf('/') + 1)}-${index}.jpg`);
    await writeBlob(uri, await encodeCanvas(canvas, QUALITY));
    pages.push(uri);
    return { uri, width: canvas.width, height: canvas.height, pageIndex: index };
  },
};
