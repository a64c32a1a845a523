import { service } from '../service';
import { path, type Id } from '../url';

const attendance = service('attendance');

/** Money that an employee spends for a work place. Amounts are rials. */
export interface PettyCashAccount {
  _id?: string;
  workPlaceId?: { name?: string } | string | null;
  /** Negative when overspent. */
  currentBalance?: number;
}

export interface PettyCashTransaction {
  _id?: string;
  type?: 'topup' | 'expense';
  /** Without a sign. */
  amount?: number;
  createdAt?: string;
  description?: string;
}

export interface PettyCashExpense {
  accountId: string;
  amount: number;
  description: string;
  /** The photo itself, as a data URL. */
  receiptImageUrl: string;
}

export const pettyCashEndpoints = {
  getMyPettyCashAccounts: () => attendance.get<PettyCashAccount[]>(path`/petty-cash/accounts`),
  getPettyCashAccount: (id: Id) =>
    attendance.get<PettyCashAccount>(path`/petty-cash/accounts/${id}`),
  getPettyCashTransactions: (id: Id) =>
    attendance.get<PettyCashTransaction[]>(path`/petty-cash/accounts/${id}/transactions`),
  addPettyCashExpense: (expense: PettyCashExpense) =>
    attendance.post(path`/petty-cash/expense`, expense),
};
