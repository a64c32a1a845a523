/*
 * Checks the helpers behind the processing forms and the carton list without rendering anything.
 * Problem maps are mostly reduced to the names of the failing fields, so those tests don't depend
 * on message keys. Session and receipt drafts start from `sessionDraft` and
 * `receiptDraftFromTruck`, and each case changes just the fields it is about.
 */
import { receiptDraftFromTruck } from '../../domain/processing';
import { cartonPage, findCartons, sumOf } from './cartons';
import {
  codeOf,
  factoryBody,
  factoryProblems,
  settingsBody,
  settingsProblems,
} from './factoryForm';
import { receiptBody, receiptProblems } from './receipts';
import { sessionBody, sessionDraft, sessionProblems } from './sessionForm';

/**
 * A problem map has keys for passing fields too, with a falsy value, so the keys alone would not
 * tell what failed.
 */
const found = (problems: object) =>
  Object.entries(problems).flatMap(([field, problem]) => (problem ? [field] : []));

// The second and third rows differ only in "123": an existing factory may leave its English name
// empty, but not fill it with digits. In the last row a single space counts as no name.
test.each([
  [true, 'وارنو', '', ['englishName']],
  [false, 'وارنو', '', []],
  [false, 'وارنو', '123', ['englishName']],
  [true, ' ', 'Varno', ['name']],
])('new factory %s, named "%s" and "%s", lacks %j', (isNew, name, englishName, expected) => {
  expect(found(factoryProblems(isNew)({ name, englishName }))).toEqual(expected);
});

test('a factory keeps its code until its English name says another', () => {
  expect(factoryBody({ name: ' وارنو ', englishName: '' }, 'VA')).toEqual({
    name: 'وارنو',
    code: 'VA',
  });
  // Latin letters outrank the stored code, so "Pelmar" gives PE although VA was passed in.
  expect(codeOf({ name: '', englishName: 'Pelmar' }, 'VA')).toBe('PE');
});

test('an emptied glaze counts as 3 percent, and what is no number is not sent', () => {
  const draft = { unloadMinutesPerTruck: '', glazePercent: '', bodyLossPercent: '2.5' };
  expect(settingsBody(draft)).toEqual({
    unloadMinutesPerTruck: null,
    glazePercent: 3,
    bodyLossPercent: 2.5,
  });
  // The comma in "1,250" groups thousands, and Persian digits with their own decimal mark are read
  // as 3.5.
  expect(settingsBody({ ...draft, unloadMinutesPerTruck: '1,250', glazePercent: '۳٫۵' })).toEqual({
    unloadMinutesPerTruck: 1250,
    glazePercent: 3.5,
    bodyLossPercent: 2.5,
  });
  // A comma before a single digit groups no thousands, so "3,5" is a problem and is not taken for
  // 35.
  expect(found(settingsProblems({ ...draft, glazePercent: '3,5' }))).toEqual(['glazePercent']);
});

// An empty weight goes out as 0 and a negative one passes as it is; the check refuses only what
// can't be read as a number.
test.each([
  ['', 0],
  ['-2', -2],
  ['1.5', 1.5],
])('a box weight of "%s" is sent as %d', (boxWeightKg, expected) => {
  const draft = { ...sessionDraft(), contractName: ' A ', boxWeightKg };
  expect(sessionProblems(draft)).toEqual({ contractName: false, boxWeightKg: false });
  expect(sessionBody(draft)).toMatchObject({ contractName: 'A', boxWeightKg: expected });
});

test('a session without its name or with a box of letters is not sent', () => {
  expect(found(sessionProblems({ ...sessionDraft(), boxWeightKg: 'one' }))).toEqual([
    'contractName',
    'boxWeightKg',
  ]);
});

describe('receipts', () => {
  const empty = receiptDraftFromTruck({});

  test('a day without a time is its first minute, and a time without a day is nothing', () => {
    const draft = {
      ...empty,
      fullBasketCount: '0',
      unloadDate: '2026-11-01',
      cleanHallTime: '7:5',
    };
    expect(found(receiptProblems(draft))).toEqual([]);
    // Months count from 0 in `Date`, so this is local midnight on 1 November, and the expectation
    // holds in any time zone. A typed 0 stays 0 while a blank count becomes null, and "7:5" is
    // dropped because it has no day.
    expect(receiptBody(draft)).toEqual({
      sealNo: '',
      fullBasketCount: 0,
      emptyBasketCount: null,
      unloadedAt: new Date(2026, 10, 1).toISOString(),
      dirtyHallEnteredAt: null,
      cleanHallEnteredAt: null,
    });
  });

  // Once there is a day, "7:5" is refused for its missing zeros, while spaces around a full time
  // do no harm.
  test.each([
    [{ dirtyHallDate: '2026-11-01', dirtyHallTime: '7:5' }, ['dirtyHallTime']],
    [{ dirtyHallDate: '2026-11-01', dirtyHallTime: ' 07:05 ' }, []],
    [{ emptyBasketCount: 'ten' }, ['emptyBasketCount']],
    [{ fullBasketCount: '۱٬۲۰۰' }, []],
  ])('%j: %s', (typed, expected) => {
    expect(found(receiptProblems({ ...empty, ...typed }))).toEqual(expected);
  });
});

describe('cartons', () => {
  // With 31 cartons there are two full pages and one with a single carton. The first carton has no
  // weight, which leaves 30 × 10 = 300 for the sum.
  const cartons = Array.from({ length: 31 }, (_, index) => ({
    _id: `carton-${index + 1}`,
    seq: index + 1,
    jetPrintNo: `VA-${String(index + 500).padStart(9, '0')}`,
    weightWithoutBoxKg: index ? 10 : undefined,
  }));

  test('stand newest first on pages of 15, and the last page takes the place of one that is gone', () => {
    const newestFirst = findCartons(cartons, '');
    const { page, from, to, shown } = cartonPage(newestFirst, 3);
    expect([page, from, to, shown.map(({ seq }) => seq)]).toEqual([3, 31, 31, [1]]);
    // Without the newest carton 30 are left on two pages, so the chosen page 3 becomes page 2.
    expect(cartonPage(newestFirst.slice(1), 3)).toMatchObject({ page: 2, from: 16, to: 30 });
    expect(cartonPage([], 1)).toMatchObject({ pages: 1, from: 0, to: 0 });
  });

  test('are found by either number, and summed where they were weighed', () => {
    expect(findCartons(cartons, ' va-000000500 ').map(({ seq }) => seq)).toEqual([1]);
    // The printed numbers end in 500 to 530 and none contains 31, so only the row number can
    // match.
    expect(findCartons(cartons, '۳۱').map(({ seq }) => seq)).toEqual([31]);
    expect(sumOf(cartons, 'weightWithoutBoxKg')).toBe(300);
  });
});
