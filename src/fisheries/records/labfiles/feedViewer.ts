import { pause } from '../../../gateway/waiting';
import type { WebViewHandle } from '../../../platform/webView';
import type { ViewerKind } from './preview';

/** No single call may hold up the page for long. */
const PIECE_LENGTH = 180_000;
const BETWEEN_PIECES_MS = 16;

/** Hands a document to the viewer page piece by piece, for as long as `isWanted`. */
export async function injectPreviewPayload(
  page: WebViewHandle,
  kind: ViewerKind,
  base64: string,
  isWanted: () => boolean,
): Promise<void> {
  const steps = [() => 'window.__b64Chunks=[]'];
  for (let at = 0; at < base64.length; at += PIECE_LENGTH) {
    steps.push(() => `window.__pushChunk(${JSON.stringify(base64.slice(at, at + PIECE_LENGTH))})`);
  }
  steps.push(() => `window.__flushPreview(${JSON.stringify(kind)})`);
  for (const step of steps) {
    if (!isWanted()) return;
    page.run(step());
    await pause(BETWEEN_PIECES_MS);
  }
}
