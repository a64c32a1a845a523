import { i18n } from '../core/i18n';
import { colors } from '../core/theme';
import { EMPTY_SNAPSHOT } from './emptySnapshot';
import { buildHomeDashboard } from './homeDashboard';
import type { HomeSnapshot } from './homeSnapshot';

/** A Monday in Tehran. */
const at = (clock: string) => `2026-05-04T${clock}:00+03:30`;
const punch = (type: string, clock: string) => ({
  type,
  timestamp: at(clock),
  workPlaceId: { _id: 'vanak', name: 'Vanak' },
});
const dashboard = (snapshot: Partial<HomeSnapshot>, clock = '15:30', user = {}) =>
  buildHomeDashboard(
    { ...EMPTY_SNAPSHOT, allowedWorkPlaceIds: ['vanak'], ...snapshot },
    user,
    i18n.t,
    Date.parse(at(clock)),
  )!;

beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, Partial<HomeSnapshot>, string, string]>([
  [
    'a day with a break',
    { checks: [punch('enter', '13:00'), punch('exit', '12:00'), punch('enter', '08:00')] },
    'Vanak · 2h 30m on site · Today 6h 30m worked',
    colors.systemGreen,
  ],
  [
    'an exit without an enter, then an hour at work',
    { checks: [punch('enter', '14:30'), punch('exit', '07:00')] },
    'Vanak · 1h 0m on site · Today 1h 0m worked',
    colors.systemGreen,
  ],
  [
    'a second enter counts anew',
    { checks: [punch('enter', '14:31'), punch('enter', '08:00')] },
    'Vanak · 59 min on site · Today 0h 59m worked',
    colors.systemGreen,
  ],
  ['just now', { checks: [punch('enter', '15:30')] }, 'Vanak · Just arrived', colors.systemGreen],
  [
    'after work',
    { checks: [punch('exit', '15:00'), punch('enter', '08:00')] },
    'Away from workplace · Today 7h 0m worked',
    colors.systemOrange,
  ],
  [
    'no allowed workplace',
    { checks: [punch('enter', '08:00')], allowedWorkPlaceIds: [] },
    'No work place assigned',
    colors.systemOrange,
  ],
  [
    'seen outside 29 minutes ago',
    {
      checks: [punch('enter', '15:30')],
      latestLocationLog: { timestamp: at('15:01'), inside: false },
    },
    'Latest reported position is outside the workplace. Open the app to refresh GPS or use manual exit if needed.',
    colors.systemOrange,
  ],
  [
    'seen outside half an hour ago',
    {
      checks: [punch('enter', '15:30')],
      latestLocationLog: { timestamp: at('15:00'), inside: false },
    },
    'Vanak · Just arrived',
    colors.systemGreen,
  ],
  [
    'a mission comes before a leave',
    { activeMission: { city: 'Shiraz' }, activeLeave: { to: at('18:00') } },
    'Mission: Shiraz',
    colors.systemBlue,
  ],
  [
    'a leave with its end',
    { activeLeave: { to: at('18:05') } },
    'On leave until May 4, 06:05 PM',
    colors.systemIndigo,
  ],
  [
    'a leave whose end is unreadable',
    { activeLeave: { to: 'soon' } },
    'Within an approved leave window',
    colors.systemIndigo,
  ],
  ['nothing yet', {}, 'No check-in recorded today yet', colors.systemGreen],
])('attendance line: %s', (_case, snapshot, text, accent) => {
  const { attendanceDetail, attendanceAccent } = dashboard(snapshot);
  // Newer Intl data put a narrow blank before AM and PM.
  expect(attendanceDetail.replace(/\u202f/g, ' ')).toBe(text);
  expect(attendanceAccent).toBe(accent);
});

test('the next booking is the earliest one ahead, whichever way its start is written', () => {
  const booking = (day: string, slotStart: string, status = 'Approved', roomName = '') => ({
    date: `${day}T00:00:00.000Z`,
    slotStart,
    status,
    roomName,
  });
  const bookings = [
    booking('2026-05-04', '10:00'),
    booking('2026-05-04', '9:30', 'pending', 'Atlas'),
    booking('2026-05-04', '8:00', 'cancelled'),
    booking('2026-05-05', '09:00'),
  ];
  const meeting = (clock: string) => {
    const { meetingDetail, todayItems } = dashboard({ bookings }, clock);
    return [meetingDetail, ...todayItems.map((item) => item.text)];
  };
  expect(meeting('09:30')).toEqual(['9:30 · Atlas', 'Meeting today at 9:30']);
  expect(meeting('09:31')).toEqual(['Next: 10:00', 'Meeting today at 10:00']);
  expect(meeting('10:01')).toEqual(['Next: 09:00']);
  expect(dashboard({}).meetingDetail).toBe('No upcoming booking');
});

const ORDER = { restaurantId: { _id: 'baharan' } };
test.each<[string, Partial<HomeSnapshot>, string, boolean]>([
  ['open', { foodDay: {} }, 'You can order lunch today', true],
  ['closed', { foodDay: { canOrder: false } }, "Today's order window is closed", false],
  ['barred', { foodDay: {}, foodBlocked: true }, 'Food ordering is temporarily disabled', false],
  ['ordered', { foodDay: {}, foodOrderToday: ORDER }, "Today's order is placed", false],
  [
    'delivered',
    {
      foodDay: { canOrder: false, restaurantArrivedIds: ['baharan'] },
      foodOrderToday: ORDER,
    },
    "Today's order window is closed",
    false,
  ],
  ['no lunch planned', {}, 'Daily lunch orders', false],
])('lunch: %s', (_case, snapshot, text, isTask) => {
  const { foodDetail, todayItems } = dashboard(snapshot);
  expect(foodDetail).toBe(text);
  expect(todayItems.some((item) => item.key === 'food')).toBe(isTask);
});

test('what waits for the user is counted and listed in a fixed order', () => {
  const { todayItems, financeDetail, pageDetail } = dashboard({
    correspondenceUnread: { inbox: '2', cc: 1 },
    pageInbox: [
      { _id: 'a', readAt: null },
      { _id: 'b', readAt: at('09:00') },
    ],
    financeAdvance: [{ status: 'pending_hr' }, { status: 'pending_ceo' }, { status: 'paid' }],
  });
  expect(todayItems.map(({ text, screen }) => [text, screen])).toEqual([
    ['3 unread letters', 'Correspondence'],
    ['1 new pages', 'Page'],
    ['1 finance requests pending', 'Finance'],
  ]);
  expect([financeDetail, pageDetail]).toEqual(['1 advance request(s) pending', '1 unread pages']);
});

test('greets by the first name, and shows the leave balance in the snapshot’s language', () => {
  const quota = { daysPerMonth: 2.5, daysUsedInMonth: 1 };
  const english = dashboard({ leaveQuota: quota }, '10:00', { name: '  Sara  Mohammadi ' });
  expect(english.heroLine).toBe('Hi Sara — your snapshot is on the cards below.');
  expect(english.leaveDetail).toBe('1 day, 4 hours leave left this month');
  expect(dashboard({ leaveQuota: quota, lang: 'fa' }).leaveDetail).toContain('1 روز و 4 ساعت');
  expect(dashboard({ leaveQuota: {} }).leaveDetail).toBe('Leave balance unavailable');
});
