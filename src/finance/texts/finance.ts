export const financeTexts = {
  'finance.newRequestTitle': ['درخواست جدید', 'New request'],
  'finance.deskTitle': ['میز تأیید مساعده', 'Advance approval desk'],
  'finance.printPreviewTitle': ['پیش‌نمایش فرم مساعده', 'Advance form preview'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    finance: typeof financeTexts;
  }
}
