/**
 * Holds the processing title; its key repeats the namespace because textsOf looks up the whole
 * path.
 */
export const processingTexts = {
  'processing.title': ['فراوری', 'Processing'],
} as const;
