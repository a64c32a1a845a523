/*
 * Checks which parts of a farm's profile count as there when the service's flags, the counts and
 * the asset lines disagree.
 */
import type { FarmRecord } from '../../gateway/endpoints/fisheryRecords';
import { farmFlowProgress } from './progress';

// A null flag leaves the decision to the count, while false overrules a count of 2. Ponds are the
// exception.
test.each<[string, Partial<FarmRecord>, string[]]>([
  ['the service says no', { tonnageCount: 2, flowProgress: { tonnage: false } }, []],
  [
    'a list gives counts',
    { tonnageCount: 2, labCount: 0, flowProgress: { labs: null } },
    ['tonnage'],
  ],
  ['assets stand for ponds', { inventory: { lines: [{}] } }, ['ponds', 'inventory']],
  ['ponds are there, whatever it says', { ponds: [{}], flowProgress: { ponds: false } }, ['ponds']],
])('%s', (_rule, farm, done) => {
  const flags = Object.entries(farmFlowProgress(farm));
  expect(flags.flatMap(([name, isDone]) => (isDone ? name : []))).toEqual(done);
});
