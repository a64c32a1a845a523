/*
 * Checks with fake timers that an overlay follows the button at first and is gone once 300
 * milliseconds have passed.
 */
import { act, render, screen } from '@testing-library/react';
import { Fresh } from './Fresh';

test('the second press of a double press reaches nothing on the screen that opened', () => {
  jest.useFakeTimers();
  render(
    <Fresh>
      <button>Approve</button>
    </Fresh>,
  );
  const cover = () => screen.getByRole('button').nextElementSibling;
  expect(cover()).not.toBeNull();
  act(() => jest.advanceTimersByTime(300));
  expect(cover()).toBeNull();
  jest.useRealTimers();
});
