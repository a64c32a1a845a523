/*
 * Pins down which records count as drafts and how their data becomes the list of changes that the
 * user reads.
 */
import { changesOf, draftOf } from './draft';

test('a draft without a confirmation is made one of its data', () => {
  const type = 'confirmation';
  const update = { type, draftId: 'd', afterData: { a: 2 }, beforeData: { a: 1 } };
  expect(changesOf(draftOf(update)!.confirmation)).toEqual([
    { name: 'a', value: '2', before: '1' },
  ]);
  // Without afterData the action is 'create', so beforeData is ignored and the field shows no
  // former value.
  const create = { type, extractedData: { a: 2 }, beforeData: { a: 1 } };
  expect(changesOf(draftOf(create)!.confirmation)).toEqual([{ name: 'a', value: '2' }]);
  expect(draftOf({ draftId: 'd' })).toBeUndefined();
});

test('the user reads each value as it will be written, and only real changes as such', () => {
  const fields = { _v: 1, same: 5, list: ['x'], constructor: 'new', gone: null, filled: 1 };
  const before = { same: '5', list: [], gone: 'old', filled: '' };
  // 5 and '5' read alike, so `same` has no former value; neither has `filled`, whose old value was
  // empty.
  expect(changesOf({ action: 'update', fields, before })).toEqual([
    { name: 'same', value: '5' },
    { name: 'list', value: '["x"]', before: '[]' },
    { name: 'constructor', value: 'new' },
    { name: 'gone', value: '—', before: 'old' },
    { name: 'filled', value: '1' },
  ]);
});
