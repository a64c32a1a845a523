/*
 * Checks where `workflowOf` places a farm, and how `verified` judges a verdict whose answer was
 * lost. Each row of the table gives some fields of a farm, then the expected current stage,
 * percentage and ending of the hint key.
 */
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { FARM_WORKFLOW_STAGES, verified, workflowOf } from './workflow';

const HINT = 'fisheries.workflow.next.';

// The percentages are sevenths, as there are seven stages: 1 done gives 14, 4 give 57, 6 give 86.
// The contract before its inspection also gets 57: registration, verification, the skipped report
// review and the contract are done, while the inspection stays open and current.
test.each<[string, Partial<FarmRecord>, string, number, string | undefined]>([
  ['new', {}, 'verification', 14, 'verify'],
  [
    'at a stage that we do not know',
    { workflowStage: 'sold' as never },
    'verification',
    14,
    'verify',
  ],
  ['at the laboratory', { workflowStage: 'lab' }, 'lab', 57, 'lab'],
  [
    'under contract before its inspection',
    { workflowStage: 'initial_inspection', verificationStatus: 'verified', contracts: [{}] },
    'initial_inspection',
    57,
    'inspect',
  ],
  [
    'approved by an older word, which is no verification',
    { workflowStage: 'verification', verificationStatus: 'approved' },
    'verification',
    14,
    'verify',
  ],
  [
    'only short of its approval, which nobody here gives',
    { workflowStage: 'contract', contracts: [{}] },
    'approved',
    86,
    undefined,
  ],
  ['approved', { workflowStage: 'approved' }, 'approved', 100, 'done'],
])('a farm %s', (_case, farm, stage, percent, hint) => {
  const workflow = workflowOf({ _id: 'farm', ...farm });
  expect(FARM_WORKFLOW_STAGES[workflow.current]?.id).toBe(stage);
  expect(workflow.percent).toBe(percent);
  // A stage without a `next` has no hint, so undefined must pass through without the prefix.
  expect(workflow.hint).toBe(hint && HINT + hint);
});

test('a colleague’s verdict is not taken for one’s own whose answer was lost', () => {
  const afterwards = (verificationByName: string) =>
    verified('verified', 'Nima').judge(
      { _id: 'farm', verificationStatus: 'verified', verificationByName },
      { _id: 'farm' },
    );
  expect(afterwards('Nima')).toBe('done');
  expect(afterwards('Hossein')).toBe('overtaken');
});
