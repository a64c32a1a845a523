import { render, screen } from '@testing-library/react';
import { MainAppLoader } from './MainAppLoader';
import { getPreloadedMainApp, preloadMainApp } from './mainAppLoading';

let mockBroken = true;
jest.mock('./MainApp', () => {
  if (mockBroken) throw new Error('out of memory');
  return { default: () => 'app' };
});

test('a failed load is reported and tried again the next time the app opens', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const error = jest.spyOn(console, 'error').mockImplementation();
  const { unmount } = render(<MainAppLoader />);
  screen.getByRole('progressbar', { name: 'خطا' });
  expect(warn).toHaveBeenCalledWith('[preloadMainApp] failed', 'out of memory');
  expect(error).toHaveBeenCalledWith(
    '[MainAppLoader] load failed',
    'MainApp default export is missing',
    expect.any(String),
  );
  unmount();

  mockBroken = false;
  render(<MainAppLoader />);
  screen.getByText('app');
  expect(getPreloadedMainApp()).toBe(preloadMainApp());
});
