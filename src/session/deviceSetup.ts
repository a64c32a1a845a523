import { showAlert } from '../platform/alert';
import { androidApiLevel } from '../platform/deviceInfo';
import { keyValueStore } from '../platform/keyValueStore';
import { openAppSettings as openPlatformAppSettings } from '../platform/linking';
import { nativeModule } from '../platform/nativeModules';
import { hasPermission } from '../platform/permissions';
import {
  checkLocationPermission,
  checkNotificationPermission,
  requestLocationPermission,
  requestNotificationPermission,
  type PermissionMessages,
} from './permissions';

/** Set once the employee confirmed the full-screen display of calls or the phone showed it is on. */
export const FSI_ACK_KEY = 'velm.onboarding.fsiAck.v1';
/** Set once the employee confirmed the maker's auto-start, which no app can read. */
export const AUTOSTART_ACK_KEY = 'velm.onboarding.autostartAck.v1';
const ACKNOWLEDGED = '1';

const FULL_SCREEN_INTENT_API = 34;

/** Makers whose phones end background apps unless their auto-start is on. */
const AGGRESSIVE_OEM_WORDS = [
  'xiaomi',
  'redmi',
  'poco',
  'huawei',
  'honor',
  'oppo',
  'realme',
  'oneplus',
  'vivo',
  'iqoo',
  'samsung',
  'letv',
  'meizu',
  'asus',
  'tecno',
  'infinix',
  'itel',
];

const BATTERY_POLICY =
  'Organization policy: this app must be exempt from battery restrictions so attendance keeps running after the app is closed. If a system dialog appears, choose Allow.';

const BATTERY_MESSAGES = {
  batterySetupTitle: 'Battery settings',
  batterySetupMessage: `${BATTERY_POLICY} Then open app settings and set battery to unrestricted if needed.`,
  batterySetupButtonOpen: 'Open app settings',
};

const FIRST_TIME_MESSAGES = {
  ...BATTERY_MESSAGES,
  locationTitle: 'Location Access',
  locationMessage: 'Location access is needed for attendance tracking.',
  backgroundTitle: 'Background Location Access',
  backgroundMessage:
    'To track attendance even when the app is closed, always allow location access is required.',
  notificationTitle: 'Show Notifications',
  notificationMessage:
    'Allow notifications so the app can show tracking status when running in background (required for attendance).',
  batterySetupMessage: `${BATTERY_POLICY} Then set this app to unrestricted battery in settings if needed.`,
  buttonNegative: 'Deny',
  buttonPositive: 'Allow',
};

const phone = () => nativeModule('BackgroundLocationModule');

export async function checkBatteryUnrestrictedForTracking(): Promise<boolean> {
  try {
    return Boolean(await phone()?.isIgnoringBatteryOptimizations?.());
  } catch {
    return false;
  }
}

export const isBatterySetupDone = checkBatteryUnrestrictedForTracking;

export async function getDeviceManufacturer(): Promise<string> {
  try {
    return (await phone()?.getDeviceManufacturer?.()) || '';
  } catch {
    return '';
  }
}

export async function isLikelyAggressiveOem(): Promise<boolean> {
  const maker = (await getDeviceManufacturer()).toLowerCase();
  return AGGRESSIVE_OEM_WORDS.some((word) => maker.includes(word));
}

export async function requestIgnoreBatteryOptimizations(): Promise<void> {
  try {
    await phone()?.requestIgnoreBatteryOptimizations?.();
  } catch {
    // The notice that follows leads to the same setting.
  }
}

export async function openAppSettings(): Promise<void> {
  const module = phone();
  await (module?.openAppSettings ? module.openAppSettings() : openPlatformAppSettings());
}

export async function openAutoStartSettings(): Promise<unknown> {
  try {
    const module = phone();
    if (module?.openAutoStartSettings) return await module.openAutoStartSettings();
  } catch {
    // The app's own page holds the switch on some phones.
  }
  await openAppSettings();
  return false;
}

/**
 * Asks for the battery exemption and then explains it. True says that the notice is over, not that
 * the exemption holds.
 */
export async function requestBatterySetupOnce(messages: PermissionMessages = {}): Promise<boolean> {
  if (await checkBatteryUnrestrictedForTracking()) return true;
  const texts = { ...BATTERY_MESSAGES, ...messages };
  await requestIgnoreBatteryOptimizations();
  try {
    const isRead = await new Promise<boolean>((resolve) =>
      showAlert(
        texts.batterySetupTitle,
        texts.batterySetupMessage,
        [{ text: texts.batterySetupButtonOpen, onPress: () => resolve(true) }],
        // The face check and a sign-out take it down.
        { cancelable: false, onDismiss: () => resolve(false) },
      ),
    );
    if (isRead) await openAppSettings();
    return true;
  } catch {
    return false;
  }
}

/** What the main app asks for when it opens; true when attendance may run in the background. */
export async function runFirstTimeSetup(messages: PermissionMessages = {}): Promise<boolean> {
  const texts = { ...FIRST_TIME_MESSAGES, ...messages };
  if (!(await requestLocationPermission(texts))) return false;
  const notified =
    (await checkNotificationPermission()) || (await requestNotificationPermission(texts));
  if (!notified) return false;
  await requestBatterySetupOnce(texts);
  return checkBatteryUnrestrictedForTracking();
}

/** Whether a call can ring over the whole screen; a phone that can't say counts as able. */
export async function checkFullScreenIntentSatisfied(): Promise<boolean> {
  if (androidApiLevel() < FULL_SCREEN_INTENT_API) return true;
  try {
    const module = phone();
    const allowed = module?.canUseFullScreenIntent
      ? Boolean(await module.canUseFullScreenIntent().catch(() => true))
      : true;
    if (allowed) await keyValueStore.setItem(FSI_ACK_KEY, ACKNOWLEDGED);
    return allowed || (await keyValueStore.getItem(FSI_ACK_KEY)) === ACKNOWLEDGED;
  } catch {
    return true;
  }
}

export async function acknowledgeFullScreenIntentSetup(): Promise<void> {
  await keyValueStore.setItem(FSI_ACK_KEY, ACKNOWLEDGED).catch(() => {});
}

export async function acknowledgeAutoStart(): Promise<void> {
  await keyValueStore.setItem(AUTOSTART_ACK_KEY, ACKNOWLEDGED);
}

export async function openFullScreenIntentSettings(): Promise<void> {
  try {
    const module = phone();
    if (module?.openFullScreenIntentSettings) {
      await module.openFullScreenIntentSettings();
      return;
    }
  } catch {
    // The app's own page leads there too.
  }
  await openAppSettings();
}

export interface SetupStatus {
  locationGranted: boolean;
  notificationGranted: boolean;
  cameraGranted: boolean;
  micGranted: boolean;
  fsiGranted: boolean;
  batteryDone: boolean;
  /** The maker ends background apps unless its auto-start is on. */
  autostartRequired: boolean;
  autostartDone: boolean;
}

export interface MandatorySetupStatus extends SetupStatus {
  ready: boolean;
}

/** In the order in which the employee takes them. */
export const SETUP_STEPS = [
  'location',
  'notification',
  'camera',
  'mic',
  'fsi',
  'battery',
  'autostart',
] as const;

export type SetupStep = (typeof SETUP_STEPS)[number];

/** The steps still to be done. */
export function openSetupSteps(status: SetupStatus): SetupStep[] {
  const done: Record<SetupStep, boolean> = {
    location: status.locationGranted,
    notification: status.notificationGranted,
    camera: status.cameraGranted,
    mic: status.micGranted,
    fsi: status.fsiGranted,
    battery: status.batteryDone,
    autostart: !status.autostartRequired || status.autostartDone,
  };
  return SETUP_STEPS.filter((step) => !done[step]);
}

export async function getMandatorySetupStatus(): Promise<MandatorySetupStatus> {
  const [locationGranted, notificationGranted, cameraGranted, micGranted, fsiGranted, batteryDone] =
    await Promise.all([
      checkLocationPermission(),
      checkNotificationPermission(),
      hasPermission('camera').catch(() => false),
      hasPermission('microphone').catch(() => false),
      checkFullScreenIntentSatisfied(),
      checkBatteryUnrestrictedForTracking(),
    ]);
  const autostartRequired = await isLikelyAggressiveOem();
  const status = {
    locationGranted,
    notificationGranted,
    cameraGranted,
    micGranted,
    fsiGranted,
    batteryDone,
    autostartRequired,
    autostartDone: !autostartRequired || (await isAutoStartAcknowledged()),
  };
  return { ...status, ready: openSetupSteps(status).length === 0 };
}

async function isAutoStartAcknowledged(): Promise<boolean> {
  try {
    return (await keyValueStore.getItem(AUTOSTART_ACK_KEY)) === ACKNOWLEDGED;
  } catch {
    return true;
  }
}

export async function checkMandatoryEmployeeSetup(): Promise<boolean> {
  return (await getMandatorySetupStatus()).ready;
}
