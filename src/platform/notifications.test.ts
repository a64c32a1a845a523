/*
 * Exercises showing, replacing, pressing, scheduling and cancelling notifications against the
 * browser's simulated shade. The shade is shared by all tests, so each begins by granting the
 * permission and emptying it.
 */
import { bringAppToFront, coverApp } from './browser/foreground';
import { keepSchedule, press, shownNotifications } from './browser/notificationShade';
import { setPermission } from './browser/permissionRequests';
import {
  cancelNotification,
  onNotificationPress,
  scheduleNotification,
  showNotification,
} from './notifications';

const DAY = 24 * 60 * 60 * 1000;
const notice = { title: 'Title', body: 'Body', channelId: 'velm_session' };
const titles = () => shownNotifications().map(({ title }) => title);

beforeEach(() => {
  setPermission('notifications', 'granted');
  for (const { id } of shownNotifications()) void cancelNotification(id);
});

test('the same id replaces, and a press is heard only in front', async () => {
  await showNotification({ ...notice, id: 'one', title: 'Old' });
  await showNotification({ ...notice, id: 'two', title: 'Other' });
  await showNotification({ ...notice, id: 'one', title: 'New', data: { route: 'Page' } });
  // The replacement keeps the place of the one it replaces.
  expect(titles()).toEqual(['New', 'Other']);

  const heard: unknown[] = [];
  const stop = onNotificationPress((data) => heard.push(data));
  press('one');
  // With the app covered, the second press still takes its notification away but reaches no
  // handler.
  coverApp(() => {});
  press('two');
  stop();
  expect(heard).toEqual([{ route: 'Page' }]);
  expect(titles()).toEqual([]);
});

test('without the permission nothing shows', async () => {
  setPermission('notifications', 'denied');
  await showNotification(notice);
  expect(titles()).toEqual([]);
});

test('a reminder weeks ahead waits, also over a restart, and can be taken back', async () => {
  jest.useFakeTimers();
  // 53 days are about 4.58 billion milliseconds, more than the 2,147,483,647 a single `setTimeout`
  // can hold; a longer delay would fire almost at once, which the two seconds below would reveal.
  const due = Date.now() + 53 * DAY;
  await scheduleNotification({ ...notice, id: 'expiring', title: 'Early' }, due - DAY);
  await scheduleNotification({ ...notice, id: 'expiring', title: 'Expiring' }, due);
  await scheduleNotification({ ...notice, id: 'cancelled' }, due);
  await cancelNotification('cancelled');
  jest.advanceTimersByTime(2000);
  expect(titles()).toEqual([]);

  // Plays the restart: timers in memory are gone, so `keepSchedule` has to work from what was
  // stored.
  jest.clearAllTimers();
  jest.setSystemTime(due);
  keepSchedule();
  // One title proves that the second schedule replaced "Early", which would also be due by now.
  expect(titles()).toEqual(['Expiring']);
  jest.useRealTimers();
  bringAppToFront();
});
