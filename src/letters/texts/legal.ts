export const legalTexts = {
  'legal.newRequest': ['درخواست قرارداد جدید', 'New contract request'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    legal: typeof legalTexts;
  }
}
