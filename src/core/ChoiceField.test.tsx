/*
 * Drives both choice fields through their sheet by accessible names, in which a closed field gives
 * its label, a colon and what is chosen. Covers searching and closing for a single choice,
 * toggling for several, and a load that failed.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaProvider } from '../platform/safeArea';
import { ChoiceField, ChoicesField } from './ChoiceField';
import type { Choices } from './ChoiceSheet';
import type { LoadStatus } from './useLoad';

/**
 * Nine names with the ids '0' to '8', just enough for the sheet to offer its search without a
 * `searchPlaceholder`.
 */
const CHOICES = 'احمد بابک پری ترانه جواد داوود رضا زهرا سارا'
  .split(' ')
  .map((label, index) => ({ id: String(index), label }));
const press = (name: RegExp | string) => fireEvent.click(screen.getByRole('button', { name }));

test('a long list is searched, and one choice closes it', () => {
  const onChange = jest.fn();
  render(<ChoiceField label="مدیر" value="1" onChange={onChange} choices={CHOICES} />, {
    wrapper: SafeAreaProvider,
  });
  press('مدیر: بابک');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'سارا' } });
  expect(screen.queryByRole('button', { name: 'رضا' })).toBeNull();
  press('سارا');
  expect(onChange.mock.calls).toEqual([['8']]);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('several are picked in one go, and taken back by a second press', () => {
  // Keeps the value between presses, as each toggle starts from the value last passed in: ['0'],
  // ['0', '8'], ['0', '8', '2'], then ['8', '2'].
  function People() {
    const [value, setValue] = useState<readonly string[]>(['0']);
    return <ChoicesField label="رونوشت" value={value} onChange={setValue} choices={CHOICES} />;
  }
  render(<People />, { wrapper: SafeAreaProvider });
  press(/^رونوشت/);
  press('سارا');
  press('پری');
  press('احمد');
  press('تأیید');
  expect(screen.getByRole('button', { name: 'رونوشت: سارا، پری' })).toBeTruthy();
});

test('what is chosen is not taken for nothing while its name cannot be read', () => {
  // `refresh` marks this as a load status and not a list; with an error and no `data`, the id '1'
  // finds no label.
  const choices = { error: new Error(), refresh: async () => {} } as LoadStatus<Choices>;
  const field = { label: 'مدیر', value: '1', onChange: () => {}, text: '', placeholder: 'انتخاب' };
  render(<ChoiceField {...field} choices={choices} />, { wrapper: SafeAreaProvider });
  expect(screen.getByRole('button', { name: 'مدیر: نام دریافت نشد' })).toBeTruthy();
});
