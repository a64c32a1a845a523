import { api } from '../gateway/api';
import { hasPermission } from '../platform/permissions';
import { trackingNotice, trackingStatus } from './trackingStatus';

jest.mock('../gateway/api', () => ({ api: { getTrackingState: jest.fn() } }));
jest.mock('../platform/permissions', () => ({ hasPermission: jest.fn() }));

const OFF = 'non_mission_tracking_disabled';

test.each<[string, object, boolean, unknown[]]>([
  ['on a mission', { resolution: { state: 'mission' } }, true, ['home.trackingMissionTitle']],
  [
    'on a mission without permission',
    { resolution: { state: 'mission' } },
    false,
    ['home.trackingMissionTitle', 'home.trackingMissionGpsOff'],
  ],
  [
    'switched off',
    { resolution: { state: 'inactive', reason: OFF } },
    false,
    ['home.trackingOffTitle'],
  ],
  ['on leave', { resolution: { state: 'leave' } }, true, ['home.trackingLeaveTitle']],
  ['at work, told the older way', { state: 'attendance' }, true, ['home.trackingAttendanceTitle']],
  ['after work', { resolution: { state: 'inactive', reason: 'checked_out' } }, true, []],
])('%s', async (_case, data, allowed, texts) => {
  jest.mocked(hasPermission).mockResolvedValue(allowed);
  for (const answer of [{ data }, data]) {
    jest.mocked(api.getTrackingState).mockResolvedValue(answer);
    const notice = trackingNotice(await trackingStatus.load());
    expect([notice?.titleKey, notice?.warningKey].filter(Boolean)).toEqual(texts);
  }
});
