/**
 * Gives the evaluation title as a Persian and English pair, kept literal by as const.
 */
export const evaluationTexts = {
  'evaluation.title': ['ارزشیابی', 'Evaluation'],
} as const;
