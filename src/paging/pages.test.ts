import { i18n } from '../core/i18n';
import { placeText, refusedPageText, senderName } from './pages';

beforeEach(() => i18n.changeLanguage('en'));

test.each([
  [{ workPlaceName: '', campusLabel: 'Tehran', area: 'north' }, 'Tehran'],
  [{ area: 'unknown' }, 'Unknown'],
  [undefined, 'Unknown'],
])('%j is the place %s', (location, text) => {
  expect(placeText(location, i18n.t)).toBe(text);
});

test.each([
  [{ name: '', phone: '0912', email: 'a@b.c' }, '0912'],
  ['emp-1', 'A colleague'],
  [null, 'A colleague'],
])('%j sent the page as %s', (fromUserId, name) => {
  expect(senderName({ _id: 'p', fromUserId }, i18n.t)).toBe(name);
});

test.each([
  [new Error('You are not allowed'), /^Only users currently at/],
  [new Error('Too many pages'), /^Too many pages$/],
  [undefined, /^Failed to send page\.$/],
])('a refusal %s is explained', (failure, text) => {
  expect(refusedPageText(failure, i18n.t)).toMatch(text);
});
