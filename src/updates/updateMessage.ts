import type { Translate } from '../core/i18n';
import type { UpdateOffer } from './appUpdates';

function versions({ kind, info }: UpdateOffer) {
  return kind === 'ota'
    ? { latest: `JS ${info.latestJsVersion || '—'}`, current: info.currentJsVersion }
    : {
        latest: info.latestVersion || info.latestVersionCode || '—',
        current: info.currentVersion || '—',
      };
}

/** The release's notes, one a line; English readers get the Persian ones when there are no others. */
export function offerNotes({ info }: UpdateOffer, isPersian: boolean): string {
  const { releaseNotesFa, releaseNotesEn } = info;
  const lines = isPersian || releaseNotesEn.length === 0 ? releaseNotesFa : releaseNotesEn;
  return lines.map((line) => `• ${line}`).join('\n');
}

export function updateTexts(
  state: 'available' | 'downloading' | 'need_permission',
  offer: UpdateOffer,
  t: Translate,
): { title: string; message: string } {
  const values = versions(offer);
  const isBundle = offer.kind === 'ota';
  if (state === 'need_permission') {
    return {
      title: t('settings.installPermissionTitle'),
      message: t('settings.installPermissionMessage'),
    };
  }
  if (state === 'downloading') {
    return isBundle
      ? {
          title: t('settings.otaUpdateDownloadingTitle'),
          message: t('settings.otaUpdateDownloadingMessage'),
        }
      : {
          title: t('settings.autoUpdateDownloadingTitle'),
          message: t('settings.autoUpdateDownloadingMessage', values),
        };
  }
  return isBundle
    ? {
        title: t('settings.otaUpdateAvailableTitle'),
        message: t('settings.otaUpdateAvailableMessage', values),
      }
    : {
        title: t('settings.autoUpdateAvailableTitle'),
        message: t('settings.autoUpdateAvailableMessage', values),
      };
}
