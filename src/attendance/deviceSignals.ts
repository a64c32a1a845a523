import { nativeModule } from '../platform/nativeModules';

/** What the phone knows of its place beside the position; each only when it has it. */
export interface DeviceSignals {
  wifiSsid?: string;
  wifiBSSID?: string;
  batteryLevel?: number;
}

export async function readDeviceSignals(): Promise<DeviceSignals> {
  const module = nativeModule('BackgroundLocationModule');
  const signals: DeviceSignals = {};
  try {
    signals.wifiSsid = (await module?.getCurrentWifiSsid?.()) || undefined;
    signals.wifiBSSID = (await module?.getCurrentWifiBssid?.()) || undefined;
    const level = await module?.getBatteryLevel?.();
    if (Number.isFinite(level)) signals.batteryLevel = level;
  } catch {
    // What was read so far counts.
  }
  return signals;
}
