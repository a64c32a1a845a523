import { act, renderHook } from '@testing-library/react';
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

it('tells of a message that fails after its room was left, and keeps it there', async () => {
  const room = openRoom();
  act(() => room.result.current.setDraft('Come at six'));
  let fail = (_reason: Error) => {};
  send.mockReturnValueOnce(new Promise((_resolve, reject) => (fail = reject)));
  let sending: Promise<void> | undefined;
  act(() => {
    sending = room.result.current.send();
  });
  room.unmount();
  fail(new Error('Network error'));
  await sending;
  expect(toastError).toHaveBeenCalledTimes(1);

  const arrived: string[] = [];
  const again = openRoom(arrived);
  expect(again.result.current.draft).toBe('Come at six');
  arrived.push(send.mock.calls[0]![1]);
  again.rerender({ messages: [] });
  expect(again.result.current.draft).toBe('');
});
