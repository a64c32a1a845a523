import type { MissionRecord, MissionStatus } from '../gateway/endpoints/missions';

export const MISSION_TERMINAL_STATUSES: ReadonlySet<string> = new Set<MissionStatus>([
  'REJECTED',
  'CANCELLED',
  'ACCOUNTING_SETTLED',
  'TAX_ARCHIVED',
]);
export const MISSION_HISTORY_STATUSES: ReadonlySet<string> = new Set<string>([
  ...MISSION_TERMINAL_STATUSES,
  'COMPLETED' satisfies MissionStatus,
]);

export const isMissionTerminalStatus = (status: string): boolean =>
  MISSION_TERMINAL_STATUSES.has(status);
export const isMissionHistoryStatus = (status: string): boolean =>
  MISSION_HISTORY_STATUSES.has(status);

const statusOf = (mission: MissionRecord): string => String(mission.status ?? '').trim();

/** The gateway waits for a named step of this person. */
export const isMissionExplicitQueue = (mission: MissionRecord): boolean =>
  Boolean(
    mission.canApproveManager ||
    mission.canAccountingReview ||
    mission.canHrForwardAdvance ||
    mission.canConfirmPayment ||
    mission.canApproveRealExpense ||
    mission.canRejectRealExpense ||
    mission.canOpsAction,
  );

export function deriveNeedsMyAction(mission: MissionRecord): boolean {
  if (isMissionExplicitQueue(mission)) return true;
  const status = statusOf(mission);
  // The general mark stays on while a mission runs and after it is closed; nothing is due then.
  if (status === 'IN_PROGRESS' || isMissionTerminalStatus(status)) return false;
  return mission.needsMyAction === true;
}

// The lists that one person's missions fall into. They overlap, and a mission may be in none.

export const isMissionActionTab = deriveNeedsMyAction;

export const isMissionCcRow = (mission: MissionRecord): boolean => mission.isCcForMe === true;

export function isMissionActivePipeline(mission: MissionRecord): boolean {
  if (isMissionCcRow(mission)) return false;
  const status = statusOf(mission);
  return status === 'IN_PROGRESS' || (status === 'APPROVED' && !deriveNeedsMyAction(mission));
}

export const isMissionHistoryRow = (mission: MissionRecord): boolean =>
  !isMissionCcRow(mission) &&
  isMissionHistoryStatus(statusOf(mission)) &&
  !deriveNeedsMyAction(mission);
