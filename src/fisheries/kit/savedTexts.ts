import { i18n } from '../../core/i18n';

/** For `write`: how most of what is saved here is told. */
export const savedTexts = () => ({
  done: i18n.t('fisheries.saved'),
  failed: i18n.t('fisheries.saveError'),
});
