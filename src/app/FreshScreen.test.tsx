import { act, render, screen } from '@testing-library/react';
import { FreshScreen } from './FreshScreen';

test('the second press of a double press reaches nothing on the screen that opened', () => {
  jest.useFakeTimers();
  render(
    <FreshScreen>
      <button>Approve</button>
    </FreshScreen>,
  );
  const cover = () => screen.getByRole('button').nextElementSibling;
  expect(cover()).not.toBeNull();
  act(() => jest.advanceTimersByTime(300));
  expect(cover()).toBeNull();
  jest.useRealTimers();
});
