/*
 * Keeps petty cash accounts and their transactions, in rials. Current balances are not stored:
 * withBalance works them out from the opening balance at each read, so adding an expense is enough
 * to change them. Requests about a single account go through accountOf, which admits its holder
 * alone.
 */
import { randomUUID } from 'node:crypto';
import { findById, refuse } from '../http.mjs';

const daysAgo = (days) => new Date(Date.now() - days * 86_400_000).toISOString();

export function initialState() {
  return {
    /** Rials, as they stood before the first transaction. */
    /** @type {(Stored<'getMyPettyCashAccounts'> & { openingBalance: number })[]} */
    pettyCashAccounts: [
      {
        _id: 'cash-office',
        userId: 'emp-sara',
        workPlaceId: { name: 'دفتر مرکزی' },
        openingBalance: 0,
      },
      { _id: 'cash-farm', userId: 'emp-sara', workPlaceId: 'Anzali', openingBalance: -450_000 },
      {
        _id: 'cash-shop',
        userId: 'emp-elham',
        workPlaceId: { name: 'فروشگاه' },
        openingBalance: 8_000_000,
      },
    ],
    /** @type {(Stored<'getPettyCashTransactions'> & { accountId: string })[]} */
    pettyCashTransactions: [
      {
        _id: 'cash-2',
        accountId: 'cash-office',
        type: 'expense',
        amount: 3_250_000,
        description: 'کارتریج HP 26A برای چاپگر حسابداری',
        createdAt: daysAgo(2),
      },
      {
        _id: 'cash-1',
        accountId: 'cash-office',
        type: 'topup',
        amount: 50_000_000,
        createdAt: daysAgo(12),
      },
    ],
  };
}

const transactionsOf = (state, account) =>
  state.attendance.pettyCashTransactions.filter(({ accountId }) => accountId === account._id);

/**
 * openingBalance is taken out of the account here, so it serves the sum but does not reach the
 * answer.
 */
function withBalance(state, { openingBalance, ...account }) {
  // A type other than topup is subtracted. For cash-office this gives 0 - 3,250,000 + 50,000,000 =
  // 46,750,000. Without transactions the opening balance stands, and it may be negative, as with
  // cash-farm at -450,000.
  const currentBalance = transactionsOf(state, account).reduce(
    (sum, { type, amount }) => (type === 'topup' ? sum + amount : sum - amount),
    openingBalance,
  );
  return { ...account, currentBalance };
}

function accountOf({ state, user }, id) {
  const account = findById(state.attendance.pettyCashAccounts, id, 'Account');
  // Another employee's account is answered as not found, not as forbidden.
  if (account.userId !== user._id) refuse(404, 'Account not found');
  return account;
}

export const routes = {
  /** @type {Answers<'getMyPettyCashAccounts'>} */
  'GET /petty-cash/accounts': ({ user, state }) => ({
    data: state.attendance.pettyCashAccounts
      .filter(({ userId }) => userId === user._id)
      .map((account) => withBalance(state, account)),
  }),

  /** @type {Answers<'getPettyCashAccount'>} */
  'GET /petty-cash/accounts/:id': (call) => ({
    data: withBalance(call.state, accountOf(call, call.params.id)),
  }),

  /** @type {Answers<'getPettyCashTransactions'>} */
  'GET /petty-cash/accounts/:id/transactions': (call) => ({
    data: transactionsOf(call.state, accountOf(call, call.params.id)),
  }),

  /** @type {Answers<'addPettyCashExpense'>} */
  'POST /petty-cash/expense': (call) => {
    const { accountId, amount, description, receiptImageUrl } = call.body;
    // Called for its refusals alone; without it an expense could be booked on another employee's
    // account.
    accountOf(call, accountId);
    // The sign comes from the type, so a negative expense would raise the balance. Zero and a
    // missing amount are refused too.
    if (!(amount > 0)) refuse(400, 'The amount has to be positive');
    if (!receiptImageUrl?.startsWith('data:image/')) refuse(400, 'A receipt is needed');
    // Put in front, because the list runs newest first and transactionsOf keeps its order.
    call.state.attendance.pettyCashTransactions.unshift({
      _id: randomUUID(),
      accountId,
      type: 'expense',
      amount,
      description,
      createdAt: new Date().toISOString(),
    });
    return { success: true };
  },
};
