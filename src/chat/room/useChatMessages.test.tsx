import { act, renderHook } from '@testing-library/react';
import { api } from '../../gateway/api';
import type { ChatMessage } from '../../gateway/endpoints/messaging';
import { toB64 } from '../encryption/codecs';
import { decryptChatBody } from '../encryption/envelope';
import { ensureChatIdentity } from '../encryption/identity';
import { DIRECT, GROUP, KEYS } from '../encryption/vectorsFixture';
import { previewOf } from '../list/previews';
import { openMessage } from './openMessage';
import { useChatMessages } from './useChatMessages';

jest.mock('../../gateway/api');
jest.mock('../encryption/identity');

const gateway = jest.mocked(api);
const visit = () => renderHook(() => useChatMessages(DIRECT.conversationId));
const getPhone = (name: 'even' | 'odd') =>
  gateway.messagingGetConversationCrypto.mockResolvedValue({
    data: { type: 'dm', peerPublicKey: KEYS[name] },
  });

beforeEach(() => {
  jest.useFakeTimers();
  const identity = { publicKeyJwk: KEYS.sara, privateKeyJwk: KEYS.sara };
  jest.mocked(ensureChatIdentity).mockReset().mockResolvedValue(identity);
});
afterEach(() => jest.useRealTimers());

it('reads on when the other one has a new phone, also in later visits', async () => {
  const messages: ChatMessage[] = [];
  const write = (name: 'even' | 'odd') => {
    getPhone(name);
    const body = DIRECT.envelopes[name];
    messages.push({ id: name, body, createdAt: `2026-01-01 ${name}` });
    gateway.messagingListMessages.mockImplementation(async () => ({
      data: messages.map((message) => ({ ...message })),
    }));
  };
  const read = async ({ result }: ReturnType<typeof visit>) => {
    await act(() => jest.advanceTimersByTimeAsync(3000));
    const { keys, messages: shown } = result.current;
    return shown?.map((message) => openMessage(message, keys!));
  };
  write('even');
  const room = visit();
  expect(await read(room)).toEqual([{ text: DIRECT.text }]);
  write('odd');
  expect(await read(room)).toEqual([{ text: DIRECT.text }, { text: DIRECT.text }]);
  const id = DIRECT.conversationId;
  const listed = { id, lastMessageAt: '2026-01-01 odd', lastMessagePreview: '[encrypted]' };
  expect(previewOf(listed, { [id]: DIRECT.text })).toBe(DIRECT.text);
  room.unmount();
  const next = visit();
  expect(await read(next)).toEqual([{ text: DIRECT.text }, { text: DIRECT.text }]);
  next.unmount();
});

it('seals for the new phone of somebody who has not written from it yet', async () => {
  gateway.messagingListMessages.mockResolvedValue({ data: [] });
  getPhone('even');
  const room = visit();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  getPhone('odd');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(decryptChatBody(room.result.current.key!, DIRECT.envelopes.odd)).toBe(DIRECT.text);
  expect(ensureChatIdentity).toHaveBeenCalledTimes(1);
  room.unmount();
});

it('opens a group also when its creator has a new phone', async () => {
  gateway.messagingListMessages.mockResolvedValue({ data: [] });
  const member = { publicKeyJwk: KEYS.odd, privateKeyJwk: KEYS.odd };
  jest.mocked(ensureChatIdentity).mockResolvedValue(member);
  for (const creatorPublicKey of [KEYS.sara, KEYS.even]) {
    gateway.messagingGetConversationCrypto.mockResolvedValue({
      data: { type: 'group', encryptedGroupKey: GROUP.wrapped, creatorPublicKey },
    });
    const room = renderHook(() => useChatMessages(GROUP.conversationId, true));
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(toB64(room.result.current.key!)).toBe(GROUP.key);
    room.unmount();
  }
});
