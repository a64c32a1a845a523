import { isSameId } from './idOf';

test('the same id may come as a number, as a text or with its record, but not be missing', () => {
  expect(isSameId(5, '5')).toBe(true);
  expect(isSameId({ _id: 0 }, '0')).toBe(true);
  expect(isSameId(5, 50)).toBe(false);
  expect(isSameId(undefined, undefined)).toBe(false);
  expect(isSameId({}, null)).toBe(false);
});
