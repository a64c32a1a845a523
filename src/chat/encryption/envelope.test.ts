import { toB64, utf8Decode, utf8Encode } from './codecs';
import { decryptChatBody, encryptChatBody, isEncryptedPreview } from './envelope';
import { unwrapGroupKey, wrapGroupKeyForMember } from './groupKeys';
import { deriveDmChatKey, deriveGroupWrapKey } from './keys';
import { DIRECT, GROUP, KEYS } from './vectorsFixture';

const { conversationId, text, envelopes } = DIRECT;

test.each(['even', 'odd'] as const)('both sides open what another client sealed (%s)', (peer) => {
  const own = deriveDmChatKey(conversationId, KEYS[peer], KEYS.sara);
  const theirs = deriveDmChatKey(conversationId, KEYS.sara, KEYS[peer]);
  expect(decryptChatBody(own, envelopes[peer])).toBe(text);
  expect(decryptChatBody(theirs, envelopes[peer])).toBe(text);
});

test("a member opens the group's key, and nobody else does", () => {
  const { conversationId: group, key, wrapped } = GROUP;
  const unwrap = (sealed: string, member: 'odd' | 'even') =>
    unwrapGroupKey(sealed, [deriveGroupWrapKey(group, KEYS.sara, KEYS[member])]);
  expect(toB64(unwrap(wrapped, 'odd'))).toBe(key);
  expect(() => unwrap(wrapped, 'even')).toThrow();
  // The gateway would know a key that it hands over in the open.
  expect(() => unwrap(key, 'odd')).toThrow('Invalid encrypted');

  const fresh = wrapGroupKeyForMember(group, new Uint8Array(32).fill(7), KEYS.even, KEYS.sara);
  expect(fresh).toMatch(/^e2e1:[\w+/]{16}:[\w+/=]{80}$/);
  expect(unwrap(fresh, 'even')).toEqual(new Uint8Array(32).fill(7));
});

test('any text comes out of its envelope as it went in, each time in another one', () => {
  const key = new Uint8Array(32).fill(1);
  for (const message of ['', 'سلام 👩‍🌾', 'a:b', '\uD83D alone']) {
    expect(decryptChatBody(key, encryptChatBody(key, message))).toBe(message);
  }
  expect(encryptChatBody(key, '')).toMatch(/^e2e1:[\w+/]{16}:[\w+/=]{24}$/);
  expect(encryptChatBody(key, 'x')).not.toBe(encryptChatBody(key, 'x'));
});

test('only a text that begins with the mark is an envelope', () => {
  const key = new Uint8Array(32);
  expect(decryptChatBody(key, ' e2e1:x')).toBe(' e2e1:x');
  expect([' e2e1:x', ' [encrypted] ', 'hello'].map(isEncryptedPreview)).toEqual([
    true,
    true,
    false,
  ]);
  for (const broken of ['e2e1::abc', 'e2e1:abc']) {
    expect(() => decryptChatBody(key, broken)).toThrow('Invalid encrypted payload');
  }
});

test('bytes that are no UTF-8 never keep a message from being read', () => {
  expect(utf8Decode(Uint8Array.of(0x61, 0xff, 0x62, 0xe2, 0x82))).toBe('a\uFFFDb\uFFFD\uFFFD');
  expect(utf8Decode(utf8Encode('é€🐟'))).toBe('é€🐟');
});
