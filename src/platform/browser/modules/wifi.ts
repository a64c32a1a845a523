/*
 * Answers wifi questions from the simulated device state: whether a scan is permitted, which
 * network is connected, what is in range. The allowed networks come in as JSON and are not kept
 * here. Joining goes through networksInRange first, so its refusals apply to join and joinBest
 * alike, and a success is written back with updateDevice, where connectedNetwork finds it.
 */
import type { CompanyWifiConnection, VisibleNetwork } from '../../nativeModuleTypes';
import { deviceState, updateDevice } from '../device';

interface KnownNetwork {
  ssid: string;
  password?: string;
  bssid?: string;
}

const NEARBY_WIFI_SINCE = 33;

export function parseNetworks(json: string): KnownNetwork[] {
  const { networks } = JSON.parse(json) as { networks?: KnownNetwork[] };
  return networks ?? [];
}

export function mayScan(): boolean {
  const { apiLevel, permissions } = deviceState();
  // From API level 33 either the nearby-wifi or the location grant will do; at 32 only location
  // counts.
  const nearby = apiLevel >= NEARBY_WIFI_SINCE && permissions.nearbyWifi === 'granted';
  return nearby || permissions.location === 'granted';
}

export function connectedNetwork(): { ssid: string; bssid: string } | null {
  const { wifi, wifiEnabled } = deviceState();
  return wifiEnabled ? wifi : null;
}

export function readiness(networksJson: string) {
  const { wifiEnabled, locationServices } = deviceState();
  return {
    wifiEnabled,
    scanPermission: mayScan(),
    locationEnabled: locationServices,
    allowedCount: parseNetworks(networksJson).length,
  };
}

export function status(networksJson: string) {
  const networks = parseNetworks(networksJson);
  const connectedSsid = connectedNetwork()?.ssid ?? null;
  return {
    connectedSsid,
    connectedToCompanyWifi: networks.some(({ ssid }) => ssid.trim() === connectedSsid),
    allowedCount: networks.length,
  };
}

/** The radio's refusals carry the words by which the app tells them apart. */
export function networksInRange(): VisibleNetwork[] {
  const { wifiEnabled, locationServices, visibleNetworks } = deviceState();
  if (!wifiEnabled) throw new Error('wifi_disabled');
  if (!locationServices) throw new Error('location_disabled');
  if (!mayScan()) throw new Error('scan_permission');
  return visibleNetworks;
}

export function join(ssid: string, bssid: string): CompanyWifiConnection {
  // Comes before the connected check, so a refused scan throws even when the network is already
  // connected.
  const inRange = networksInRange().filter((network) => network.ssid === ssid);
  if (connectedNetwork()?.ssid === ssid) return { alreadyConnected: true };
  // When the wanted access point isn't in range, the first one with the same name takes its place.
  const target = inRange.find((network) => network.bssid === bssid) ?? inRange[0];
  if (!target) throw new Error(`network_not_in_range: ${ssid}`);
  updateDevice({ wifi: { ssid, bssid: target.bssid } });
  return {};
}

export function joinBest(networksJson: string): CompanyWifiConnection {
  const allowed = new Set(parseNetworks(networksJson).map(({ ssid }) => ssid));
  // filter gives a new array, so sorting leaves the device's own list alone; a level of -50 comes
  // before -70.
  const [best] = networksInRange()
    .filter(({ ssid }) => allowed.has(ssid))
    .sort((one, other) => other.level - one.level);
  if (!best) throw new Error('network_not_in_range');
  return join(best.ssid, best.bssid);
}
