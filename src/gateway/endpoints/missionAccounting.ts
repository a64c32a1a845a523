import { service } from '../service';
import { formQuery, path, type Id } from '../url';

const attendance = service('attendance');

// All amounts here are toman. A positive net balance is money that the company owes.

/** The money of one mission. */
export interface SettlementSummary {
  entitledAmount?: number;
  estimatedBudget?: number;
  /** In advance. */
  paidAmount?: number;
  remainingWithAgent?: number;
  netBalance?: number;
}

/** An employee's account over all missions. */
export interface MissionAccount {
  companyOwes?: number;
  employeeOwes?: number;
  netBalance?: number;
  openCount?: number;
}

export interface MissionAccountingAssignee {
  employeeId: string;
  name?: string;
  totals?: { openCount?: number; netBalance?: number };
}

/** Balanced for any other word. */
export type BalanceDirection = 'company_owes' | 'employee_owes' | 'even';

export interface MissionAccountingLine {
  missionId: string;
  missionNumber?: string;
  endedEarly?: boolean;
  accounting?: {
    isSettled?: boolean;
    /** "none", "deferred", "paid", "partial", "overpaid" or "settled". */
    advanceStatus?: string;
    balanceDirection?: BalanceDirection;
    netBalance?: number;
    entitledAmount?: number;
    paidAmount?: number;
  };
}

export interface MissionAccountingLedger {
  employee?: { name?: string };
  /** From before the app. */
  priorBalance?: { direction?: BalanceDirection; balanceToman?: number } | null;
  totals?: {
    entitledAmount?: number;
    paidAmount?: number;
    employeeOwes?: number;
    netBalance?: number;
  };
  lines?: MissionAccountingLine[];
}

export interface MissionSettlement {
  employeeId: string;
  missionIds: string[];
}

export const missionAccountingEndpoints = {
  getMissionAccountingAssignees: () =>
    attendance.get<MissionAccountingAssignee[]>(path`/missions/accounting/assignees`),
  getMissionAccountingLedger: (
    filter: { employeeId?: Id | null; year?: Id | null; month?: Id | null } = {},
  ) =>
    attendance.get<MissionAccountingLedger>(
      path`/missions/accounting/ledger`,
      formQuery({
        employeeId: filter.employeeId || undefined,
        year: filter.year || undefined,
        month: filter.month || undefined,
      }),
    ),
  settleMissionAccounting: (settlement: MissionSettlement) =>
    attendance.post(path`/missions/accounting/settle`, settlement),
};
