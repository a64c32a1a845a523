/*
 * Types into a field whose value the app rewrites, and checks the caret. For '15000٬000' with the
 * caret at 2, seven characters follow it; cutting seven from '15٬000٬000' leaves '15٬', and
 * without the sign the place is 2.
 */
import { keepCaretInPlace } from './caret';

test.each([
  ['a digit before others', '15٬000', 1, '15٬000', 1],
  ['a digit that moves the groups', '15000٬000', 2, '15٬000٬000', 2],
  ['a deleted sign between groups', '5000', 1, '5٬000', 1],
  ['the last digit', '5٬0000', 6, '50٬000', 6],
])('after %s the caret stays', (_name, typed, caret, shown, place) => {
  document.body.innerHTML = '<main><input></main>';
  const field = document.querySelector('input')!;
  // Sits between the document's capturing and bubbling listeners, as the app's own rewriting does.
  document.querySelector('main')!.oninput = () => {
    if (field.value !== shown) field.value = shown;
  };
  keepCaretInPlace();
  field.value = typed;
  field.setSelectionRange(caret, caret);
  field.dispatchEvent(new Event('input', { bubbles: true }));
  expect(field.selectionStart).toBe(place);
});
