import { i18n } from '../../core/i18n';
import { destinationFault, requestFault, timeFault } from './checks';
import { buildMissionRequest, draftFromMission, emptyDraft, type MissionDraft } from './draft';

const IBAN = `IR${'12'.repeat(12)}`;
const OTHER_IBAN = `IR${'34'.repeat(12)}`;
const profile = [{ label: '', value: IBAN }];

// 14 Ordibehesht 1405, ten in the morning.
const NOW = new Date(2026, 4, 4, 10);

const daily: MissionDraft = {
  ...emptyDraft(profile),
  ...{ organizationId: 'o1', department: 'legal', managerId: 'u2', ccUserIds: ['u3'] },
  ...{ originProvince: 'تهران', originCity: 'تهران ', province: 'فارس', city: 'شیراز' },
  ...{ subject: ' بازدید', reason: 'قرارداد ', startDate: '2026-05-10', endDate: '2026-05-12' },
  ...{ workHoursStart: '11:00', hourlyAllowanceItems: ['lunch'], accommodationType: 'hotel' },
};
const hourly: MissionDraft = {
  ...daily,
  ...{ missionType: 'hourly', endDate: '2026-05-10', workHoursEnd: ' 17:45 ' },
};

const keyOf = (fault: string | undefined) => fault?.split(' ')[0] ?? 'fine';
const t = ((key: string, values?: object) =>
  [key, ...Object.values(values ?? {})].join(' ')) as typeof i18n.t;
const words = { t, language: 'fa' as const };

test.each<[string, MissionDraft, Partial<MissionDraft>]>([
  ['fine', daily, {}],
  ['fine', daily, { startDate: '2026-04-21' }],
  ['organizationRequiredError', daily, { organizationId: '', city: '' }],
  ['fillAllError', daily, { city: ' ' }],
  ['fillAllError', daily, { reason: '', shebaChoice: 'IR1' }],
  ['shebaInvalidError', daily, { shebaChoice: '__custom__', customSheba: 'IR 12' }],
  ['currentMonthOnlyError', daily, { startDate: '2026-04-20' }],
  ['currentMonthOnlyError', daily, { endDate: '2026-06-22' }],
  ['sameMonthOnlyError', daily, { endDate: '2026-05-22' }],
  ['endAfterStartError', daily, { endDate: '2026-05-09' }],
  ['fine', hourly, {}],
  ['fillAllError', hourly, { workHoursEnd: '' }],
  ['timeFormatError', hourly, { workHoursEnd: '9:00' }],
  ['midnightNotAllowedError', hourly, { workHoursStart: '00:00' }],
  ['fine', hourly, { workHoursEnd: '23:59' }],
  ['startTooSoonError', hourly, { startDate: '2026-05-03' }],
  ['hourlySingleDayError', hourly, { endDate: '2026-05-11' }],
  ['fine', hourly, { hourlyAllowanceItems: ['a', 'b', 'c'] }],
  ['hourlyAllItemsNotAllowedError', hourly, { hourlyAllowanceItems: ['a', 'b', 'c', 'd'] }],
])('%s', (expected, draft, change) => {
  const fault = requestFault({ ...draft, ...change }, words, NOW);
  expect(keyOf(fault).replace('missionCreate.', '')).toBe(expected);
});

test('an hourly mission starts a quarter of an hour ahead', () => {
  const today = { ...hourly, startDate: '2026-05-04', endDate: '2026-05-04' };
  expect(requestFault({ ...today, workHoursStart: '10:15' }, words, NOW)).toBeUndefined();
  expect(requestFault({ ...today, workHoursStart: '10:14' }, words, NOW)).toMatch(/۱۴۰۵\/۰۲\/۱۴/);
});

test('each step asks for its own part', () => {
  expect(destinationFault({ ...daily, managerId: '' }, t)).toBeUndefined();
  expect(keyOf(destinationFault({ ...daily, department: '' }, t))).toMatch('stepDestinationError');
  expect(timeFault({ ...hourly, subject: '', endDate: '2026-05-11' }, t)).toBeUndefined();
  expect(keyOf(timeFault({ ...daily, endDate: '' }, t))).toMatch('stepTimeError');
  expect(keyOf(timeFault({ ...daily, endDate: '2026-05-01' }, t))).toMatch('endAfterStartError');
});

test('a daily mission goes with fixed hours, an hourly one without journey and stay', () => {
  expect(buildMissionRequest(daily)).toEqual({
    ...{ missionType: 'daily', organizationId: 'o1', department: 'legal', sheba: IBAN },
    ...{ originProvince: 'تهران', originCity: 'تهران', province: 'فارس', city: 'شیراز' },
    ...{ subject: 'بازدید', reason: 'قرارداد', managerId: 'u2', ccUserIds: ['u3'] },
    ...{ startDate: '2026-05-10T00:00:00.000Z', endDate: '2026-05-12T00:00:00.000Z' },
    ...{ workHoursStart: '09:00', workHoursEnd: '21:00', hourlyAllowanceItems: [] },
    ...{ intercityTransportType: 'personal_car', accommodationType: 'hotel' },
  });
  expect(buildMissionRequest(hourly)).toMatchObject({
    ...{ workHoursStart: '11:00', workHoursEnd: '17:45', hourlyAllowanceItems: ['lunch'] },
    ...{ intercityTransportType: 'online_taxi', accommodationType: 'none' },
  });
});

test('a stored mission fills the form that it came from', () => {
  const stored = buildMissionRequest(daily);
  const { managerId, ccUserIds, ...rest } = stored;
  const mission = {
    ...rest,
    managerId: { _id: managerId, name: 'x' },
    ccRecipients: [...ccUserIds.map((userId) => ({ userId })), { userId: null }],
  };
  const filled = draftFromMission(mission, emptyDraft(profile), profile);
  expect(buildMissionRequest(filled)).toEqual(stored);

  const old = { sheba: OTHER_IBAN, hasAccommodation: true, department: 'space' };
  expect(draftFromMission(old, daily, profile)).toMatchObject({
    ...{ shebaChoice: '__custom__', customSheba: OTHER_IBAN, organizationId: 'o1' },
    ...{ accommodationType: 'company_residence', department: '', workHoursEnd: '19:00' },
  });
});
