import { plainPath } from './filePath';
import { nativeModule } from './nativeModules';
import type { PaperSize } from './nativeModuleTypes';

export type { PaperSize };

const LEFT = 'User did not share';

interface DocumentShare {
  /** Hands an HTML file to the system's print service. */
  printHtml?: (uri: string, title: string, paper: PaperSize) => Promise<unknown>;
  htmlToPdf?: (htmlUri: string, pdfUri: string, paper: PaperSize) => Promise<unknown>;
  /** Offers a file to other apps; false when the user leaves the sheet without sharing. */
  shareFile?: (uri: string, type: string, title: string) => Promise<boolean>;
}

/** What this app shell can do with documents; each call may be missing. */
export function documentShare(): DocumentShare {
  const native = nativeModule('DocumentShareModule');
  return {
    printHtml:
      native?.printHtml && ((uri, title, paper) => native.printHtml!(plainPath(uri), title, paper)),
    htmlToPdf:
      native?.htmlToPdf &&
      ((html, pdf, paper) => native.htmlToPdf!(plainPath(html), plainPath(pdf), paper)),
    shareFile:
      native?.shareFile &&
      (async (uri, type, title) => {
        try {
          await native.shareFile!(plainPath(uri), type, title);
          return true;
        } catch (error) {
          if ((error as Error | null)?.message === LEFT) return false;
          throw error;
        }
      }),
  };
}
