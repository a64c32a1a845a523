import { act, renderHook } from '@testing-library/react';
import { api } from '../../gateway/api';
import { ensureChatIdentity } from '../encryption/identity';
import { DIRECT, KEYS } from '../encryption/vectorsFixture';
import { openMessage } from './openMessage';
import { useChatMessages } from './useChatMessages';

jest.mock('../../gateway/api');
jest.mock('../encryption/identity');

const gateway = jest.mocked(api);

it('reads on when the other one has a new phone', async () => {
  jest.useFakeTimers();
  const identity = { publicKeyJwk: KEYS.sara, privateKeyJwk: KEYS.sara };
  jest.mocked(ensureChatIdentity).mockResolvedValue(identity);
  const phone = (name: 'even' | 'odd') => {
    gateway.messagingGetConversationCrypto.mockResolvedValue({
      data: { type: 'dm', peerPublicKey: KEYS[name] },
    });
    const message = { id: name, body: DIRECT.envelopes[name], createdAt: `2026-01-01 ${name}` };
    gateway.messagingListMessages.mockResolvedValue({ data: [message] });
  };
  phone('even');
  const room = renderHook(() => useChatMessages(DIRECT.conversationId));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  phone('odd');
  await act(() => jest.advanceTimersByTimeAsync(3000));

  const { key, messages } = room.result.current;
  const texts = messages?.map((message) => openMessage(message, key!));
  expect(texts).toEqual([{ text: DIRECT.text }, { text: DIRECT.text }]);
  room.unmount();
  jest.useRealTimers();
});
