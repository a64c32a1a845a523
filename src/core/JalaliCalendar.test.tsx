/*
 * Drives the calendar through its Persian accessibility labels and checks the month shown, the day
 * keys handed back and the calls to close. The parent's part is played by `rerender`, since the
 * picker never changes `visible` itself.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { JalaliCalendarProps } from './JalaliCalendar';
import { JalaliCalendar } from './JalaliCalendar';

const onSelect = jest.fn();
const onClose = jest.fn();

const picker = (props: Partial<JalaliCalendarProps>) => (
  <JalaliCalendar visible onSelect={onSelect} onClose={onClose} {...props} />
);
/**
 * The click is fired at the element itself, so the cover that `Fresh` lays over a new picker
 * doesn't hold it up.
 */
const press = (label: string) => fireEvent.click(screen.getByLabelText(label));

beforeEach(() => {
  jest.clearAllMocks();
});

test('opens on the chosen month, steps across the year and forgets the step when reopened', () => {
  // This day is 30 Esfand 1403, the last of a leap year, so one step forward has to change the
  // year too.
  const { rerender } = render(picker({ value: '2025-03-20' }));
  expect(screen.getByText('اسفند ۱۴۰۳')).toBeTruthy();
  expect(screen.getByText('۳۰')).toBeTruthy();
  press('ماه بعد');
  expect(screen.getByText('فروردین ۱۴۰۴')).toBeTruthy();
  press('ماه قبل');
  press('ماه قبل');
  expect(screen.getByText('بهمن ۱۴۰۳')).toBeTruthy();
  rerender(picker({ value: '2025-03-20', visible: false }));
  expect(screen.queryByText('بهمن ۱۴۰۳')).toBeNull();
  rerender(picker({ value: '2025-03-20' }));
  expect(screen.getByText('اسفند ۱۴۰۳')).toBeTruthy();
});

test('hands back the day key and closes; days outside the bounds do nothing', () => {
  // The bounds are 6 and 22 Farvardin 1403; the test presses the day just outside and the day on
  // each of them.
  render(picker({ value: '2024-04-01', minDate: '2024-03-25', maxDate: '2024-04-10' }));
  press('۵ فروردین');
  press('۲۳ فروردین');
  expect(onSelect).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
  press('۶ فروردین');
  press('۲۲ فروردین');
  expect(onSelect.mock.calls).toEqual([['2024-03-25'], ['2024-04-10']]);
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('closes without a choice on the backdrop and the close button', () => {
  render(picker({ title: 'Start' }));
  // The title lies in the card, which is the backdrop's sibling and not its child, so this click
  // doesn't close.
  fireEvent.click(screen.getByText('Start'));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.click(screen.getByTestId('calendar-backdrop'));
  press('بستن');
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(onSelect).not.toHaveBeenCalled();
});
