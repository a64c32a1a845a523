/**
 * Where the app writes anew what was typed, such as an amount in groups, the caret stays before the
 * same characters, as on Android. A browser moves it to the end, where the next digit then lands.
 */
export function keepCaretInPlace(): void {
  let typed = '';
  let following = 0;
  const note = ({ target }: Event) => {
    const { value, selectionEnd } = target as HTMLInputElement;
    typed = value;
    following = value.length - (selectionEnd ?? value.length);
  };
  const restore = ({ target }: Event) => {
    const field = target as HTMLInputElement;
    if (following === 0 || field.value === typed) return;
    const before = field.value.slice(0, -following);
    // Behind a sign of the app's own, the delete key would only take that away, again and again.
    const place = before.replace(/٬$/, '').length;
    field.setSelectionRange(place, place);
  };
  // The app draws in between.
  document.addEventListener('input', note, true);
  document.addEventListener('input', restore);
}
