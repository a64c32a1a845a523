import { draftOf, problemsOf, requestOf, type LeaveDraft } from './newRequest';

const NOW = Date.parse('2026-05-04T10:00:00+03:30');
const DAILY = draftOf({
  managerId: 'boss',
  successorId: 'friend',
  fromDate: '2026-05-04',
  toDate: '2026-05-06',
});
const HOURLY: LeaveDraft = { ...DAILY, type: 'hourly', toDate: '2026-05-04', fromTime: '10:30' };

const problems = (draft: LeaveDraft) =>
  Object.fromEntries(Object.entries(problemsOf(draft, NOW)).filter(([, problem]) => problem));

test.each<[string, LeaveDraft, object]>([
  ['whole days', DAILY, {}],
  ['one day', { ...DAILY, toDate: '2026-05-04' }, {}],
  [
    'nobody chosen',
    { ...DAILY, managerId: '', successorId: '' },
    { managerId: 'leave.managerRequired', successorId: 'leave.successorRequired' },
  ],
  ['sick without a successor', { ...DAILY, category: 'sick', successorId: '' }, {}],
  ['the end first', { ...DAILY, toDate: '2026-05-03' }, { toDate: 'leave.endAfterStartError' }],
  ['hours without a successor', { ...HOURLY, successorId: '' }, {}],
  [
    'hours over two days',
    { ...HOURLY, toDate: '2026-05-05', toTime: '08:00' },
    { toDate: 'leave.hourlySameDayError' },
  ],
  ['no hours at all', { ...HOURLY, toTime: '10:30' }, { toTime: 'leave.timeOrderError' }],
  ['an unknown hour', { ...HOURLY, toTime: '25:00' }, { toTime: 'leave.timeFormatError' }],
  ['begun a minute ago', { ...HOURLY, fromTime: '09:59' }, {}],
  [
    'begun two minutes ago',
    { ...HOURLY, fromTime: '09:58' },
    { fromTime: 'leave.hourlyFutureOnlyError' },
  ],
])('%s', (_case, draft, expected) => {
  expect(problems(draft)).toEqual(expected);
});

test('only what belongs to the chosen kind of leave is sent', () => {
  expect(JSON.parse(JSON.stringify(requestOf({ ...HOURLY, reason: ' \n' })))).toEqual({
    from: '2026-05-04T07:00:00.000Z',
    to: '2026-05-04T13:30:00.000Z',
    type: 'hourly',
    category: 'entitlement',
    managerId: 'boss',
  });
  expect(requestOf({ ...DAILY, reason: ' a trip ' })).toEqual({
    from: '2026-05-04',
    to: '2026-05-06',
    type: 'annual',
    category: 'entitlement',
    managerId: 'boss',
    successorId: 'friend',
    reason: 'a trip',
  });
});
