/*
 * Checks the message shown for an ordinary error, one without words and a thrown null, then that a
 * retry brings the content back.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { ErrorBoundary } from './ErrorBoundary';

test.each([
  [new Error('Broken tile'), 'Broken tile'],
  [new Error(''), 'خطای نامشخص. لطفاً دوباره تلاش کنید.'],
  [null, 'خطای نامشخص. لطفاً دوباره تلاش کنید.'],
])('%p shows %p, and the button builds the content again', (error, message) => {
  // Keeps the expected errors out of the test output and records them for the check below.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  let broken = true;
  function Content() {
    if (broken) throw error;
    return 'content';
  }
  render(
    <ErrorBoundary>
      <Content />
    </ErrorBoundary>,
  );
  expect(screen.getByText(message)).toBeTruthy();
  expect(log.mock.calls).toContainEqual(['[ErrorBoundary]', error, expect.any(String)]);
  // Has to come before the press, or the rebuilt content would throw again.
  broken = false;
  fireEvent.click(screen.getByRole('button', { name: 'تلاش مجدد' }));
  expect(screen.getByText('content')).toBeTruthy();
  log.mockRestore();
});
