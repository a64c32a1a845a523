/*
 * Drives the browser pickers through the dialogs they put in the page, once to a confirmed time
 * and once to a dismissal.
 */
import { fireEvent, screen } from '@testing-library/dom';
import { pressBack } from './browser/backStack';
import { pickDay, pickTime } from './dateTimePicker';

test('the clock starts at the given time and answers with the chosen one', async () => {
  const answer = pickTime('09:05');
  const minute = screen.getByRole<HTMLSelectElement>('combobox', { name: 'Minute' });
  expect(minute.value).toBe('05');
  // Only the hour changes, so the 05 in the answer shows that the untouched minute is kept.
  fireEvent.change(screen.getByRole('combobox', { name: 'Hour' }), { target: { value: '23' } });
  screen.getByRole('button', { name: 'OK' }).click();
  expect(await answer).toBe('23:05');
});

test('leaving a picker answers with nothing', async () => {
  const day = pickDay('2026-03-21');
  pressBack();
  expect(await day).toBeNull();
});
