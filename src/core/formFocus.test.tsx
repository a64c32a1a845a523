/*
 * Presses return in a rendered form and reads which field then holds the focus. The form is
 * rendered twice, with a locked field opened and a new field added on top, to show that the chain
 * follows the order of registration and not the order on screen.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { FocusableTextInput, FormFocusProvider } from './formFocus';

const field = (label: string) => screen.getByLabelText(label) as HTMLInputElement;

/**
 * Gives null once the keyboard is dismissed, because the focus then rests on an element without a
 * label.
 */
function pressReturnIn(label: string) {
  fireEvent.keyDown(field(label), { key: 'Enter' });
  return document.activeElement?.getAttribute('aria-label');
}

test('return walks through the open single-line fields and leaves the last one', () => {
  const onSubmit = jest.fn();
  // `late` stands first on screen but mounts last.
  const form = (late: boolean, locked: boolean) => (
    <FormFocusProvider>
      {late && <FocusableTextInput aria-label="late" />}
      <FocusableTextInput aria-label="name" onSubmitEditing={onSubmit} />
      <FocusableTextInput aria-label="locked" editable={!locked} />
      <FocusableTextInput aria-label="notes" multiline />
      <FocusableTextInput aria-label="search" skipFocusChain />
      <FocusableTextInput aria-label="phone" />
    </FormFocusProvider>
  );
  const { rerender } = render(form(false, true));
  field('name').focus();
  // 'locked' is registered but disabled, and 'notes' and 'search' never join, so 'phone' comes
  // next.
  expect(pressReturnIn('name')).toBe('phone');
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(pressReturnIn('phone')).toBeNull();

  // A field that became open keeps its place; one that appears later joins at the end.
  rerender(form(true, false));
  field('name').focus();
  expect(pressReturnIn('name')).toBe('locked');
  expect(pressReturnIn('locked')).toBe('phone');
  expect(pressReturnIn('phone')).toBe('late');
  expect(
    ['name', 'notes', 'search'].map((label) => field(label).getAttribute('enterkeyhint')),
  ).toEqual(['next', 'default', 'done']);
});
