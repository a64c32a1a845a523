import { tell } from '../core/homeLineFixture';
import { i18n } from '../core/i18n';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import { attendanceLine } from './homeLine';

jest.mock('../gateway/api', () => ({ api: {} }));

/** A Monday in Tehran. */
const at = (clock: string) => `2026-05-04T${clock}:00+03:30`;
const punch = (type: string, clock: string) => ({
  type,
  timestamp: at(clock),
  workPlaceId: { _id: 'vanak', name: 'Vanak' },
});

interface Day {
  checks?: object;
  mission?: object;
  leave?: object;
  sample?: object;
  places?: (string | object | null)[];
}

/** The card at half past three; what isn't given is empty. */
function card({ checks = [], mission, leave, sample, places = [{ _id: 'vanak' }, null, {}] }: Day) {
  Object.assign(api, {
    getMyTodayChecks: async () => ({ data: checks }),
    getMyActiveMission: async () => ({ data: mission }),
    getMyActiveLeave: async () => ({ data: leave }),
    getMyLatestLocationLog: async () => ({ data: sample }),
    getMySettings: async () => ({ data: { allowedWorkPlaceIds: places } }),
  });
  return tell(attendanceLine, Date.parse(at('15:30')));
}

beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, Day, string, string]>([
  [
    'a day with a break',
    { checks: [punch('enter', '13:00'), punch('exit', '12:00'), punch('enter', '08:00')] },
    'Vanak · 2h 30m on site · Today 6h 30m worked',
    colors.systemGreen,
  ],
  [
    'an exit without an enter, then an hour at work',
    { checks: { checks: [punch('enter', '14:30'), punch('exit', '07:00')] } },
    'Vanak · 1h 0m on site · Today 1h 0m worked',
    colors.systemGreen,
  ],
  [
    'a second enter does not take the first hours away',
    { checks: [punch('enter', '15:20'), punch('enter', '13:30')] },
    'Vanak · 10 min on site · Today 2h 0m worked',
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
    { checks: [punch('enter', '08:00')], places: [] },
    'No work place assigned',
    colors.systemOrange,
  ],
  [
    'seen outside 29 minutes ago',
    { checks: [punch('enter', '15:30')], sample: { timestamp: at('15:01'), inside: false } },
    'Latest reported position is outside the workplace. Open the app to refresh GPS or use manual exit if needed.',
    colors.systemOrange,
  ],
  [
    'seen outside half an hour ago',
    { checks: [punch('enter', '15:30')], sample: { timestamp: at('15:00'), inside: false } },
    'Vanak · Just arrived',
    colors.systemGreen,
  ],
  [
    'a mission comes before a leave',
    { mission: { city: 'Shiraz' }, leave: { to: at('18:00') } },
    'Mission: Shiraz',
    colors.systemBlue,
  ],
  [
    'a leave with its end',
    { leave: { to: at('18:05') } },
    'On leave until May 4, 06:05 PM',
    colors.systemIndigo,
  ],
  [
    'a leave whose end is unreadable',
    { leave: { to: 'soon' } },
    'Within an approved leave window',
    colors.systemIndigo,
  ],
  ['nothing yet', {}, 'No check-in recorded today yet', colors.systemGreen],
])('%s', async (_case, day, text, color) => {
  const said = await card(day);
  // Newer Intl data put a narrow blank before AM and PM.
  expect(said.text?.toString().replace(/\u202f/g, ' ')).toBe(text);
  expect(said.color).toBe(color);
});
