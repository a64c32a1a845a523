export const dataAssistantTexts = {
  'dataAssistant.title': ['دستیار داده هوشمند', 'AI Data Assistant'],
  'dataAssistant.entryFinance': ['تحلیل پرداخت و مالی', 'Finance data analysis'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    dataAssistant: typeof dataAssistantTexts;
  }
}
