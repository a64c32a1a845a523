import { canvasOf, encodeCanvas } from '../../images';
import { dataAddress } from '../../files';
import type { PaperSize } from '../../nativeModuleTypes';
import { drawMarkup } from '../drawMarkup';
import { element } from '../systemUi/element';
import { PAPER, pixelsOf } from './paper';
import { writePdf, type Picture } from './writePdf';

const SHARPNESS = 2;
const QUALITY = 90;

/** Lays the page out for the paper and draws it, since a browser writes no PDF by itself. */
export async function drawPdf(html: string, paper: PaperSize): Promise<Blob> {
  const width = pixelsOf(PAPER[paper].width);
  const height = pixelsOf(PAPER[paper].height);
  const { markup, scale, sheets } = await layOut(html, width, height);
  const drawing = await drawMarkup(markup, width / scale, (sheets * height) / scale);

  const pictures: Picture[] = [];
  for (let sheet = 0; sheet < sheets; sheet++) {
    const { canvas, context } = canvasOf(width * SHARPNESS, height * SHARPNESS);
    context.fillStyle = '#fff';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.scale(SHARPNESS, SHARPNESS);
    context.drawImage(drawing, 0, -sheet * height, width, sheets * height);
    const jpeg = new Uint8Array(await (await encodeCanvas(canvas, QUALITY)).arrayBuffer());
    pictures.push({ jpeg, width: canvas.width, height: canvas.height });
  }
  return writePdf(pictures, PAPER[paper]);
}

/** The page as markup that needs nothing from outside, shrunk where it is wider than the paper. */
async function layOut(html: string, width: number, height: number) {
  // Without scripts, so it may be read.
  const frame = element('iframe', {
    sandbox: 'allow-same-origin',
    'aria-hidden': 'true',
    style: `position: fixed; left: -9999px; width: ${width}px; height: ${height}px`,
  });
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
  frame.srcdoc = html;
  document.body.append(frame);
  try {
    await loaded;
    const page = frame.contentDocument;
    if (!page) throw new Error('The page could not be laid out');
    await Promise.all([...page.images].map(embed));
    const scale = Math.min(1, width / page.documentElement.scrollWidth);
    frame.style.width = `${width / scale}px`;
    return {
      markup: new XMLSerializer().serializeToString(page.documentElement),
      scale,
      sheets: Math.ceil((page.documentElement.scrollHeight * scale - 1) / height),
    };
  } finally {
    frame.remove();
  }
}

async function embed(image: HTMLImageElement): Promise<void> {
  if (!image.src || image.src.startsWith('data:')) return;
  try {
    image.src = await dataAddress(await (await fetch(image.src)).blob());
  } catch {
    // A picture that can't be had is missing on paper too.
  }
}
