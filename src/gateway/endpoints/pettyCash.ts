import { service } from '../service';
import { path, type Id } from '../url';

const attendance = service('attendance');

export const pettyCashEndpoints = {
  getMyPettyCashAccounts: () => attendance.get(path`/petty-cash/accounts`),
  getPettyCashAccount: (id: Id) => attendance.get(path`/petty-cash/accounts/${id}`),
  getPettyCashTransactions: (id: Id) =>
    attendance.get(path`/petty-cash/accounts/${id}/transactions`),
  addPettyCashExpense: (expense: object) => attendance.post(path`/petty-cash/expense`, expense),
};
