export const pettyCashTexts = {
  'pettyCash.receiptPhoto': ['عکس فاکتور', 'Receipt photo'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    pettyCash: typeof pettyCashTexts;
  }
}
