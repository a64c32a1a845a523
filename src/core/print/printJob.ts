/*
 * Turns a laid-out page into a print or a shared PDF. Both ways write the HTML to a cache file
 * first and pass its URI to the functions that documentShare() offers. Where a needed function is
 * absent, a toast says so and the promise still resolves.
 */
import { documentShare, type PaperSize } from '../../platform/documentShare';
import { cacheFileUri, writeText } from '../../platform/files';
import { i18n } from '../i18n';
import { toastError } from '../toast';

export interface PrintJob {
  html: string;
  /** What the cache files are called, without their endings. */
  name: string;
  title: string;
  paper: PaperSize;
}

async function writePage({ name, html }: PrintJob): Promise<string> {
  const uri = cacheFileUri(`${name}.html`);
  await writeText(uri, html);
  return uri;
}

export async function printPage(job: PrintJob): Promise<void> {
  const page = await writePage(job);
  const { printHtml } = documentShare();
  if (printHtml) await printHtml(page, job.title, job.paper);
  else toastError(i18n.t('common.printModuleMissing'));
}

export async function sharePdf(job: PrintJob): Promise<void> {
  const { htmlToPdf, shareFile } = documentShare();
  // Checked before anything is written, since a PDF that can't be shared would be made for
  // nothing.
  if (!htmlToPdf || !shareFile) {
    toastError(i18n.t('common.pdfShareMissing'));
    return;
  }
  const pdf = cacheFileUri(`${job.name}.pdf`);
  // The order matters: the conversion reads the HTML file, and sharing needs the finished PDF.
  await htmlToPdf(await writePage(job), pdf, job.paper);
  await shareFile(pdf, 'application/pdf', job.title);
}
