/**
 * Holds the petty cash wording as pairs of Persian and English, and merges the type of the whole
 * object into the catalogue's namespaces. The texts cover the list of accounts, the transactions
 * of one account and the form for an expense with its receipt photo. Amounts are named in rials
 * here, while the telecom texts speak of toman, which is ten rials, so unit labels can't be
 * exchanged between the two.
 */
export const pettyCashTexts = {
  'pettyCash.myAccountsLead': [
    'حساب‌های تنخواهی که در اختیار شماست.',
    'Petty cash accounts assigned to you.',
  ],
  'pettyCash.noAccounts': ['حسابی به شما اختصاص داده نشده است.', 'No account assigned to you.'],
  'pettyCash.balance': ['موجودی', 'Balance'],
  'pettyCash.transactions': ['تراکنش‌ها', 'Transactions'],
  'pettyCash.noTransactions': ['تراکنشی ثبت نشده.', 'No transactions yet.'],
  'pettyCash.addExpense': ['ثبت هزینه', 'Add expense'],
  'pettyCash.amount': ['مبلغ (ریال)', 'Amount'],
  'pettyCash.description': ['توضیح', 'Description'],
  'pettyCash.receiptPhoto': ['عکس فاکتور', 'Receipt photo'],
  'pettyCash.receiptRequired': ['عکس فاکتور الزامی است.', 'Receipt photo is required.'],
  'pettyCash.amountInvalid': ['مبلغ را به‌درستی وارد کنید.', 'Enter a valid amount.'],
  'pettyCash.topupType': ['واریز', 'Top-up'],
  'pettyCash.expense': ['هزینه', 'Expense'],
  'pettyCash.noCamera': ['دوربین در دسترس نیست.', 'Camera not available.'],
  'pettyCash.receiptPhotoHint': ['از فاکتور عکس بگیرید', 'Take receipt photo'],
  'pettyCash.headerSubtitle': ['حساب‌ها، مانده و رسیدها', 'Accounts, balances and receipts'],
  'pettyCash.detailTitle': ['جزئیات تنخواه', 'Petty cash details'],
  'pettyCash.rialUnit': ['ریال', 'Rials'],
  'pettyCash.receiptDone': ['عکس فاکتور آماده است', 'Receipt photo ready'],
} as const;

declare module '../../core/texts/catalogue' {
  // Interfaces of one name merge, so this adds a member to those declared elsewhere; a type alias
  // could not be reopened like this.
  interface TextNamespaces {
    pettyCash: typeof pettyCashTexts;
  }
}
