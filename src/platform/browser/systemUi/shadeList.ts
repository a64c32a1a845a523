import {
  cancel,
  onShadeChange,
  press,
  shownNotifications,
  type ShownNotification,
} from '../notificationShade';
import { element } from './element';

const CLOCK = new Intl.DateTimeFormat('en', {
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

/** The notification shade as a list that follows what the app shows. */
export function shadeList(): HTMLElement {
  const list = element('ul', { class: 'panel-shade', 'aria-live': 'polite' });
  const draw = () => {
    const items = shownNotifications().map(drawNotification);
    list.replaceChildren(
      ...(items.length > 0 ? items : [element('li', { class: 'panel-empty' }, 'Empty')]),
    );
  };
  onShadeChange(draw);
  draw();
  return list;
}

function drawNotification({ id, title, body, channelName, at, ongoing }: ShownNotification) {
  const source = `${channelName} · ${ongoing ? 'ongoing' : CLOCK.format(at)}`;
  return element(
    'li',
    {},
    element(
      'button',
      { type: 'button', class: 'panel-notification', onclick: () => press(id) },
      element('small', { dir: 'auto' }, source),
      element('strong', { dir: 'auto' }, title),
      element('span', { dir: 'auto' }, body),
    ),
    !ongoing &&
      element(
        'button',
        {
          type: 'button',
          class: 'panel-clear',
          'aria-label': `Clear ${title}`,
          onclick: () => cancel(id),
        },
        '×',
      ),
  );
}
