import { i18n } from '../core/i18n';
import { androidApiLevel } from '../platform/deviceInfo';
import { openAppSettings, openLocationSourceSettings } from '../platform/linking';
import { nativeModule } from '../platform/nativeModules';
import { hasPermission, requestPermission } from '../platform/permissions';

/** What the system says when it asks; a text left out takes its default. */
export interface PermissionMessages {
  locationTitle?: string;
  locationMessage?: string;
  backgroundTitle?: string;
  backgroundMessage?: string;
  notificationTitle?: string;
  notificationMessage?: string;
  buttonNegative?: string;
  buttonPositive?: string;
  batterySetupTitle?: string;
  batterySetupMessage?: string;
  batterySetupButtonOpen?: string;
}

/** From here on Android asks for location in the background apart. */
const BACKGROUND_LOCATION_API = 29;
/** From here on it is granted only in the system settings. */
const BACKGROUND_IN_SETTINGS_API = 30;
const NOTIFICATIONS_API = 33;

export function getDefaultTrackingPermissionMessages(overrides: PermissionMessages = {}) {
  return {
    locationTitle: i18n.t('common.locationPermissionTitle'),
    locationMessage: i18n.t('common.locationPermissionMessage'),
    backgroundTitle: i18n.t('common.locationPermissionBackgroundTitle'),
    backgroundMessage: i18n.t('common.locationPermissionBackgroundMessage'),
    notificationTitle: i18n.t('common.notificationPermissionTitle'),
    notificationMessage: i18n.t('common.notificationPermissionMessage'),
    buttonNegative: i18n.t('common.denyPermission'),
    buttonPositive: i18n.t('common.agree'),
    ...overrides,
  };
}

/** The same with the words about the battery: all that the set-up says. */
export function getSetupMessages() {
  return {
    ...getDefaultTrackingPermissionMessages(),
    batterySetupTitle: i18n.t('common.batterySetupTitle'),
    batterySetupMessage: i18n.t('common.batterySetupMessage'),
    batterySetupButtonOpen: i18n.t('common.batterySetupButtonOpen'),
  };
}

function androidRationale(
  subject: 'location' | 'background' | 'notification',
  messages?: PermissionMessages,
) {
  const texts = getDefaultTrackingPermissionMessages(messages);
  return {
    title: texts[`${subject}Title`],
    message: texts[`${subject}Message`],
    buttonPositive: texts.buttonPositive,
    buttonNegative: texts.buttonNegative,
  };
}

export function checkFineLocationPermission(): Promise<boolean> {
  return hasPermission('location').catch(() => false);
}

/** Location at any time, also while the app is closed. */
export async function checkLocationPermission(): Promise<boolean> {
  if (!(await hasPermission('location'))) return false;
  return androidApiLevel() < BACKGROUND_LOCATION_API || hasPermission('backgroundLocation');
}

export async function checkNotificationPermission(): Promise<boolean> {
  return androidApiLevel() < NOTIFICATIONS_API || hasPermission('notifications');
}

export async function requestLocationPermission(messages?: PermissionMessages): Promise<boolean> {
  const fine = await requestPermission('location', androidRationale('location', messages));
  if (fine !== 'granted') return false;
  const api = androidApiLevel();
  if (api < BACKGROUND_LOCATION_API) return true;
  if (api >= BACKGROUND_IN_SETTINGS_API) return hasPermission('backgroundLocation');
  const background = await requestPermission(
    'backgroundLocation',
    androidRationale('background', messages),
  );
  return background === 'granted';
}

export async function requestNotificationPermission(
  messages?: PermissionMessages,
): Promise<boolean> {
  if (androidApiLevel() < NOTIFICATIONS_API) return true;
  try {
    const rationale = androidRationale('notification', messages);
    return (await requestPermission('notifications', rationale)) === 'granted';
  } catch {
    return false;
  }
}

/** The phone's own location switch; it counts as on when nobody can say. */
export async function isLocationServicesEnabled(): Promise<boolean> {
  try {
    const answer = await nativeModule('BackgroundLocationModule')?.isLocationServicesEnabled?.();
    return answer !== false;
  } catch {
    return true;
  }
}

export async function openAppLocationPermissionSettings(): Promise<void> {
  try {
    const phone = nativeModule('BackgroundLocationModule');
    await (phone?.openAppSettings ? phone.openAppSettings() : openAppSettings());
  } catch {
    // The employee finds the page in the system settings.
  }
}

export async function openLocationSettings(): Promise<void> {
  try {
    const phone = nativeModule('BackgroundLocationModule');
    await (phone?.openLocationSettings
      ? phone.openLocationSettings()
      : openLocationSourceSettings());
  } catch {
    // As above.
  }
}
