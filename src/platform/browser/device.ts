import type { PermissionName } from '../permissionTypes';
import type { NativePart, RawFix, VisibleNetwork } from '../nativeModuleTypes';

export type PermissionSetting = 'ask' | 'granted' | 'denied';

/** The simulated phone: what its settings say and what its sensors would report. */
export interface DeviceState {
  appState: 'active' | 'background';
  insets: { top: number; bottom: number };
  /** How much larger than designed texts are. */
  fontScale: number;
  online: boolean;
  apiLevel: number;
  manufacturer: string;
  brand: string;
  model: string;
  permissions: Record<PermissionName, PermissionSetting>;
  locationServices: boolean;
  batteryExempt: boolean;
  autoStart: boolean;
  fullScreenAlerts: boolean;
  batteryLevel: number;
  nfcPresent: boolean;
  nfcEnabled: boolean;
  fix: RawFix | null;
  /** What opening a camera finds. */
  camera: 'present' | 'missing' | 'restricted';
  /** The text of a QR code held in front of the camera. */
  shownCode: string | null;
  wifiEnabled: boolean;
  wifi: { ssid: string; bssid: string } | null;
  visibleNetworks: VisibleNetwork[];
  canInstallPackages: boolean;
  versionName: string;
  versionCode: number;
  downloadChannel: string;
  /** Native modules, or single calls of theirs, that this phone's app shell lacks. */
  missingModules: NativePart[];
  /** No app takes what is to be shared. */
  sharingFails: boolean;
  /** The public Download collection takes no files, as on older phones. */
  downloadsRefused: boolean;
}

const STORAGE_KEY = 'simulated-device';

const FIRST_STATE: DeviceState = {
  appState: 'active',
  insets: { top: 0, bottom: 0 },
  fontScale: 1,
  online: true,
  apiLevel: 34,
  manufacturer: 'Google',
  brand: 'google',
  model: 'Pixel 7a',
  permissions: {
    location: 'ask',
    backgroundLocation: 'ask',
    notifications: 'ask',
    camera: 'ask',
    microphone: 'ask',
    nearbyWifi: 'ask',
  },
  locationServices: true,
  batteryExempt: false,
  autoStart: false,
  fullScreenAlerts: false,
  batteryLevel: 80,
  nfcPresent: true,
  nfcEnabled: true,
  fix: { latitude: 35.7575, longitude: 51.41, altitude: 1400, accuracy: 12, isMock: false },
  camera: 'present',
  shownCode: null,
  wifiEnabled: true,
  wifi: null,
  visibleNetworks: [],
  canInstallPackages: false,
  versionName: '1.3.62',
  versionCode: 1362,
  downloadChannel: 'new',
  missingModules: [],
  sharingFails: false,
  downloadsRefused: false,
};

let state = restore();
const listeners = new Set<(state: DeviceState, before: DeviceState) => void>();

export function deviceState(): DeviceState {
  return state;
}

export function updateDevice(change: Partial<DeviceState>): void {
  const before = state;
  state = { ...state, ...change };
  // A restarted app is in front, and nobody holds a code before its camera any more.
  const lasting = { ...state, appState: undefined, shownCode: undefined };
  localStorage.setItem(STORAGE_KEY, JSON.stringify(lasting));
  for (const listener of [...listeners]) listener(state, before);
}

export function onDeviceChange(
  listener: (state: DeviceState, before: DeviceState) => void,
): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function restore(): DeviceState {
  try {
    const stored = JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '{}') as Partial<DeviceState>;
    return {
      ...FIRST_STATE,
      ...stored,
      permissions: { ...FIRST_STATE.permissions, ...stored.permissions },
    };
  } catch {
    return FIRST_STATE;
  }
}
