import { i18n } from '../../core/i18n';
import { problemsOf, STEP_FIELDS } from './checks';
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

/** The first thing that is wrong, step by step: where, and what. */
function firstProblem(draft: MissionDraft): string {
  const problems = problemsOf(draft, NOW);
  const name = STEP_FIELDS.flat().find((field) => problems[field]);
  const problem = name && problems[name];
  if (!problem) return 'fine';
  const text = typeof problem === 'string' ? i18n.t(problem) : problem(i18n.t);
  return `${name}: ${text}`;
}

const EMPTY = 'Fill this in';
beforeAll(() => i18n.changeLanguage('en'));

test.each<[string, MissionDraft, Partial<MissionDraft>]>([
  ['fine', daily, {}],
  ['fine', daily, { startDate: '2026-04-21' }],
  ['organizationId: Select the mission company', daily, { organizationId: '', city: '' }],
  [`city: ${EMPTY}`, daily, { city: ' ', reason: '' }],
  [`department: ${EMPTY}`, daily, { department: '', endDate: '' }],
  [`endDate: ${EMPTY}`, daily, { endDate: '' }],
  [`managerId: ${EMPTY}`, daily, { managerId: '' }],
  ['customSheba: Enter a valid IBAN', daily, { shebaChoice: '__custom__', customSheba: 'IR 12' }],
  ['startDate: Mission dates must be in', daily, { startDate: '2026-04-20' }],
  ['endDate: Mission dates must be in', daily, { endDate: '2026-06-22' }],
  ['endDate: A mission cannot span two months', daily, { endDate: '2026-05-22' }],
  ['endDate: End date must be after', daily, { endDate: '2026-05-09' }],
  ['fine', hourly, {}],
  ['workHoursEnd: Enter start and end time', hourly, { workHoursEnd: '9:00' }],
  ['workHoursStart: 00:00 is not allowed', hourly, { workHoursStart: '00:00' }],
  ['fine', hourly, { workHoursEnd: '23:59' }],
  ['workHoursEnd: End time must be after', hourly, { workHoursEnd: '10:30' }],
  ['workHoursStart: Mission start must be', hourly, { startDate: '2026-05-03' }],
  ['fine', hourly, { hourlyAllowanceItems: ['a', 'b', 'c'] }],
  ['hourlyAllowanceItems: Selecting all', hourly, { hourlyAllowanceItems: ['a', 'b', 'c', 'd'] }],
])('%s', (expected, draft, change) => {
  expect(firstProblem({ ...draft, ...change })).toMatch(expected);
});

test('an hourly mission starts a quarter of an hour ahead', async () => {
  const today = { ...hourly, startDate: '2026-05-04', endDate: '2026-05-04' };
  expect(firstProblem({ ...today, workHoursStart: '10:15' })).toBe('fine');
  await i18n.changeLanguage('fa');
  expect(firstProblem({ ...today, workHoursStart: '10:14' })).toMatch(/۱۴۰۵\/۰۲\/۱۴/);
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
