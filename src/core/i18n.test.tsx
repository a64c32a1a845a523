/*
 * Tests the language state that the module keeps for the whole app: how the stored choice is read
 * at start, whom a change tells, and how texts are looked up and filled. That state and the
 * connected listeners outlive a single test, so each test begins from Persian with cleared mocks
 * and an empty store.
 */
import { act, render, screen } from '@testing-library/react';
import { connectLanguage, i18n, LANGUAGE_KEY, useTranslation } from './i18n';

const setAppLanguage = jest.fn();
const setUserLanguage = jest.fn();
const listeners = { setAppLanguage, setUserLanguage };

beforeEach(async () => {
  // Comes before the resets, because the change stores 'fa' and may call listeners that an earlier
  // test connected.
  await i18n.changeLanguage('fa');
  setAppLanguage.mockReset();
  setUserLanguage.mockReset();
  localStorage.clear();
});
// Runs before the next `beforeEach`, whose language change would otherwise fail on a `setItem`
// that still throws.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['en', 'en', 'ltr'],
  [null, 'fa', 'rtl'],
  ['EN', 'fa', 'rtl'],
  ['en-US', 'fa', 'rtl'],
])('a stored %p starts the app in %s', async (stored, language, direction) => {
  // Only the exact 'en' gives English; 'EN' and 'en-US' fall back to 'fa', which is then written
  // over them.
  if (stored) localStorage.setItem(LANGUAGE_KEY, stored);
  await connectLanguage(listeners);
  expect([i18n.language, i18n.dir(), localStorage.getItem(LANGUAGE_KEY)]).toEqual([
    language,
    direction,
    language,
  ]);
  // The app hears the language twice, once at once and once after the choice is stored; the user's
  // setting hears it once, after storing.
  expect(setAppLanguage.mock.calls).toEqual([[language], [language]]);
  expect(setUserLanguage.mock.calls).toEqual([[language]]);
});

test('a choice that cannot be stored changes nothing and tells nobody', async () => {
  await connectLanguage(listeners);
  // Connecting has already told both listeners, so their calls are cleared to count just those of
  // the failing change.
  setAppLanguage.mockClear();
  setUserLanguage.mockClear();
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  // Storing comes first in `changeLanguage`, so its failure leaves the language and the listeners
  // untouched.
  await expect(i18n.changeLanguage('en')).rejects.toThrow('full');
  expect(i18n.language).toBe('fa');
  expect(setAppLanguage).not.toHaveBeenCalled();
  expect(setUserLanguage).not.toHaveBeenCalled();
});

test('an unreadable store and failing listeners leave the app in Persian', async () => {
  jest.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('broken');
  });
  setAppLanguage.mockImplementation(() => {
    throw new Error('no module');
  });
  // One listener throws at once and the other rejects later; neither may make `connectLanguage`
  // fail.
  setUserLanguage.mockRejectedValue(new Error('offline'));
  await connectLanguage(listeners);
  expect(i18n.language).toBe('fa');
});

test('a switch renders again and renews t, also to the same language', async () => {
  // Collects the distinct `t` functions: one from the first render and one from each of the two
  // switches, which makes 3.
  const seen = new Set();
  function Label() {
    const { t } = useTranslation();
    seen.add(t);
    return t('common.retry');
  }
  render(<Label />);
  expect(screen.getByText('تلاش مجدد')).toBeTruthy();
  await act(() => i18n.changeLanguage('en'));
  expect(screen.getByText('Retry')).toBeTruthy();
  await act(() => i18n.changeLanguage('en'));
  expect(seen.size).toBe(3);
});

test('markers take values as they are', async () => {
  await i18n.changeLanguage('en');
  // `$&` would insert the matched marker if the value were a plain replacement string, and the
  // inserted `{{name}}` must not be filled a second time.
  expect(i18n.t('page.sentSuccess', { name: '<b>$& & {{name}}</b>' })).toContain(
    '<b>$& & {{name}}</b>',
  );
});

// An inherited name such as 'constructor' and a bare first part such as 'common' are no texts, and
// an empty default stays empty instead of giving way to the path.
test.each([
  ['constructor', 'default', 'default'],
  ['common', 'default', 'default'],
  ['common.date', '', ''],
  ['common.retry', 'default', 'تلاش مجدد'],
])('a lookup of %s with default %p gives %p', (path, defaultValue, text) => {
  expect(i18n.tMissing(path, defaultValue)).toBe(text);
});

test('a value without a text of its own shows the default, else its path', () => {
  expect(i18n.tValue('home.today.', 'toString', 'toString')).toBe('toString');
  expect(i18n.tValue('home.today.', 'new')).toBe('home.today.new');
});
