/**
 * Label for the photo of a petty cash receipt, in Persian and English.
 */
export const pettyCashTexts = {
  'pettyCash.receiptPhoto': ['عکس فاکتور', 'Receipt photo'],
} as const;
