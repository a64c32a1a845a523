/*
 * Plays the update of the app: the file is really downloaded, but the installer screen gets only
 * its size.
 */
import type { ApkUpdateModule } from '../../nativeModuleTypes';
import { requestUrl } from '../../requestUrl';
import { deviceState } from '../device';
import { showInstaller } from '../systemUi/installer';
import { openSettingsPage } from '../systemUi/settingsPage';

export const apkUpdate: ApkUpdateModule = {
  canInstallPackages: () => deviceState().canInstallPackages,
  async downloadAndInstall(url) {
    const answer = await fetch(requestUrl(url));
    // fetch doesn't reject on an error status, so a 404 is turned into 'apk_download_http_404'
    // here.
    if (!answer.ok) throw new Error(`apk_download_http_${answer.status}`);
    showInstaller((await answer.blob()).size);
  },
  async openInstallUnknownAppsSettings() {
    openSettingsPage('installPackages');
  },
};
