/*
 * Checks how lab records that share a round id are summed up as one round.
 */
import type { LabResult } from '../../gateway/endpoints/fisheryRecords';
import { groupLabRounds } from './labs';

// One failure outweighs a pass, and a pass beside an undecided result is only partial.
test.each<[(LabResult | undefined)[], string]>([
  [['pass', 'pass'], 'pass'],
  [['pass', 'fail'], 'fail'],
  [['pass', 'watch'], 'partial'],
  [['watch', 'watch'], 'pending'],
  [[undefined], 'pending'],
])('results %j make a round %s', (results, status) => {
  const [round] = groupLabRounds(results.map((result) => ({ roundId: 'r1', result })));
  expect(round?.status).toBe(status);
});

// The codes stand on one record only; the time is the later of the two.
test('a round takes what any of its records knows', () => {
  const [round] = groupLabRounds([
    { roundId: 'r1', sentAt: '2026-05-01T09:00:00Z' },
    { roundId: 'r1', sentAt: '2026-05-02T09:00:00Z', sampleCode: 'S-1', inspectionId: 'i1' },
  ]);
  expect(round).toMatchObject({
    sampleCode: 'S-1',
    inspectionId: 'i1',
    sentAt: '2026-05-02T09:00:00Z',
  });
});
