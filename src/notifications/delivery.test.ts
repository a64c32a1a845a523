/*
 * Runs delivery rounds and the inbox poll against a mocked gateway, and reads the stored positions
 * back from localStorage. Only the final display call is spied on, so the wording and the channels
 * run for real. The ids handled so far live in the memory of the delivery module and survive
 * `beforeEach`, so each test needs ids of its own.
 */
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import * as platform from '../platform/notifications';
import { pollUnifiedInbox, receiveNotifications } from './delivery';

jest.mock('../gateway/api', () => ({
  api: {
    getNotifications: jest.fn(),
    waitForNotifications: jest.fn(),
    markNotificationsDelivered: jest.fn(),
    getUnifiedInbox: jest.fn(),
  },
}));
const gateway = jest.mocked(api);
/**
 * Written out instead of imported, so that a renamed key fails here. On a phone, a new name would
 * lose the stored position.
 */
const CURSOR = 'velm_notification_delivery_cursor_v1';
const SINCE = 'velm_unified_inbox_since';
const answer = (data: unknown[], meta = {}) => ({ data, meta }) as never;
let shown: jest.SpyInstance;

beforeEach(() => {
  localStorage.clear();
  jest.resetAllMocks();
  // Has to follow `resetAllMocks`, which also removes the answers given to the mocks.
  gateway.markNotificationsDelivered.mockResolvedValue({});
  shown = jest.spyOn(platform, 'showNotification').mockResolvedValue('id');
});

describe('delivery rounds', () => {
  it('notes the position first, then shows what the long poll brings', async () => {
    // Nothing is stored yet, so the round takes the plain request, and 'old' is noted as backlog
    // without being shown.
    gateway.getNotifications.mockResolvedValue(answer([{ _id: 'old' }], { nextCursor: 'c1' }));
    expect(await receiveNotifications(i18n.t)).toEqual({ count: 0, bootstrapped: true });
    expect(shown).not.toHaveBeenCalled();

    const item = { _id: 'a1', title: 'سلام', data: { route: 'MissionDetail', missionId: 7 } };
    // The same item comes twice in one answer. It is shown once, but both copies are counted and
    // acknowledged.
    gateway.waitForNotifications.mockResolvedValue(answer([item, item], { nextCursor: 'c2' }));
    expect(await receiveNotifications(i18n.t)).toEqual({ count: 2, bootstrapped: false });
    expect(gateway.waitForNotifications).toHaveBeenCalledWith({ cursor: 'c1' });
    expect(shown).toHaveBeenCalledTimes(1);
    expect(shown.mock.calls[0][0]).toMatchObject({
      id: 'inbox-a1',
      channelId: 'velm_inbox',
      data: { screen: 'MissionDetail', missionId: '7', letterId: '' },
    });
    expect(gateway.markNotificationsDelivered).toHaveBeenCalledWith(['a1', 'a1']);
    expect(localStorage.getItem(CURSOR)).toBe('c2');
  });

  it('shows an item again after a failed display, and gives up after the second', async () => {
    // The flag alone sends the round straight to the long poll. No cursor is stored, which is why
    // null is expected further down.
    localStorage.setItem('velm_notification_delivery_bootstrapped_v1', '1');
    gateway.waitForNotifications.mockResolvedValue(answer([{ _id: 'b1' }], { nextCursor: 'c3' }));
    shown.mockRejectedValue(new Error('no room'));
    await expect(receiveNotifications(i18n.t)).rejects.toThrow('no room');
    await expect(receiveNotifications(i18n.t)).rejects.toThrow('no room');
    expect(shown).toHaveBeenCalledTimes(2);
    // A round that throws acknowledges nothing and leaves the cursor alone, so the next one asks
    // from the same position.
    expect(gateway.markNotificationsDelivered).not.toHaveBeenCalled();
    expect(localStorage.getItem(CURSOR)).toBeNull();

    // After the second failure b1 stays marked as seen. The third round therefore skips the
    // display, acknowledges the item and can move on.
    expect(await receiveNotifications(i18n.t)).toMatchObject({ count: 1 });
    expect(shown).toHaveBeenCalledTimes(2);
  });
});

it('moves the inbox position to the newest item when the server names none', async () => {
  localStorage.setItem('velm_unified_inbox_bootstrapped', '1');
  localStorage.setItem(SINCE, '2026-01-02T00:00:00.000Z');
  // 03:30 at +03:30 is midnight UTC on 3 January, which is the value expected below. The older
  // item comes last and must not pull the position back.
  const items = [
    { type: 'letter', createdAt: '2026-01-03T03:30:00+03:30' },
    { type: 'letter', createdAt: '2026-01-01T00:00:00Z' },
  ];
  gateway.getUnifiedInbox.mockResolvedValue(answer(items));
  await pollUnifiedInbox(i18n.t);
  expect(shown).toHaveBeenCalledTimes(2);
  expect(localStorage.getItem(SINCE)).toBe('2026-01-03T00:00:00.000Z');

  // An empty answer that names no position must leave the stored one as it is.
  gateway.getUnifiedInbox.mockResolvedValue(answer([]));
  await pollUnifiedInbox(i18n.t);
  expect(localStorage.getItem(SINCE)).toBe('2026-01-03T00:00:00.000Z');
});
