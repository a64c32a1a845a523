/*
 * Feeds a row of pending counts to the poll and checks which of them raise a notification, and
 * with what text. The gateway and the notifications are mocked, while the session is real, because
 * the poll remembers its last count per session. That memory lasts between calls, so the order of
 * the counts matters.
 */
import { api } from '../../../gateway/api';
import { beginSession } from '../../../gateway/currentSession';
import { showNotification } from '../../../platform/notifications';
import { pollTableSoccerNotifications } from './challengeAlert';

jest.mock('../../../gateway/api', () => ({ api: { getTableSoccerChallenges: jest.fn() } }));
jest.mock('../../../platform/notifications', () => ({
  createNotificationChannel: jest.fn(),
  showNotification: jest.fn(),
}));
jest.mock('../../../platform/permissions', () => ({ requestPermission: jest.fn() }));

const getChallenges = jest.mocked(api.getTableSoccerChallenges);
const shown = jest.mocked(showNotification);

async function alertFor(pendingCount: number | Error) {
  shown.mockClear();
  if (pendingCount instanceof Error) getChallenges.mockRejectedValueOnce(pendingCount);
  else getChallenges.mockResolvedValueOnce({ pendingCount });
  await pollTableSoccerNotifications().catch(() => {});
  return shown.mock.calls[0]?.[0].body;
}

test('more challenges than before are told, once and to each player anew', async () => {
  const told = [];
  // The failed poll leaves the remembered 2 alone, so the next 2 stays silent. The fall to 1 is
  // remembered, which makes the last 2 news again.
  for (const count of [2, 2, new Error(), 2, 3, 1, 2]) told.push(await alertFor(count));
  const many = (count: number) => `${count} چالش در انتظار`;
  expect(told).toEqual([many(2), undefined, undefined, undefined, many(3), undefined, many(2)]);
  beginSession();
  expect(await alertFor(1)).toBe('یک چالش تازه داری!');
});
