import type { TextKey } from '../core/i18n';
import type { IconName } from '../platform/Icon';
import { requestPermission, type PermissionName } from '../platform/permissions';
import {
  acknowledgeAutoStart,
  acknowledgeFullScreenIntentSetup,
  openAutoStartSettings,
  openFullScreenIntentSettings,
  requestBatterySetupOnce,
  type SetupStep,
} from './deviceSetup';
import {
  getSetupMessages,
  requestLocationPermission,
  requestNotificationPermission,
} from './permissions';

/** These open a settings page first and are confirmed by a second press. */
const CONFIRM_TEXTS: Partial<Record<SetupStep, TextKey>> = {
  fsi: 'onboarding.fsiConfirm',
  autostart: 'onboarding.autostartConfirm',
};

export const STEP_ICONS: Record<SetupStep, IconName> = {
  location: 'location',
  notification: 'notifications',
  camera: 'camera',
  mic: 'mic',
  fsi: 'call',
  battery: 'battery-charging',
  autostart: 'power',
};

export function stepActionText(step: SetupStep, pageOpened: boolean): TextKey {
  return (pageOpened && CONFIRM_TEXTS[step]) || `onboarding.${step}Action`;
}

/** "opened" waits for the employee to come back from a settings page and confirm. */
export type StepOutcome = 'done' | 'refused' | 'opened';

export async function carryOutStep(step: SetupStep, pageOpened: boolean): Promise<StepOutcome> {
  switch (step) {
    case 'location':
      return outcome(await requestLocationPermission(getSetupMessages()));
    case 'notification':
      return outcome(await requestNotificationPermission(getSetupMessages()));
    case 'camera':
      return outcome(await isGranted('camera'));
    case 'mic':
      return outcome(await isGranted('microphone'));
    case 'battery':
      return outcome(await requestBatterySetupOnce(getSetupMessages()));
    case 'fsi':
      if (pageOpened) await acknowledgeFullScreenIntentSetup();
      else await openFullScreenIntentSettings();
      return pageOpened ? 'done' : 'opened';
    case 'autostart':
      if (pageOpened) await acknowledgeAutoStart();
      else await openAutoStartSettings();
      return pageOpened ? 'done' : 'opened';
  }
}

const outcome = (done: boolean): StepOutcome => (done ? 'done' : 'refused');

async function isGranted(permission: PermissionName): Promise<boolean> {
  return (await requestPermission(permission).catch(() => 'denied')) === 'granted';
}
