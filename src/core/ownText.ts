import { i18n } from './i18n';

/**
 * For the few things that the kit itself says. What belongs to a feature stands in its catalogue of
 * texts.
 */
export function ownText([persian, english]: readonly [persian: string, english: string]): string {
  return i18n.language === 'en' ? english : persian;
}
