/*
 * Checks the naming of rows, the wording of values and the test for evidence against small tables.
 */
import { i18n } from '../../core/i18n';
import { dataText, hasEvidence, rowName } from './evidence';

beforeAll(() => i18n.changeLanguage('en'));

test.each([
  [{ excelRowNumber: 17, recordId: 'payment-00000017' }, 'Excel 17'],
  [{ recordId: 'payment-00000017', sourceFileName: 'May.xlsx' }, '00000017 · May.xlsx'],
  [{}, '#3'],
])('the row %j is called %s', (row, name) => {
  // The index is 2 throughout, so a row without details is called #3, counting from one.
  expect(rowName(row, 2)).toBe(name);
});

test.each([
  [12345, '12,345'],
  [3.75, '3.75'],
  [undefined, '—'],
  ['12345', '12345'],
])('%j reads %s', (value, text) => expect(dataText(value)).toBe(text));

// A count of 0 is evidence; an empty list isn't.
test.each([
  [{ excludedRows: [1] }, true],
  [{ totalActive: 0 }, true],
  [{ matchedRows: [] }, false],
  [null, false],
])('%j is evidence: %s', (evidence, expected) => expect(hasEvidence(evidence)).toBe(expected));
