import { emptyPond, toDraftPond } from '../../domain/ponds';
import { isSamePond, pondIn, withNewPond, withPond } from './pondList';

const lots = [{ band: 'under_900' as const, estimatedKg: 40 }];
const first = { _id: 'a', name: '1', volumeM3: 100, lengthM: 10, depthM: 2, lots, stage: 'fry' };
const second = { _id: 'b', name: '2', avgWeightGrams: 950, minWeightGrams: 800 };
const farmWith = (...ponds: object[]) => ({ _id: 'farm', ponds });

test('changes the pond where it stands by now, and keeps what no form shows', () => {
  const opened = toDraftPond(first, 0);
  const farm = farmWith(second, { ...first, fishCount: 900 });
  const now = pondIn(farm, opened)!;
  expect(now.fishCount).toBe('900');
  const [other, changed] = withPond(farm, { ...now, depthM: '' });
  expect(other).toMatchObject({ _id: 'b', name: '1', avgWeightGrams: 950 });
  expect(changed).toMatchObject({ _id: 'a', name: '2', volumeM3: 100, lots, stage: 'fry' });
  expect(changed?.depthM).toBeUndefined();
  expect(pondIn(farmWith(second), opened)).toBeUndefined();
});

test('adds a pond at the end, and finds it again when the answer was lost', () => {
  const form = { ...emptyPond(5), minWeightGrams: '۸۰۰', maxWeightGrams: '1,200' };
  const [, , added] = withNewPond(farmWith(first, second), form);
  expect(added).toMatchObject({ name: '3', kind: 'concrete', avgWeightGrams: 1000 });
  expect(isSamePond({ ...added, _id: 'new' }, form)).toBe(true);
  expect(isSamePond(first, form)).toBe(false);
});
