import { isValidSheba, maskSheba, normalizeSheba, resolveUserMissionShebas } from './iban';

const SHEBA = 'IR123456789012345678901234';
const OTHER = 'IR999999999999999999999999';

test.each([
  'ir12 3456-7890_1234.5678 9012\u00a034',
  '123456789012345678901234',
  '۱۲۳۴۵۶۷۸۹۰۱۲۳۴۵۶۷۸۹۰۱۲۳۴',
  'IR١٢٣٤٥٦٧٨٩٠١٢٣٤٥٦٧٨٩٠١٢٣٤',
])('accepts %s', (typed) => {
  expect(normalizeSheba(typed)).toBe(SHEBA);
  expect(isValidSheba(typed)).toBe(true);
});

test.each([SHEBA.slice(2, -1), SHEBA.slice(0, -1), `${SHEBA}5`, `\u200e${SHEBA}`, '', null])(
  'refuses %s',
  (typed) => {
    expect(isValidSheba(typed)).toBe(false);
  },
);

test('masks all but the ends', () => {
  expect(maskSheba(SHEBA)).toBe('IR12…1234');
  expect(maskSheba('IR1234')).toBe('IR1234');
});

test("collects the user's IBANs once each, with the first label", () => {
  const missionShebas = [
    null,
    { label: ' Salary ', value: 'ir12 3456 7890 1234 5678 9012 34' },
    { label: 'Again', value: SHEBA },
    { label: 'No value' },
    'IR12',
    OTHER,
  ];
  expect(resolveUserMissionShebas({ missionShebas, shebaMission: OTHER })).toEqual([
    { label: 'Salary', value: SHEBA },
    { label: '', value: OTHER },
  ]);
});

test('falls back on the single IBAN only without a valid entry in the list', () => {
  const entry = { label: '', value: SHEBA };
  expect(resolveUserMissionShebas({ missionShebas: ['x'], shebaMission: SHEBA })).toEqual([entry]);
  expect(resolveUserMissionShebas({ missionShebas: [SHEBA], shebaMission: OTHER })).toEqual([
    entry,
  ]);
  expect(resolveUserMissionShebas({ shebaMission: 'x' })).toEqual([]);
  expect(resolveUserMissionShebas(null)).toEqual([]);
});
