/*
 * Cancels a start while the microphone request is still open, then checks that the stream arriving
 * late is stopped and that no recording remains.
 */
import { setPermission } from '../permissionRequests';
import { voiceRecorder } from './voiceRecorder';

test('a start that was cancelled before it began leaves no microphone open', async () => {
  setPermission('microphone', 'granted');
  const stop = jest.fn();
  let open = (_stream: unknown) => {};
  // Stays pending until the test calls open, so the cancel comes first.
  const getUserMedia = () => new Promise((resolve) => (open = resolve));
  Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia } });

  const start = voiceRecorder.start!();
  await voiceRecorder.cancel!();
  open({ getTracks: () => [{ stop }] });
  await expect(start).rejects.toThrow('cancelled');
  expect(stop).toHaveBeenCalled();
  await expect(voiceRecorder.stop!()).rejects.toThrow('Nothing is being recorded');
});
