/*
 * Builds the page that plays the phone, with a device panel beside it, and ties the Escape key,
 * the back button and the page's visibility to the simulated device. mountPage attaches its
 * elements before it starts the helpers, and returns the innermost one as the app's root. The
 * panel stays empty at first; a timer or a widened window fills it.
 */
import { onUnhandledBack, pressBack } from './backStack';
import { keepCaretInPlace } from './caret';
import { keepDoublePressesTogether } from './doublePress';
import { followPageVisibility } from './foreground';
import { keepSchedule } from './notificationShade';
import { followFontScale } from './scaledTexts';
import { element } from './systemUi/element';
import { showHomeScreen } from './systemUi/homeScreen';
import { addStyles } from './systemUi/styles';
import { velmDevice } from './velmDevice';
import { PAGE_STYLES } from './pageStyles';

const PANEL_DELAY_MS = 400;

/** Builds the phone around the app and answers with the element that the app draws into. */
export function mountPage(): HTMLElement {
  window.velmDevice = velmDevice;
  addStyles('page', PAGE_STYLES);

  const root = element('div', { id: 'root' });
  const screen = element('div', { id: 'phone-screen' }, root);
  const phone = element('div', { id: 'phone' }, screen);
  const panel = element('aside', { id: 'device-panel', 'aria-label': 'Device panel' });
  document.body.append(element('div', { id: 'desk' }, phone, panel));

  document.addEventListener('keydown', (event) => {
    // Escape stands for the back button, unless something in the page has used the key already.
    if (event.key !== 'Escape' || event.defaultPrevented) return;
    // A key pressed inside the panel isn't meant for the phone.
    if (panel.contains(event.target as Node)) return;
    event.preventDefault();
    pressBack();
  });
  onUnhandledBack(showHomeScreen);
  keepDoublePressesTogether(screen);
  keepCaretInPlace();
  followPageVisibility();
  followFontScale();
  keepSchedule();
  showPanelOnWideWindows(panel);
  return root;
}

/** The panel is built after the app's first paint, and only where there is room for it. */
function showPanelOnWideWindows(panel: HTMLElement): void {
  const wide = window.matchMedia('(min-width: 800px)');
  const fill = () => {
    // The timer and later width changes both lead here; a panel that has content is not drawn
    // again.
    if (!wide.matches || panel.childElementCount > 0) return;
    const { drawDevicePanel } =
      require('./systemUi/devicePanel') as typeof import('./systemUi/devicePanel');
    drawDevicePanel(panel);
  };
  wide.addEventListener('change', fill);
  setTimeout(fill, PANEL_DELAY_MS);
}
