import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { WorkPlace } from '../gateway/endpoints/organization';
import { workPlaceIdOf } from './todayChecks';

export interface WifiAccessPoint {
  ssid: string;
  bssid: string;
  /** A label within the workplace; never matched. */
  zone: string;
}

type RawText = string | null | undefined;

/** How long the workplace still counts after its access point was last seen. */
export const DEFAULT_WIFI_STICKY_MS = 300_000;
const SHORTEST_ADDRESS = 6;

const textOf = (value: unknown): string => String(value ?? '').trim();
const textsOf = (values: unknown): string[] =>
  Array.isArray(values) ? values.map(textOf).filter(Boolean) : [];

export function buildAccessPointsFromPlace(place: WorkPlace | null | undefined): WifiAccessPoint[] {
  const points = place?.wifiAccessPoints;
  if (Array.isArray(points) && points.length > 0) {
    return points
      .map((point) => ({
        ssid: textOf(point?.ssid),
        bssid: textOf(point?.bssid),
        zone: textOf(point?.zone),
      }))
      .filter(({ ssid, bssid }) => ssid || bssid);
  }
  const ssids = textsOf(place?.wifiSsids);
  const bssids = textsOf(place?.wifiBssids);
  return Array.from({ length: Math.max(ssids.length, bssids.length) }, (_, index) => ({
    ssid: ssids[index] ?? '',
    bssid: bssids[index] ?? '',
    zone: '',
  }));
}

const addressDigits = (bssid: string): string => bssid.toLowerCase().replace(/[^0-9a-f]/g, '');

function matchesBssid(point: WifiAccessPoint, deviceBssid: RawText): boolean {
  const address = addressDigits(deviceBssid ?? '');
  return address.length >= SHORTEST_ADDRESS && addressDigits(point.bssid) === address;
}

/** A network name's letters and digits alone, in lower case. */
export function looseSsidFingerprint(name: RawText): string {
  return (name ?? '')
    .normalize('NFC')
    .replace(/[^\p{L}\p{N}]/gu, '')
    .toLowerCase();
}

// Phones give the name in quotes.
const plainName = (name: string): string =>
  name.trim().replace(/^["']/, '').replace(/["']$/, '').toLowerCase();

const overlap = (a: string, b: string): boolean => a.includes(b) || b.includes(a);

function matchesSsid(point: WifiAccessPoint, deviceSsid: RawText): boolean {
  const device = plainName(deviceSsid ?? '');
  const known = plainName(point.ssid);
  if (!device || known.length < 2) return false;
  if (device === known || (known.length >= 3 && overlap(device, known))) return true;

  const devicePrint = looseSsidFingerprint(device);
  const knownPrint = looseSsidFingerprint(known);
  if (knownPrint.length < 2 || !devicePrint) return false;
  return devicePrint === knownPrint || (knownPrint.length >= 3 && overlap(devicePrint, knownPrint));
}

/** An access point with an address is known by that alone: anybody can copy a name. */
export function matchesAccessPoint(
  point: WifiAccessPoint,
  device: { ssid?: RawText; bssid?: RawText },
): boolean {
  return point.bssid ? matchesBssid(point, device.bssid) : matchesSsid(point, device.ssid);
}

export function placeMatchesDeviceBssid(
  place: WorkPlace | null | undefined,
  bssid: RawText,
): boolean {
  return buildAccessPointsFromPlace(place).some((point) => matchesBssid(point, bssid));
}

export interface StickyPresenceInput {
  /** The last punch when it is an enter. */
  openEnter?: AttendanceCheck | null;
  places?: readonly WorkPlace[] | null;
  wifiBSSID?: RawText;
  lastMacMatchAt?: number | null;
  now?: number;
  stickyMs?: number;
}

/** The workplace that a punch belongs to, among those given. */
export function placeOfPunch(
  punch: AttendanceCheck | null | undefined,
  places: readonly WorkPlace[] | null | undefined,
): WorkPlace | undefined {
  const id = workPlaceIdOf(punch);
  return id ? places?.find((place) => String(place._id) === id) : undefined;
}

/**
 * Whether someone who punched in still counts as present: phones drop the Wi-Fi for minutes while
 * their owner sits at the desk.
 */
export function shouldHoldStickyWifiPresence({
  openEnter,
  places,
  wifiBSSID,
  lastMacMatchAt,
  now = Date.now(),
  stickyMs = DEFAULT_WIFI_STICKY_MS,
}: StickyPresenceInput): boolean {
  const place = openEnter?.type === 'enter' ? placeOfPunch(openEnter, places) : undefined;
  if (!place) return false;
  if (placeMatchesDeviceBssid(place, wifiBSSID)) return true;
  if (lastMacMatchAt === null || lastMacMatchAt === undefined) return false;
  return now - lastMacMatchAt <= (stickyMs > 0 ? stickyMs : DEFAULT_WIFI_STICKY_MS);
}
