/*
 * Checks how the changed fields of an export block are picked out, how typed numbers become plain
 * ones, and how a save that seemed lost is recognised as having arrived.
 */
import { editsOf, hasEdits } from './exportStages';

test('only what the user changed is put upon the block that colleagues fill in too', () => {
  const held = { licenseQuotaKg: 1500, labResult: 'accepted' };
  expect(editsOf({ ...held, licenseQuotaKg: '1750' }, held)).toEqual({ licenseQuotaKg: '1750' });
  // The lost save may have arrived.
  expect(editsOf(held, held, { labResult: 'rejected' })).toEqual({ labResult: 'accepted' });
});

// Only a text that `Number` can't read is rewritten: "12/5" becomes "12.5", while "2.50" keeps its
// zero. `labNotes` isn't a number field, so the same "1,200" stays there.
test('weights go out as the numbers that were read', () => {
  const typed = { licenseQuotaKg: '12/5', approvedWeightKg: '1,200', sampleWeightKg: '2.50' };
  expect(editsOf({ ...typed, sampleCount: '', labNotes: '1,200' }, {})).toEqual({
    licenseQuotaKg: '12.5',
    approvedWeightKg: '1200',
    sampleWeightKg: '2.50',
    sampleCount: '',
    labNotes: '1,200',
  });
});

test.each([
  [{ licenseQuotaKg: 12.5, labNotes: 'Theirs' }, { licenseQuotaKg: '12.50' }, true],
  [{ licenseQuotaKg: 1500 }, { licenseQuotaKg: '1750' }, false],
  [{ labResult: '' }, { labResult: 'accepted' }, false],
  [undefined, { nextAssigneeId: null }, true],
])('of a lost save the block %j says, for %j: %s', (block, edits, arrived) => {
  expect(hasEdits(block, edits)).toBe(arrived);
});
