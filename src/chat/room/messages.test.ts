import { addMessages } from './addMessages';
import { encryptChatBody } from '../encryption/envelope';
import { openMessage } from './openMessage';

const at = (id: string, minute: number) => ({ id, createdAt: `2026-03-21T12:0${minute}:00.000Z` });

test('messages stand in the order of their times, each once, and a repetition changes nothing', () => {
  const known = addMessages([], [at('a', 1), at('c', 3)]);
  const all = addMessages(known, [at('c', 3), at('b', 2), at('d', 3), at('d', 3)]);
  expect(all.map(({ id }) => id)).toEqual(['a', 'b', 'c', 'd']);
  expect(addMessages(all, [at('b', 2)])).toBe(all);
});

test('a message reads as its text, as one that cannot be opened, or as one to come', () => {
  const key = new Uint8Array(32).fill(1);
  const sealed = encryptChatBody(key, '[encrypted]');
  const read = (body: string, type?: string) => openMessage({ id: '1', body, type }, [key]);
  expect(read(sealed)).toEqual({ text: '[encrypted]' });
  expect(read('سلام')).toEqual({ text: 'سلام' });
  expect(read('[encrypted]')).toBe('pending');
  expect(read(' e2e1:x')).toEqual({ text: ' e2e1:x' });
  expect(read('e2e1:AAAA:AAAA')).toBe('failed');
  expect(read('[encrypted]', 'system')).toEqual({ text: '[encrypted]' });
});
