import type { Translate } from '../core/i18n';
import type { UpdateOffer } from '../updates/appUpdates';

/** What the card in the settings says; the banner over the app words the same offer its own way. */
export function updateOfferTexts({ kind, info }: UpdateOffer, t: Translate) {
  if (kind === 'ota') {
    return {
      title: t('settings.otaUpdateAvailableTitle'),
      message: t('settings.otaUpdateAvailableMessage', {
        latest: info.latestJsVersion,
        current: info.currentJsVersion || 0,
      }),
      button: t('settings.otaUpdateNow'),
    };
  }
  const isLegacy = info.channel === 'legacy';
  return {
    title: t('settings.updateAvailableTitle'),
    message: t('settings.updateAvailableMessage', {
      current: info.currentVersion,
      latest: info.latestVersion || info.latestVersionCode,
      channel: t(isLegacy ? 'settings.updateChannelLegacy' : 'settings.updateChannelNew'),
    }),
    button: t('settings.updateNow'),
  };
}
