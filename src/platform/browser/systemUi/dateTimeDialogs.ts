/*
 * Asks for a time or a day through form fields inside one of the phone's dialogs. Both exported
 * functions build their fields and pass them to `ask` with a closure that reads them, and that
 * closure runs when OK is pressed, not before. Cancel and dismissal both resolve to null, which
 * lets a caller tell leaving apart from an answer.
 */
import { showDialog } from './dialog';
import { element } from './element';
import { addStyles } from './styles';

const STYLES = `
.phone-picker { display: flex; align-items: center; justify-content: center; gap: 10px; margin-top: 18px; }
.phone-picker select, .phone-picker input {
  min-height: 56px; padding: 4px 14px; border: 1px solid #5b6168; border-radius: 14px;
  color: inherit; background: #1a1d20; color-scheme: dark; font: inherit; font-size: 24px;
}
.phone-picker input { width: 100%; font-size: 18px; }
`;

/** Answers with "HH:MM". */
export function showTimeDialog(start: string): Promise<string | null> {
  // A start without a colon leaves the minute undefined; `numbers` then takes its default and
  // selects "00".
  const [hour, minute] = start.split(':');
  const hours = numbers('Hour', 24, hour);
  const minutes = numbers('Minute', 60, minute);
  return ask('Set time', [hours, ':', minutes], () => `${hours.value}:${minutes.value}`);
}

/** Answers with a day key, "YYYY-MM-DD". */
export function showDateDialog(start: string): Promise<string | null> {
  const date = element('input', { type: 'date', 'aria-label': 'Date', value: start });
  // A date field that was emptied has no value, so OK then gives back the start day.
  return ask('Set date', [date], () => date.value || start);
}

function numbers(label: string, count: number, chosen = ''): HTMLSelectElement {
  const options = Array.from({ length: count }, (_, index) => {
    // Both sides are padded to two digits, so a start of "7:05" still selects "07" and "05", and
    // the answer reads "07:05".
    const text = String(index).padStart(2, '0');
    return element('option', { selected: text === chosen.padStart(2, '0') }, text);
  });
  return element('select', { 'aria-label': label }, ...options);
}

function ask(
  title: string,
  fields: (Node | string)[],
  answer: () => string,
): Promise<string | null> {
  addStyles('picker', STYLES);
  return new Promise((resolve) => {
    const leave = () => resolve(null);
    showDialog({
      title,
      body: element('div', { class: 'phone-picker', dir: 'ltr' }, ...fields),
      buttons: [
        { text: 'Cancel', onPress: leave },
        { text: 'OK', onPress: () => resolve(answer()) },
      ],
      onDismiss: leave,
    });
  });
}
