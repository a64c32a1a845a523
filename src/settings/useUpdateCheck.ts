import { useState } from 'react';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { toastError, toastInfo } from '../core/toast';
import { showAlert } from '../platform/alert';
import {
  checkForAppUpdate,
  checkForOtaUpdate,
  installUpdate,
  isInstallPermissionError,
  openInstallPermissionSettings,
  type UpdateOffer,
} from '../updates/appUpdates';
import { isServerAnswer } from '../updates/releaseManifests';

/** The check by hand: it also offers versions that the banner no longer shows. */
export function useUpdateCheck() {
  const { t } = useTranslation();
  const [found, setFound] = useState<UpdateOffer | null>(null);
  const [work, setWork] = useState<'checking' | 'installing' | null>(null);

  const handleCheckUpdate = async () => {
    if (work) return;
    setWork('checking');
    setFound(null);
    try {
      const check = checkForOtaUpdate();
      const bundle = await check.catch(() => null);
      if (bundle?.updateAvailable) {
        setFound({ kind: 'ota', info: bundle });
        return;
      }
      const app = await checkForAppUpdate();
      if (app.updateAvailable) {
        setFound({ kind: 'apk', info: app });
        return;
      }
      // Nobody is up to date by a check that reached no server.
      await check.catch((failure) => {
        if (!isServerAnswer(failure)) throw failure;
      });
      toastInfo(t('settings.updateUpToDateMessage', { version: app.currentVersion }));
    } catch {
      toastError(t('settings.updateCheckFailed'));
    } finally {
      setWork(null);
    }
  };

  const runInstallUpdate = async () => {
    if (work || !found) return;
    setWork('installing');
    try {
      await installUpdate(found);
    } catch (error) {
      if (isInstallPermissionError(error)) askForInstallPermission();
      else toastError(failureText(error, t('settings.autoUpdateFailedTitle')));
    } finally {
      setWork(null);
    }
  };

  const askForInstallPermission = () =>
    showAlert(t('settings.installPermissionTitle'), t('settings.installPermissionMessage'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('settings.openInstallSettings'),
        onPress: () => void openInstallPermissionSettings().catch(() => {}),
      },
    ]);

  return {
    found,
    checking: work === 'checking',
    installing: work === 'installing',
    handleCheckUpdate,
    runInstallUpdate,
  };
}
