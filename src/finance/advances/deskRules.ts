import { parseAmountNumber } from '../../core/amounts';
import type {
  AdvanceApproverRights,
  AdvanceDeskQuery,
  AdvanceRequest,
} from '../../gateway/endpoints/finance';
import { isAtExpert } from './advance';

/** What the approver chose and typed. */
export interface DeskFilter {
  tab: AdvanceDeskQuery['tab'];
  status: NonNullable<AdvanceDeskQuery['status']> | 'all';
  search: string;
  minAmount: string;
  maxAmount: string;
}

export const EMPTY_FILTER: DeskFilter = {
  tab: 'queue',
  status: 'all',
  search: '',
  minAmount: '',
  maxAmount: '',
};

export const isUnreadable = (bound: string): boolean =>
  bound !== '' && Number.isNaN(parseAmountNumber(bound));

/** A bound that can't be read counts for none; its field says so. */
const boundOf = (text: string): number | undefined => {
  const bound = parseAmountNumber(text);
  return Number.isNaN(bound) ? undefined : bound;
};

export function deskQuery({ tab, status, search, ...bounds }: DeskFilter): AdvanceDeskQuery {
  return {
    tab,
    page: 1,
    pageSize: 60,
    status: status === 'all' ? undefined : status,
    q: search.trim() || undefined,
    minAmount: boundOf(bounds.minAmount),
    maxAmount: boundOf(bounds.maxAmount),
  };
}

/** Administrators decide the steps of others only with a reason. */
export function needsOverride(
  rights: AdvanceApproverRights | undefined,
  advance: AdvanceRequest,
): boolean {
  if (!rights?.isAdmin) return false;
  if (isAtExpert(advance)) return !rights.isExpert;
  if (advance.status === 'pending_manager') return !rights.isFinanceManager;
  return !(advance.status === 'pending_ceo' && rights.isCeo);
}
