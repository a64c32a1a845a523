/**
 * Where the app tidies what is typed, such as an amount, a browser would put the caret at its end, and
 * the next digit with it. The phone leaves it where it was.
 */
export function keepCaretInPlace(): void {
  let typed = '';
  let behind = 0;
  document.addEventListener(
    'input',
    ({ target }) => {
      const field = target as HTMLInputElement;
      typed = field.value;
      behind = typed.length - (field.selectionEnd ?? typed.length);
    },
    true,
  );
  // By now the app has answered.
  window.addEventListener('input', ({ target }) => {
    const field = target as HTMLInputElement;
    if (behind === 0 || field.value === typed) return;
    const place = Math.max(0, field.value.length - behind);
    field.setSelectionRange(place, place);
  });
}
