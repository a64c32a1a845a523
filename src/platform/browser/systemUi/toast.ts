import { screenElement } from '../screen';
import { element } from './element';
import { addStyles } from './styles';

const SHOWN_MS = 2000;
const STYLES = `
.phone-toast {
  position: absolute; inset-inline: 24px; bottom: 64px; z-index: 5500; width: fit-content;
  box-sizing: border-box; max-width: calc(100% - 48px); margin: 0 auto; padding: 10px 20px;
  border-radius: 24px; color: #e3e6ea; background: #3a3f45; box-shadow: 0 6px 20px rgba(0, 0, 0, .4);
  font: 14px/1.5 Vazirmatn, system-ui, sans-serif; text-align: center; pointer-events: none;
}
`;

let shown: HTMLElement | undefined;

/** A newer one takes the place of the one before. */
export function showSystemToast(text: string): void {
  addStyles('toast', STYLES);
  shown?.remove();
  const toast = element('div', { class: 'phone-toast', role: 'status', dir: 'auto' }, text);
  shown = toast;
  screenElement().append(toast);
  setTimeout(() => toast.remove(), SHOWN_MS);
}
