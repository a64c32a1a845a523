import { addBackHandler } from '../backStack';
import { coverApp } from '../foreground';
import { screenElement } from '../screen';
import { COVER_STYLES } from './coverStyles';
import { addStyles } from './styles';

let uncover: (() => void) | null = null;

/**
 * Shows one of the phone's own screens in place of the app, which is in the background meanwhile.
 * There is one at a time. Answers with what closes it and brings the app back.
 */
export function showCover(surface: HTMLElement, onClose: () => void = () => {}): () => void {
  addStyles('cover', COVER_STYLES);
  const before = uncover;
  const close = coverApp(() => {
    stopListening();
    surface.remove();
    if (uncover === close) uncover = null;
    onClose();
  });
  const stopListening = addBackHandler(() => {
    close();
    return true;
  });
  uncover = close;
  // The new screen already covers the app, so it doesn't come to the front in between.
  before?.();
  screenElement().append(surface);
  surface.focus({ preventScroll: true });
  return close;
}
