/*
 * Prints, converts and shares files given by plain path. Each path becomes a file URI, its content
 * is read through the shared file helpers, and the print sheet, the PDF drawer or the share offer
 * does the rest.
 */
import { readBlob, readText, writeBlob } from '../../files';
import type { DocumentShareModule } from '../../nativeModuleTypes';
import { drawPdf } from '../pdf/drawPdf';
import { offerFile } from '../sharing';
import { showPrintSheet } from '../systemUi/printSheet';

const uriOf = (path: string) => `file://${path}`;

export const documentShare: DocumentShareModule = {
  async printHtml(path, title, paper) {
    await showPrintSheet(await readText(uriOf(path)), title, paper);
  },
  async htmlToPdf(htmlPath, pdfPath, paper) {
    await writeBlob(uriOf(pdfPath), await drawPdf(await readText(uriOf(htmlPath)), paper));
  },
  async shareFile(path, type, title) {
    const file = new Blob([await readBlob(uriOf(path))], { type });
    // '/cache/a.pdf' gives 'a.pdf'; without a slash the index is -1, so the whole path stays.
    const name = path.slice(path.lastIndexOf('/') + 1);
    if (!(await offerFile(file, name, title))) throw new Error('User did not share');
  },
};
