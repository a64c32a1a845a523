/**
 * Holds the Persian and English titles for advance requests, their approval desk and the printed
 * form, and adds their types to the text catalogue.
 */
export const financeTexts = {
  'finance.newRequestTitle': ['درخواست جدید', 'New request'],
  'finance.deskTitle': ['میز تأیید مساعده', 'Advance approval desk'],
  'finance.printPreviewTitle': ['پیش‌نمایش فرم مساعده', 'Advance form preview'],
  'finance.printPreviewLead': [
    'فرم رسمی مساعده با امضاها',
    'Official advance form with signatures',
  ],
  'finance.printShareTitle': ['چاپ مساعده', 'Advance print'],
} as const;

/**
 * The augmentation is legal only while this file is a module, which its export makes it.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    finance: typeof financeTexts;
  }
}
