import { api } from '../../gateway/api';
import { openPreviews } from './previews';

jest.mock('../../gateway/api');
jest.mock('../../platform/steadyClock', () => ({ steadyTime: () => Date.now() }));
// The real one takes its own time.
jest.mock('../../platform/secureStore', () => ({
  secureStore: { getItem: async () => null, setItem: async () => {} },
}));
const gateway = jest.mocked(api);

test('a group without a key for this phone is asked for it less and less often', async () => {
  jest.useFakeTimers();
  gateway.messagingPutCryptoIdentity.mockResolvedValue({ success: true });
  gateway.messagingGetConversationCrypto.mockResolvedValue({ data: { type: 'group' } });
  const group = { id: 'north', lastMessagePreview: '[encrypted]', lastMessageBody: 'e2e1:a:b' };
  const looksIn = async (minutes: number) => {
    gateway.messagingGetConversationCrypto.mockClear();
    for (let passed = 0; passed < minutes * 60_000; passed += 5000) {
      void openPreviews([group]);
      await jest.advanceTimersByTimeAsync(5000);
    }
    return gateway.messagingGetConversationCrypto.mock.calls.length;
  };
  expect(await looksIn(5)).toBe(5);
  expect(await looksIn(60)).toBeLessThan(9);
  jest.useRealTimers();
});
