import { i18n } from './i18n';

/**
 * For a new text that one place alone says: it stands there, beside the code. What several places
 * say, or what has values, gets a key in the feature's `texts.ts`.
 */
export function ownText([persian, english]: readonly [persian: string, english: string]): string {
  return i18n.language === 'en' ? english : persian;
}
