/*
 * Follows a press from the simulated notification shade to the hook that offers it to a screen,
 * and checks that it is gone once forgotten or once another employee's token is set.
 */
import { act, renderHook } from '@testing-library/react';
import { setToken } from '../gateway/transport';
import { setPermission } from '../platform/browser/permissionRequests';
import { press } from '../platform/browser/notificationShade';
import { showNotification } from '../platform/notifications';
import { forgetWaitingPress, useNotificationShade, useWaitingPress } from './notificationPresses';

test('a press waits for the unlocked app, and never for the next employee', async () => {
  setPermission('notifications', 'granted');
  const pressOne = async () => {
    const data = { screen: 'Page' };
    const id = await showNotification({ title: 'Title', body: '', channelId: 'velm_inbox', data });
    act(() => press(id));
  };
  // Each call mounts the hook anew, like a screen that opens after the press was made.
  const opened = () => renderHook(useWaitingPress).result;
  renderHook(() => useNotificationShade(false));

  setToken('of Sara');
  await pressOne();
  expect(opened().current).toEqual({ screen: 'Page' });
  act(forgetWaitingPress);
  expect(opened().current).toBeUndefined();

  await pressOne();
  // Nothing forgets the press here; the change of token alone must hide it.
  setToken('of Hossein');
  expect(opened().current).toBeUndefined();
});
