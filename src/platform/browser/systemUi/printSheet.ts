import type { PaperSize } from '../../nativeModuleTypes';
import { PAPER, pixelsOf } from '../pdf/paper';
import { choose } from '../permissionRequests';
import { element } from './element';

const PREVIEW_SCALE = 0.28;

/** The system's print service; settles when the job is handed over or the sheet is left. */
export async function showPrintSheet(html: string, title: string, paper: PaperSize): Promise<void> {
  const width = pixelsOf(PAPER[paper].width);
  const height = pixelsOf(PAPER[paper].height);
  const page = element('iframe', {
    sandbox: '',
    title: 'Page',
    tabindex: '-1',
    srcdoc: html,
    style: `width: ${width}px; height: ${height}px; border: 0; transform: scale(${PREVIEW_SCALE});
      transform-origin: 0 0`,
  });
  const preview = element(
    'div',
    {
      dir: 'ltr',
      style: `width: ${width * PREVIEW_SCALE}px; height: ${height * PREVIEW_SCALE}px;
        margin: 16px auto 0; overflow: hidden; background: #fff`,
    },
    page,
  );
  const accepted = await choose({
    title,
    message: `Paper: ${paper.toUpperCase()}`,
    body: preview,
    refuse: 'Cancel',
    accept: 'Print',
  });
  if (accepted) printPage(html, paper);
}

/** Prints a frame of its own. Without scripts the page may stand on the app's origin, as it must. */
function printPage(html: string, paper: PaperSize): void {
  const frame = element('iframe', {
    sandbox: 'allow-same-origin allow-modals',
    'aria-hidden': 'true',
    style: 'position: fixed; width: 0; height: 0; border: 0',
    srcdoc: `${html}<style>@page { size: ${paper.toUpperCase()} }</style>`,
    onload() {
      frame.contentWindow?.addEventListener('afterprint', () => frame.remove());
      frame.contentWindow?.print();
    },
  });
  document.body.append(frame);
}
