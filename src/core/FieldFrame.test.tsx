/*
 * Fills a form of four kinds of field one by one and checks that each `check` moves the focus to
 * the first field still wrong, in the order of the form.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { DateField } from './DateField';
import { FieldFrame } from './FieldFrame';
import { FieldPairs } from './FieldPairs';
import { FormField } from './FormField';
import { useDraft } from './useDraft';

test('the first wrong field of a check gets the focus, whatever its kind', () => {
  // Assigned at every render, so the test can call the latest `check` and `change` from outside
  // the component.
  let form: ReturnType<typeof useDraft<Record<'title' | 'day' | 'photo' | 'end', string>>>;
  function Form() {
    form = useDraft({ title: '', day: '', photo: '', end: '' }, (draft) => ({
      title: !draft.title && 'common.error',
      day: !draft.day && 'common.error',
      photo: !draft.photo && 'common.retry',
      end: !draft.end && 'common.error',
    }));
    // The photo has no single control, so its frame focuses the words of the error instead.
    const { value, error, reveal } = form.field('photo');
    return (
      <>
        <FormField label="Title" {...form.field('title')} />
        <DateField label="Day" {...form.field('day')} />
        <FieldFrame label="Photo" error={error} reveal={reveal}>
          <Text>{value}</Text>
        </FieldFrame>
        <FieldPairs>
          <FormField label="End" {...form.field('end')} />
        </FieldPairs>
      </>
    );
  }
  render(<Form />);
  // `act` lets the effects that move the focus run before the active element is read.
  const focused = () => {
    act(() => void form.check());
    return document.activeElement;
  };
  expect(focused()).toBe(screen.getByLabelText('Title'));
  act(() => form.change({ title: 'a' }));
  expect(focused()).toBe(screen.getByRole('button', { name: /^Day/ }));
  act(() => form.change({ day: '2026-01-01' }));
  // Only the photo uses 'common.retry', so this text can't come from another field's error.
  expect(focused()?.textContent).toBe('تلاش مجدد');
  act(() => form.change({ photo: 'a' }));
  // A field within `FieldPairs` is reached in the same way.
  expect(focused()).toBe(screen.getByLabelText('End'));
});
