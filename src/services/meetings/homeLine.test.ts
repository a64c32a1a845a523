import { tell } from '../../core/homeLineFixture';
import { i18n } from '../../core/i18n';
import { api } from '../../gateway/api';
import { meetingsLine } from './homeLine';

jest.mock('../../gateway/api', () => ({ api: {} }));

const booking = (day: string, slotStart: string, status = 'Approved', roomName = '') => ({
  date: `${day}T00:00:00.000Z`,
  slotStart,
  status,
  roomName,
});
const BOOKINGS = [
  booking('2026-05-04', '10:00'),
  booking('2026-05-04', '9:30', 'pending', 'Atlas'),
  booking('2026-05-04', '8:00', 'cancelled'),
  booking('2026-05-05', '09:00'),
];

beforeAll(() => i18n.changeLanguage('en'));

test.each([
  ['2026-05-04T09:30', '9:30 · Atlas', 'Meeting today at 9:30'],
  ['2026-05-04T09:31', 'Next: 10:00', 'Meeting today at 10:00'],
  ['2026-05-04T10:01', 'Next: 09:00', ''],
  ['2026-05-05T09:01', 'No upcoming booking', ''],
])('at %s the next booking is the earliest one ahead', async (now, text, task) => {
  Object.assign(api, { getRoomBookingsMy: async () => ({ data: BOOKINGS }) });
  expect(await tell(meetingsLine, Date.parse(`${now}:00+03:30`))).toMatchObject({ text, task });
});
