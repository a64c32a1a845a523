/*
 * Merges the factory and weighing texts and declares them as the processing namespace.
 */
import { factoriesTexts } from './factories';
import { weighingTexts } from './weighing';

export const processingTexts = { ...factoriesTexts, ...weighingTexts } as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    processing: typeof processingTexts;
  }
}
