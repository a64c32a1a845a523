export const evaluationTexts = {
  'evaluation.title': ['ارزشیابی', 'Evaluation'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    evaluation: typeof evaluationTexts;
  }
}
