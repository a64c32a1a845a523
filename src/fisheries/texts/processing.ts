export const processingTexts = {
  'processing.title': ['فراوری', 'Processing'],
  'processing.hubSub': [
    'کارخانه‌ها، فراوری‌ها و کامیون‌های ورودی',
    'Factories, sessions and inbound trucks',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    processing: typeof processingTexts;
  }
}
