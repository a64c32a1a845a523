import { i18n } from '../core/i18n';
import type { LeaveRequest } from '../gateway/endpoints/leave';
import { draftOf } from './newRequest';
import { canEndEarly, durationOf, momentOf, prefillOf } from './requests';

const leave = (from?: string, to?: string, type = 'annual'): LeaveRequest => ({
  _id: '1',
  type,
  from,
  to,
});

test.each([
  ['one day', leave('2026-05-04', '2026-05-04'), '1 days'],
  ['three days', leave('2026-05-04', '2026-05-06'), '3 days'],
  ['the same as instants', leave('2026-05-03T20:30:00.000Z', '2026-05-06T20:29:59.999Z'), '3 days'],
  ['just under a day and a half', leave('2026-05-04T00:00Z', '2026-05-05T11:59Z'), '1 days'],
  ['no time between two instants', leave('2026-05-04T00:00Z', '2026-05-04T00:00Z'), '—'],
  ['an end that is missing', leave('2026-05-04'), '—'],
  ['hours', leave('2026-05-04T08:00Z', '2026-05-04T09:30Z', 'hourly'), '1.5 hours'],
])('%s', async (_case, request, duration) => {
  await i18n.changeLanguage('en');
  expect(durationOf(request, i18n.t)).toBe(duration);
});

test('whole days read as dates, hours with their clock in Tehran', () => {
  const from = '2026-05-04T21:00:00.000Z';
  const read = (type: string, language: string) =>
    momentOf(leave(from, from, type), 'from', language).replace(/\s/g, ' ');
  expect(read('annual', 'en')).toBe('2026/05/05');
  expect(read('hourly', 'en')).toBe('5/5/26, 12:30 AM');
  expect(read('annual', 'fa')).toBe('۱۴۰۵/۰۲/۱۵');
  expect(read('hourly', 'fa')).toBe('۱۴۰۵/۰۲/۱۵، ۰۰:۳۰');
  expect(momentOf(leave('?', '', 'hourly'), 'from', 'en')).toBe('—');
});

test('an approved leave can be ended until its last day is over', () => {
  const request = { ...leave('2026-05-04', '2026-05-06'), status: 'approved' };
  expect(canEndEarly(request, Date.parse('2026-05-06T23:59:00+03:30'))).toBe(true);
  expect(canEndEarly(request, Date.parse('2026-05-07T00:00:00+03:30'))).toBe(false);
  expect(canEndEarly({ ...request, status: 'pending_hr' }, 0)).toBe(false);
});

test('a leave that was just ended is over, also on a phone that is a second behind', () => {
  const ended = new Date(Date.now() + 1000).toISOString();
  expect(canEndEarly({ ...leave('2026-05-04', ended), status: 'approved' })).toBe(false);
});

test('a forgotten request comes back to the form as it was', () => {
  const request: LeaveRequest = {
    ...leave('2026-05-04T20:30:00.000Z', '2026-05-05T05:00:00.000Z', 'hourly'),
    category: 'sick',
    managerId: { _id: 'boss', name: 'Hossein' },
    successorId: 'friend',
  };
  expect(draftOf(prefillOf(request))).toEqual({
    type: 'hourly',
    category: 'sick',
    managerId: 'boss',
    successorId: 'friend',
    fromDate: '2026-05-05',
    toDate: '2026-05-05',
    fromTime: '00:00',
    toTime: '08:30',
    reason: '',
  });
});
