export const dataAssistantTexts = {
  'dataAssistant.title': ['دستیار داده هوشمند', 'AI Data Assistant'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    dataAssistant: typeof dataAssistantTexts;
  }
}
