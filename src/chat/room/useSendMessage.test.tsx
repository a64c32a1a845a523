import { act, renderHook } from '@testing-library/react';
import { noteAppOpen } from '../../core/appClosing';
import { toastError } from '../../core/toast';
import { api } from '../../gateway/api';
import { useSendMessage } from './useSendMessage';

jest.mock('../../gateway/api');
jest.mock('../../core/toast');

const send = jest.mocked(api).messagingSendMessage;

/** `arrived` holds the sealed texts that the room shows. */
const openRoom = (arrived: string[] = []) => {
  const key = new Uint8Array(32);
  const hasArrived = (body: string) => arrived.includes(body);
  const room = { key, messages: undefined, refresh: async () => {}, hasArrived };
  return renderHook(({ messages }) => useSendMessage('c1', { ...room, messages }), {
    initialProps: { messages: undefined as [] | undefined },
  });
};

/** Writes, and leaves the room before the message has come to anything. */
function leaveWhileSending(text: string) {
  const room = openRoom();
  act(() => room.result.current.setDraft(text));
  let fail = (_reason: Error) => {};
  send.mockReturnValueOnce(new Promise((_resolve, reject) => (fail = reject)));
  let sending: Promise<void> | undefined;
  act(() => {
    sending = room.result.current.send();
  });
  room.unmount();
  return async () => {
    fail(new Error('Network error'));
    await sending;
  };
}

it('tells of a message that fails after its room was left, and keeps it there', async () => {
  const fail = leaveWhileSending('Come at six');
  await fail();
  expect(toastError).toHaveBeenCalledTimes(1);

  const arrived: string[] = [];
  const again = openRoom(arrived);
  expect(again.result.current.draft).toBe('Come at six');
  arrived.push(send.mock.calls[0]![1]);
  again.rerender({ messages: [] });
  expect(again.result.current.draft).toBe('');
});

it('gives a message that fails back to who has returned to its room meanwhile', async () => {
  const fail = leaveWhileSending('Come at six');
  const again = openRoom();
  act(() => again.result.current.setDraft('Bring ice'));
  await act(fail);
  expect(again.result.current).toMatchObject({
    draft: 'Come at six\nBring ice',
    failure: new Error('Network error'),
  });

  // Only its answer was lost: the room shows it already.
  const failLate = leaveWhileSending('Come at seven');
  const third = openRoom([send.mock.calls.at(-1)![1]]);
  await act(failLate);
  expect(third.result.current.draft).toBe('');
});

it('has what was being typed when the app closed over the room', () => {
  const closeApp = noteAppOpen();
  const room = openRoom();
  act(() => room.result.current.setDraft('Bring '));
  closeApp();
  room.unmount();
  noteAppOpen();
  const again = openRoom();
  expect(again.result.current.draft).toBe('Bring ');
  again.unmount();
  expect(openRoom().result.current.draft).toBe('');
});
