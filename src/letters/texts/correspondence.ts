export const correspondenceTexts = {
  'correspondence.back': ['بازگشت', 'Back'],
  'correspondence.printPreviewTitle': ['پیش‌نمایش نامهٔ رسمی', 'Official letter preview'],
  'correspondence.printPreviewLead': ['با نشان، سربرگ و امضا', 'With logo, header and signature'],
  'correspondence.printPageSize': ['اندازهٔ کاغذ', 'Paper size'],
  'correspondence.printOnly': ['چاپ', 'Print'],
  'correspondence.shareOnly': ['اشتراک‌گذاری', 'Share'],
  'correspondence.printShareTitle': ['نامه رسمی', 'Official letter'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    correspondence: typeof correspondenceTexts;
  }
}
