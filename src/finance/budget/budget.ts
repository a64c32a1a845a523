/*
 * Holds the budget's rules apart from its screens: week numbering, roles, status labels and the
 * way between typed text and request bodies. For lines and allocations alike, the problems must be
 * checked before the draft is converted, because the converting functions let NaN through. The
 * comparing functions afterwards tell whether a loaded line carries what was sent.
 */
import type { TextKey, Translate } from '../../core/i18n';
import { readDecimal } from '../../core/numberInput';
import type { Problems } from '../../core/useDraft';
import type { SessionUser } from '../../gateway/endpoints/authentication';
import type {
  BudgetAllocation,
  BudgetLine,
  BudgetPeriod,
  BudgetRequestType,
  NewBudgetLine,
} from '../../gateway/endpoints/budget';

const DAY_MS = 86_400_000;

export const BUDGET_REQUEST_TYPES: readonly BudgetRequestType[] = [
  'hard_order',
  'soft_order',
  'confirm',
  'check',
];

const STATUS_LABELS: Partial<Record<string, TextKey>> = {
  draft: 'budget.statusDraft',
  submitted: 'budget.statusSubmitted',
  finalized: 'budget.statusFinalized',
};

/**
 * A status without a label is shown as it came, and a missing one becomes an empty text.
 */
export function statusLabel({ status }: BudgetPeriod, t: Translate): string {
  const label = STATUS_LABELS[status ?? ''];
  return label ? t(label) : (status ?? '');
}

/**
 * A missing user or role is looked up as '', which is not in the set, so it counts as not
 * elevated.
 */
const ELEVATED = new Set(['ceo', 'super_admin', 'admin']);

/** Whether the user finalizes periods and says how much each line gets. */
export const allocatesBudget = (user: SessionUser | null | undefined): boolean =>
  ELEVATED.has(user?.role ?? '');

/** A week belongs to the year that holds its Thursday. */
export function isoWeekOf(today: Date): { year: number; week: number } {
  // `getDay` gives 0 for Sunday. Turning it into 7 makes Sunday the last day of its week; as 0 it
  // would lead to the Thursday after it.
  const weekday = today.getDay() || 7;
  // Takes the local calendar day but builds it in UTC, where each day has the same length and no
  // clock change upsets the division below. Days past the month's end roll over: Monday 30
  // December 2024 gives 30 + 4 - 1 = 33, which is 2 January 2025.
  const thursday = new Date(
    Date.UTC(today.getFullYear(), today.getMonth(), today.getDate() + 4 - weekday),
  );
  const year = thursday.getUTCFullYear();
  // Counts from 0, so 2 January gives 1 and week 1, while 31 December 2026 gives 364, and 364 / 7
  // + 1 is week 53.
  const dayOfYear = (thursday.getTime() - Date.UTC(year, 0, 1)) / DAY_MS;
  return { year, week: Math.floor(dayOfYear / 7) + 1 };
}

/**
 * The starting draft, the source of the `LineDraft` type and the fallback for a blank expense
 * type. The cast keeps `requestType` to the known kinds instead of any string.
 */
export const EMPTY_LINE = {
  description: '',
  expenseTypeKey: 'general',
  requestType: 'hard_order' as BudgetRequestType,
  amount: '',
};
type LineDraft = typeof EMPTY_LINE;

/**
 * Written as "not at least 0" because NaN fails every comparison, so unreadable text is caught
 * together with negative amounts.
 */
export const lineProblems = ({ amount }: LineDraft): Problems<LineDraft> => ({
  amount: !(readDecimal(amount) >= 0) && 'budget.invalidAmount',
});

/**
 * An amount left empty is sent as 0, and a blank expense type as "general".
 */
export const newLine = (draft: LineDraft): NewBudgetLine => ({
  description: draft.description.trim(),
  expenseTypeKey: draft.expenseTypeKey.trim() || EMPTY_LINE.expenseTypeKey,
  requestType: draft.requestType,
  requestedAmount: readDecimal(draft.amount),
});

/**
 * A loaded line without a description matches one that was sent with an empty text.
 */
export const isSameLine = (line: BudgetLine, filled: NewBudgetLine): boolean =>
  line.requestedAmount === filled.requestedAmount &&
  line.requestType === filled.requestType &&
  (line.description ?? '') === filled.description;

interface AllocationDraft {
  approved: string;
  allocated: string;
}

/**
 * A missing amount becomes '' but 0 becomes "0", so the form keeps the two apart.
 */
export const allocationDraft = ({
  approvedAmount,
  allocatedAmount,
}: BudgetLine): AllocationDraft => ({
  approved: String(approvedAmount ?? ''),
  allocated: String(allocatedAmount ?? ''),
});

export const allocationProblems = (draft: AllocationDraft): Problems<AllocationDraft> => ({
  approved: Number.isNaN(readDecimal(draft.approved)) && 'budget.invalidAmount',
  allocated: Number.isNaN(readDecimal(draft.allocated)) && 'budget.invalidAmount',
});

/** An empty field leaves its amount as it is. */
export const newAllocation = ({ approved, allocated }: AllocationDraft): BudgetAllocation => ({
  ...(approved.trim() && { approvedAmount: readDecimal(approved) }),
  ...(allocated.trim() && { allocatedAmount: readDecimal(allocated) }),
});

/**
 * An amount that was not sent falls back to the line's own and so matches itself. `{
 * allocatedAmount: 0 }` therefore asks only that the allocation be 0.
 */
export const isAllocated = (line: BudgetLine, amounts: BudgetAllocation): boolean =>
  (amounts.approvedAmount ?? line.approvedAmount) === line.approvedAmount &&
  (amounts.allocatedAmount ?? line.allocatedAmount) === line.allocatedAmount;
