/*
 * Checks which claim names the user, with an id of 0 counting too, and that unreadable tokens give
 * an empty string.
 */
import { userIdFromJwt } from './userIdFromJwt';

const tokenOf = (claims: unknown) =>
  `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;

test.each([
  [tokenOf({ sub: 'c' }), 'c'],
  [tokenOf({ id: 0, sub: 'c' }), '0'],
  [tokenOf({ _id: 'b', name: 'سارا؟' }), 'b'],
  [tokenOf(null), ''],
  ['one-part', ''],
  ['head.%%%', ''],
  [null, ''],
])('%s belongs to "%s"', (token, id) => {
  expect(userIdFromJwt(token)).toBe(id);
});
