import { act, render } from '@testing-library/react';

import { deviceState, updateDevice } from './browser/device';
import { CameraPreview } from './camera';

jest.mock('./browser/video', () => ({ openVideo: () => new Promise(() => undefined) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a scanner reads a code held up before or after it opens, for a moment', async () => {
  const onCode = jest.fn();
  const scanner = (active: boolean) => (
    <CameraPreview position="back" active={active} onCode={onCode} />
  );
  updateDevice({ shownCode: 'first' });
  const { rerender } = render(scanner(false));
  await pass(1000);
  expect(onCode).not.toHaveBeenCalled();

  rerender(scanner(true));
  await pass(1000);
  expect(onCode).toHaveBeenCalledWith('first');
  expect(deviceState().shownCode).toBeNull();

  onCode.mockClear();
  await pass(1000);
  expect(onCode).not.toHaveBeenCalled();
  updateDevice({ shownCode: 'second' });
  await pass(300);
  expect(onCode).toHaveBeenCalledWith('second');
});

test('a camera that the system withholds says so, again after each return to the app', async () => {
  const onError = jest.fn();
  updateDevice({ camera: 'restricted' });
  render(<CameraPreview position="front" active onError={onError} />);
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ code: 'camera-is-restricted' }));
  act(() => updateDevice({ appState: 'background' }));
  act(() => updateDevice({ appState: 'active' }));
  expect(onError).toHaveBeenCalledTimes(2);
});
