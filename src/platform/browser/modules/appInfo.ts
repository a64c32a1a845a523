/*
 * Answers with the simulated phone's version details. Getters read them at each access, so a
 * changed device shows at once.
 */
import type { AppInfoModule } from '../../nativeModuleTypes';
import { deviceState } from '../device';

export const appInfo: AppInfoModule = {
  get versionName() {
    return deviceState().versionName;
  },
  get versionCode() {
    return deviceState().versionCode;
  },
  get downloadChannel() {
    return deviceState().downloadChannel;
  },
};
