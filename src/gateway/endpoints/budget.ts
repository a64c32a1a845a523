import { service } from '../service';
import { formQuery, path, type Id } from '../url';

const budget = service('budget');

export type BudgetRequestType = 'hard_order' | 'soft_order' | 'confirm' | 'check';

export interface BudgetLine {
  _id?: string;
  description?: string;
  expenseTypeKey?: string;
  requestType?: BudgetRequestType;
  requestedAmount?: number;
  /** Missing until the chief executive sets them. */
  approvedAmount?: number;
  allocatedAmount?: number;
  spentAmount?: number;
}

/** What one organisation plans to spend in one week. */
export interface BudgetPeriod {
  _id?: string;
  /** Of the ISO week. */
  year?: number;
  week?: number;
  status?: 'draft' | 'submitted' | 'finalized';
  /** Only with a single period. */
  lines?: BudgetLine[];
}

export interface NewBudgetPeriod {
  organizationId: string;
  year: number;
  week: number;
}

export type NewBudgetLine = Required<
  Pick<BudgetLine, 'description' | 'expenseTypeKey' | 'requestType' | 'requestedAmount'>
>;

export type BudgetAllocation = Pick<BudgetLine, 'approvedAmount' | 'allocatedAmount'>;

export const budgetEndpoints = {
  budgetListPeriods: (filter?: { organizationId: string; year: string }) =>
    budget.get<BudgetPeriod[]>(path`/periods`, formQuery({ ...filter })),
  budgetGetPeriod: (id: Id) => budget.get<BudgetPeriod>(path`/periods/${id}`),
  budgetCreatePeriod: (period: NewBudgetPeriod) => budget.post(path`/periods`, period),
  budgetSubmitPeriod: (id: Id) => budget.post(path`/periods/${id}/submit`),
  budgetFinalizePeriod: (id: Id) => budget.post(path`/periods/${id}/finalize`),
  budgetAddLine: (periodId: Id, line: NewBudgetLine) =>
    budget.post(path`/periods/${periodId}/lines`, line),
  budgetUpdateLine: (lineId: Id, changes: BudgetAllocation) =>
    budget.patch(path`/lines/${lineId}`, changes),
  budgetDeleteLine: (lineId: Id) => budget.delete(path`/lines/${lineId}`),
};
