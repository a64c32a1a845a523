import type { Translate } from '../core/i18n';

/** "1,200 kg" on one line, with the thousands as the phone writes them; 0 for what is no number. */
export function kilograms(t: Translate, value: unknown): string {
  const number = Number(value);
  return `${(Number.isFinite(number) ? number : 0).toLocaleString()}\u00A0${t('export.kg')}`;
}
