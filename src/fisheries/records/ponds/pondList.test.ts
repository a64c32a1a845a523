import { emptyPond, toDraftPond } from '../../domain/ponds';
import { isSamePond, withChangedPond, withNewPond } from './pondList';

const lots = [{ band: 'under_900' as const, estimatedKg: 40 }];
const ponds = [
  { _id: 'a', name: '1', volumeM3: 100, lengthM: 10, widthM: 5, depthM: 2, lots, stage: 'fry' },
  { _id: 'b', name: '2', avgWeightGrams: 950, minWeightGrams: 800, maxWeightGrams: 1200 },
];

test('changes the pond where it stands by now, and keeps what others wrote and no form shows', () => {
  const opened = toDraftPond(ponds[0]!, 0);
  const edited = { ...opened, depthM: '' };
  const now = [ponds[1]!, { ...ponds[0]!, fishCount: 900 }];
  const [other, changed] = withChangedPond(now, opened, edited, 0) ?? [];
  expect(other).toMatchObject({ _id: 'b', name: '1', avgWeightGrams: 950 });
  expect(changed).toMatchObject({ _id: 'a', name: '2', volumeM3: 100, lots, stage: 'fry' });
  expect(changed?.fishCount).toBe(900);
  expect(changed?.depthM).toBeUndefined();
  expect(withChangedPond([ponds[1]!], opened, edited, 0)).toBeUndefined();
});

test('adds a pond at the end, and finds it again when the answer was lost', () => {
  const form = { ...emptyPond(5), minWeightGrams: '۸۰۰', maxWeightGrams: '1,200' };
  const [, , added] = withNewPond(ponds, form);
  expect(added).toMatchObject({ name: '3', kind: 'concrete', avgWeightGrams: 1000 });
  expect(isSamePond({ ...added, _id: 'new' }, form)).toBe(true);
  expect(isSamePond(ponds[0]!, form)).toBe(false);
});
