export const processingTexts = {
  'processing.title': ['فراوری', 'Processing'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    processing: typeof processingTexts;
  }
}
