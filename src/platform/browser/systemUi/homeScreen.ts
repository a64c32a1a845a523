import { showCover } from './cover';
import { element } from './element';

/** Where the phone is when the user has left the app; its icon opens the app again. */
export function showHomeScreen(): void {
  const time = new Intl.DateTimeFormat('en', {
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  });
  const surface = element(
    'div',
    {
      class: 'phone-cover phone-home',
      role: 'region',
      'aria-label': 'Home screen',
      tabindex: '-1',
    },
    element('time', {}, time.format(new Date())),
    element(
      'button',
      { type: 'button', class: 'phone-icon', 'aria-label': 'Open Velm', onclick: () => close() },
      'V',
    ),
    'Velm',
  );
  const close = showCover(surface);
}
