import type { TextKey } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { decided } from '../../../core/proofs';
import type { FarmRecord, FarmWorkflowStage } from '../../../gateway/endpoints/fisheryRecords';
import type { IconName } from '../../../platform/Icon';

interface Stage {
  id: FarmWorkflowStage;
  icon: IconName;
  /** What to do while it is the current one. */
  next?: TextKey;
  optional?: boolean;
}

export const FARM_WORKFLOW_STAGES: readonly Stage[] = [
  { id: 'registered', icon: 'document-text-outline' },
  {
    id: 'verification',
    icon: 'shield-checkmark-outline',
    next: 'fisheries.workflow.next.verify',
  },
  {
    id: 'initial_inspection',
    icon: 'clipboard-outline',
    next: 'fisheries.workflow.next.inspect',
  },
  {
    id: 'report_review',
    icon: 'eye-outline',
    next: 'fisheries.workflow.next.reviewOptional',
    optional: true,
  },
  { id: 'lab', icon: 'flask-outline', next: 'fisheries.workflow.next.lab' },
  { id: 'contract', icon: 'create-outline', next: 'fisheries.workflow.next.contract' },
  { id: 'approved', icon: 'ribbon-outline' },
];

export interface FarmWorkflow {
  /** By stage; one may be done while an earlier one is still open. */
  done: readonly boolean[];
  /** The first open stage, or the last one. */
  current: number;
  percent: number;
  hint: TextKey | undefined;
}

/** The service's own position of the farm, and what its records say beyond that. */
export function workflowOf(farm: FarmRecord): FarmWorkflow {
  const position = FARM_WORKFLOW_STAGES.findIndex(({ id }) => id === farm.workflowStage);
  const inspections = listOf(farm.inspections);
  const hasLab = position > 4 || listOf(farm.labs).length > 0;
  const hasContract = position > 5 || listOf(farm.contracts).length > 0;
  const isDone: Record<FarmWorkflowStage, boolean> = {
    registered: true,
    verification: farm.verificationStatus === 'verified',
    initial_inspection: inspections.length > 0,
    // It may be skipped on the way to what follows it.
    report_review:
      hasLab || hasContract || inspections.some(({ reviewStatus }) => reviewStatus === 'approved'),
    lab: hasLab,
    contract: hasContract,
    approved: farm.workflowStage === 'approved' || Boolean(farm.approvedAt),
  };
  const done = FARM_WORKFLOW_STAGES.map(({ id }, at) => at < position || isDone[id]);
  const open = done.indexOf(false);
  const current = open < 0 ? done.length - 1 : open;
  return {
    done,
    current,
    percent: Math.round((done.filter(Boolean).length / done.length) * 100),
    hint: open < 0 ? 'fisheries.workflow.next.done' : FARM_WORKFLOW_STAGES[current]?.next,
  };
}

/** For `write`: a colleague may have come to the same verdict first. */
export const verified = (status: 'verified' | 'rejected', ownName: string | undefined) =>
  decided(
    (farm: FarmRecord) => ({
      status: farm.verificationStatus || 'pending',
      by: farm.verificationByName,
    }),
    (now) => now.status === status && (!now.by || !ownName || now.by === ownName),
  );
