/*
 * Types two digits into a field that reformats itself, to check that the caret keeps its place.
 */
import { keepCaretInPlace } from './steadyCaret';

test('a digit typed inside an amount leaves the caret behind it', () => {
  document.body.innerHTML = '<input />';
  const field = document.querySelector('input')!;
  keepCaretInPlace();
  field.oninput = () => {
    field.value = Number(field.value.replace(/,/g, '')).toLocaleString('en');
  };
  field.value = '500';
  field.setSelectionRange(1, 1);
  // After the 1 the field reads 5,100 with the caret behind "5,1"; at the end instead, the 2 would
  // give 51,002.
  for (const digit of '12') {
    const caret = field.selectionEnd!;
    field.setRangeText(digit, caret, caret, 'end');
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
  expect(field.value).toBe('51,200');
});
