import { answerOrTimeout } from '../gateway/waiting';
import { nativeModule } from '../platform/nativeModules';
import { getPositionFromNative } from './nativeLocation';

/** What a punch tells about where the phone is; each field only when known. */
export interface PunchPresenceFields {
  lat?: number;
  lng?: number;
  wifiSsid?: string;
  wifiBSSID?: string;
}

// Somebody is holding the phone to the door: a punch without them is better than a long wait.
const WIFI_WAIT_MS = 2500;
const FIX_WAIT_MS = 1200;
/** What phones answer without the permission to know. */
const NO_SSID = '<unknown ssid>';
const NO_BSSID = '02:00:00:00:00:00';

export async function collectPunchPresenceFields(): Promise<PunchPresenceFields> {
  const [wifi, position] = await Promise.all([readWifi(), readPosition()]);
  return { ...position, ...wifi };
}

async function readWifi(): Promise<PunchPresenceFields> {
  const module = nativeModule('BackgroundLocationModule');
  const fields: PunchPresenceFields = {};
  try {
    const name = await answerOrTimeout(WIFI_WAIT_MS, module?.getCurrentWifiSsid?.());
    const ssid = (name ?? '').trim().replace(/^["']/, '').replace(/["']$/, '');
    if (ssid && ssid !== NO_SSID) fields.wifiSsid = ssid;
    const address = await answerOrTimeout(WIFI_WAIT_MS, module?.getCurrentWifiBssid?.());
    const bssid = (address ?? '').trim();
    if (bssid && bssid !== NO_BSSID) fields.wifiBSSID = bssid;
  } catch {
    // What was read so far counts.
  }
  return fields;
}

async function readPosition(): Promise<PunchPresenceFields> {
  const fix = await answerOrTimeout(FIX_WAIT_MS, getPositionFromNative()).catch(() => undefined);
  const { latitude: lat, longitude: lng } = fix?.coords ?? {};
  return Number.isFinite(lat) && Number.isFinite(lng) ? { lat, lng } : {};
}
