/**
 * Holds the Persian and English title of the data assistant, in that order, under its full key.
 */
export const dataAssistantTexts = {
  'dataAssistant.title': ['دستیار داده هوشمند', 'AI Data Assistant'],
} as const;
