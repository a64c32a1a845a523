/*
 * Draws modal dialogs over the screen and connects the ways out of them. A button, a click on the
 * cover, the back handler and the returned function all go through `close`, which undoes what
 * opening did: the back listener, the element and the focus. They differ in the callback: a button
 * calls its own `onPress`, dismissal calls `onDismiss`, and the returned function calls neither.
 */
import type { AlertButton, AlertOptions } from '../../alertTypes';
import { addBackHandler } from '../backStack';
import { screenElement } from '../screen';
import { DIALOG_STYLES } from './dialogStyles';
import { element } from './element';
import { addStyles } from './styles';

export interface DialogContent extends AlertOptions {
  title: string;
  message?: string;
  /** Stands between the message and the buttons. */
  body?: Node;
  /** At most three, as on the phone; without any there is an "OK". */
  buttons?: AlertButton[];
}

/**
 * Numbers the dialogs so that the ids for the title and message stay distinct when several are
 * open.
 */
let count = 0;

/** A dialog of the phone's own, above all that the app draws. Answers with what closes it. */
export function showDialog(content: DialogContent): () => void {
  const { title, message, body, cancelable = true, onDismiss } = content;
  const buttons = content.buttons?.length ? content.buttons.slice(0, 3) : [{ text: 'OK' }];
  const id = `phone-dialog-${++count}`;
  // Must be read before the box takes the focus, or there would be nothing to return to.
  const returnTo = document.activeElement as HTMLElement | null;

  const close = () => {
    // Makes closing repeatable: once the cover is out of the document, a second call neither
    // removes the listener again nor moves the focus.
    if (!cover.isConnected) return;
    stopListening();
    cover.remove();
    if (returnTo?.isConnected) returnTo.focus({ preventScroll: true });
  };
  const dismiss = () => {
    // A dialog that can't be cancelled ignores the back button and clicks beside the box, yet the
    // back handler still answers true, so the press counts as handled.
    if (!cancelable) return;
    close();
    onDismiss?.();
  };
  const stopListening = addBackHandler(() => {
    dismiss();
    return true;
  });

  const row = element('div', { class: 'phone-dialog-buttons' });
  for (const button of buttons) {
    const press = () => {
      // Closes first, so that a handler opening another dialog finds the focus already returned
      // and this cover gone.
      close();
      button.onPress?.();
    };
    row.append(
      element(
        'button',
        { type: 'button', class: `phone-dialog-button ${button.style ?? ''}`, onclick: press },
        button.text,
      ),
    );
  }
  const box = element(
    'div',
    {
      class: 'phone-dialog',
      role: 'alertdialog',
      tabindex: '-1',
      // The title decides on which side texts begin and buttons end.
      dir: 'auto',
      'aria-modal': 'true',
      'aria-labelledby': `${id}-title`,
      'aria-describedby': message ? `${id}-message` : undefined,
    },
    element('h2', { id: `${id}-title` }, title),
    message ? element('p', { id: `${id}-message` }, message) : null,
    body,
    row,
  );
  const cover = element(
    'div',
    {
      class: 'phone-dialog-cover',
      // Clicks inside the box bubble up to here too, but their target is not the cover itself, so
      // they don't dismiss.
      onclick: (event: MouseEvent) => event.target === cover && dismiss(),
      onkeydown: (event: KeyboardEvent) => keepFocusInside(event, box),
    },
    box,
  );

  addStyles('dialog', DIALOG_STYLES);
  screenElement().append(cover);
  box.focus({ preventScroll: true });
  return close;
}

function keepFocusInside(event: KeyboardEvent, box: HTMLElement): void {
  if (event.key !== 'Tab') return;
  const stops = [...box.querySelectorAll<HTMLElement>('button, select, input')];
  const at = stops.indexOf(document.activeElement as HTMLElement);
  // Wraps at both ends. With three stops, Tab on the last gives (2 + 1) % 3 = 0 and Shift+Tab on
  // the first gives 3 - 1 = 2. While the box itself has the focus, `at` is -1: Tab goes to 0 and
  // Shift+Tab to 2.
  const next = event.shiftKey ? (at <= 0 ? stops.length : at) - 1 : (at + 1) % stops.length;
  event.preventDefault();
  stops[next]?.focus();
}
