import type { PermissionName } from '../permissionTypes';
import type { RawFix, VisibleNetwork } from '../nativeModuleTypes';
import { secureStore } from '../secureStore';
import { pressBack } from './backStack';
import { deviceState, updateDevice, type DeviceState, type PermissionSetting } from './device';
import { savedDownloads } from './downloadFolder';
import { bringAppToFront } from './foreground';
import { setLaunchCall } from './modules/launchCall';
import { serviceState, takeSample } from './modules/locationService';
import { keptValues, recordedCalls } from './modules/nativeLog';
import { holdTag, nfcState, setOfflinePunches } from './modules/nfc';
import { withoutMarks } from './isolatedParts';
import { press, scheduledNotifications, shownNotifications } from './notificationShade';
import { setPermission } from './permissionRequests';
import { pullTopRefresher } from './refreshers';
import { sharedItems } from './sharing';
import { showHomeScreen } from './systemUi/homeScreen';

const permissionNames = () => Object.keys(deviceState().permissions) as PermissionName[];

/** The simulated phone in the hands of tests and of the device panel. */
export const velmDevice = {
  setAppState(state: 'active' | 'background') {
    if (state === 'active') bringAppToFront();
    else if (deviceState().appState === 'active') showHomeScreen();
  },
  back: pressBack,
  pullToRefresh: pullTopRefresher,
  setInsets(insets: Partial<DeviceState['insets']>) {
    updateDevice({ insets: { ...deviceState().insets, ...insets } });
  },
  setFontScale(fontScale: number) {
    updateDevice({ fontScale });
  },
  setOnline(online: boolean) {
    updateDevice({ online });
  },

  setPermission(name: PermissionName, setting: PermissionSetting) {
    if (!permissionNames().includes(name)) throw new Error(`No permission "${name}"`);
    setPermission(name, setting);
  },
  grantAll() {
    for (const name of permissionNames()) setPermission(name, 'granted');
    updateDevice({ batteryExempt: true, autoStart: true, fullScreenAlerts: true });
  },
  setDevice(change: Partial<Omit<DeviceState, 'appState' | 'permissions'>>) {
    const unknown = Object.keys(change).filter((key) => !(key in deviceState()));
    if (unknown.length > 0) {
      const known = Object.keys(deviceState()).join(', ');
      throw new Error(`The phone has no ${unknown.join(', ')}. It has: ${known}`);
    }
    updateDevice(change);
  },
  device: (): DeviceState => structuredClone(deviceState()),

  setFix(fix: RawFix | null) {
    updateDevice({ fix });
  },
  takeSample,
  setWifi(wifi: DeviceState['wifi']) {
    updateDevice({ wifi });
  },
  setVisibleNetworks(networks: (Omit<VisibleNetwork, 'level'> & { level?: number })[]) {
    updateDevice({ visibleNetworks: networks.map((network) => ({ level: -55, ...network })) });
  },

  holdTag,
  setOfflinePunches,
  showQr(text: string | null) {
    updateDevice({ shownCode: text });
  },

  notifications: () =>
    shownNotifications().map((item) => ({
      ...item,
      title: withoutMarks(item.title),
      body: withoutMarks(item.body),
      channel: item.channelId,
      data: item.data ?? {},
    })),
  scheduledNotifications,
  pressNotification: press,
  setLaunchCall,
  setSecret: secureStore.setItem,

  shared: sharedItems,
  downloads: savedDownloads,

  nativeState: () => ({ ...keptValues(), service: serviceState(), nfc: nfcState() }),
  nativeCalls: recordedCalls,
};

declare global {
  interface Window {
    velmDevice: typeof velmDevice;
  }
}
