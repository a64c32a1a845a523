/*
 * Checks that a page rings exactly once, by counting how often `showPageNotification` falls back
 * to the app's own notification.
 */
import * as nativeModules from '../platform/nativeModules';
import * as platform from '../platform/notifications';
import { showPageNotification } from './channels';

/**
 * Also serves as the module's `log`, so every row shows that a throwing log doesn't stop the page.
 */
const fail = () => {
  throw new Error('no channel');
};

// A native method without a promise answers with nothing, and the page must not ring twice.
it.each([
  ['that answers with nothing', () => undefined, 0],
  ['that fails later', () => Promise.reject(new Error('no channel')), 0],
  ['that fails at once', fail, 1],
  ['without the method', undefined, 1],
])('rings a page once with a notifier %s', async (_case, notify, shownByApp) => {
  jest
    .spyOn(nativeModules, 'nativeModule')
    .mockReturnValue({ showPageNotification: notify, log: fail } as never);
  // Spying again returns the existing spy, so its count is cleared for each row.
  const shown = jest.spyOn(platform, 'showNotification').mockClear().mockResolvedValue('id');
  await showPageNotification('Page', 'Sara paged you.');
  expect(shown).toHaveBeenCalledTimes(shownByApp);
});
