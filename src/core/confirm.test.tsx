import { act, fireEvent, render, screen } from '@testing-library/react';
import { beginSession } from '../gateway/currentSession';
import { showAlert } from '../platform/alert';
import { pressBack } from '../platform/browser/backStack';
import { SafeAreaProvider } from '../platform/safeArea';
import { confirmAction, confirmDelete, CountdownDeleteHost, type ConfirmOptions } from './confirm';

jest.mock('../platform/alert', () => ({ showAlert: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const ask = (options: ConfirmOptions) => act(() => confirmDelete(options));
/** Ticks one by one: each starts only once the one before has been drawn. */
const passSeconds = (count: number) => {
  for (let second = 0; second < count; second++) act(() => jest.advanceTimersByTime(1000));
};
const mountHost = () =>
  render(
    <SafeAreaProvider>
      <CountdownDeleteHost />
    </SafeAreaProvider>,
  );
const confirmButton = () => screen.getByRole('button', { name: 'Delete' });
const isLocked = () => confirmButton().getAttribute('aria-disabled') === 'true';

test.each([
  [undefined, 5],
  [0, 5],
  ['soon' as unknown as number, 5],
  [0.5, 1],
  [-3, 1],
  [3, 3],
])('seconds %p lock the button for %i', (seconds, expected) => {
  mountHost();
  ask({ seconds });
  expect(confirmButton().textContent).toBe(`Delete (${expected})`);
  passSeconds(expected - 1);
  expect(isLocked()).toBe(true);
  passSeconds(1);
  expect(isLocked()).toBe(false);
  expect(confirmButton().textContent).toBe('Delete');
});

test('the phrase is asked for after the countdown and must match exactly', () => {
  const onConfirm = jest.fn();
  mountHost();
  ask({ seconds: 1, requirePhrase: 'DELETE', onConfirm });
  expect(screen.queryByRole('textbox')).toBeNull();
  passSeconds(1);
  const field = screen.getByRole('textbox');
  for (const typed of ['delete', 'DELETE ']) {
    fireEvent.change(field, { target: { value: typed } });
    fireEvent.click(confirmButton());
  }
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.change(field, { target: { value: 'DELETE' } });
  fireEvent.click(confirmButton());
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a newer question replaces the open one and starts its own countdown', () => {
  const first = jest.fn();
  const second = jest.fn();
  mountHost();
  ask({ seconds: 1, onConfirm: first });
  passSeconds(1);
  ask({ seconds: 2, onConfirm: second });
  expect(isLocked()).toBe(true);
  passSeconds(2);
  fireEvent.click(confirmButton());
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalled();
});

test('so does a question that the confirmed action asks', () => {
  mountHost();
  ask({ seconds: 1, onConfirm: () => confirmAction({ title: 'Really?' }) });
  passSeconds(1);
  fireEvent.click(confirmButton());
  expect(screen.getByText('Really?')).toBeTruthy();
  expect(isLocked()).toBe(true);
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('the system back button cancels', () => {
  const onConfirm = jest.fn();
  mountHost();
  ask({ seconds: 1, onConfirm });
  passSeconds(1);
  act(pressBack);
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(onConfirm).not.toHaveBeenCalled();
});

test('without the host the system asks', () => {
  const onConfirm = jest.fn();
  confirmDelete({ title: 'Sure?', confirmLabel: 'Yes', onConfirm });
  const buttons = jest.mocked(showAlert).mock.calls[0]?.[2];
  expect(buttons?.map(({ text, style }) => [text, style])).toEqual([
    ['Cancel', 'cancel'],
    ['Yes', 'destructive'],
  ]);
  buttons?.[1]?.onPress?.();
  expect(onConfirm).toHaveBeenCalled();
});

test('a question goes with the employee who was asked', async () => {
  mountHost();
  ask({ title: 'Delete the photo?' });
  await act(async () => beginSession());
  expect(screen.queryByRole('dialog')).toBeNull();
});
