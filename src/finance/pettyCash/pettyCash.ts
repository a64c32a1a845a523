import { formatNumber } from '../../core/amounts';
import type { Translate } from '../../core/i18n';
import { readNumber } from '../../core/numberInput';
import type { Problems } from '../../core/useDraft';
import type {
  PettyCashAccount,
  PettyCashExpense,
  PettyCashTransaction,
} from '../../gateway/endpoints/pettyCash';

export const placeOf = ({ workPlaceId }: PettyCashAccount): string =>
  (typeof workPlaceId === 'object' ? workPlaceId?.name : workPlaceId) || '—';

/** In Persian digits whatever the language; a dash for what is no amount. */
export const rials = (amount: number | null | undefined, t: Translate): string =>
  `${formatNumber(Number(amount ?? 0), 'fa', 3)} ${t('pettyCash.rialUnit')}`;

export const EMPTY_EXPENSE = { amount: '', description: '', receipt: '' };
export type ExpenseDraft = typeof EMPTY_EXPENSE;

export const problemsOf = ({ amount, receipt }: ExpenseDraft): Problems<ExpenseDraft> => ({
  amount: !(readNumber(amount) > 0) && 'pettyCash.amountInvalid',
  receipt: !receipt.trim() && 'pettyCash.receiptRequired',
});

/** Its receipt isn't told, and is another picture when the same expense is filled in anew. */
export const isFiledAs = (
  { type, amount, description = '' }: PettyCashTransaction,
  expense: Pick<PettyCashExpense, 'amount' | 'description'>,
): boolean =>
  type === 'expense' && Number(amount) === expense.amount && description === expense.description;
