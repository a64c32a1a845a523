import { api } from '../gateway/api';
import type { CompanyWifi, CompanyWifiNetwork } from '../gateway/endpoints/settings';
import { androidApiLevel } from '../platform/deviceInfo';
import { nativeModule } from '../platform/nativeModules';
import type { CompanyWifiConnection, VisibleNetwork } from '../platform/nativeModuleTypes';
import { hasPermission, requestPermission } from '../platform/permissions';

/** One that is in range. */
export interface VisibleCompanyNetwork extends CompanyWifiNetwork {
  /** Signal in dBm. */
  level: number | null;
  /** The access point to join by. */
  scanBssid: string;
}

type Target = CompanyWifiNetwork & { scanBssid?: string };
type Networks = readonly CompanyWifiNetwork[];

/** From here on Android asks for nearby Wi-Fi devices in place of the location. */
const NEARBY_WIFI_API = 33;
const NO_SIGNAL = -999;

const service = () => nativeModule('BackgroundLocationModule');
const jsonOf = (networks: Networks) => JSON.stringify({ networks });
const nameOf = (network: { ssid?: string | null } | undefined) => (network?.ssid ?? '').trim();

export async function ensureWifiScanPermission(): Promise<boolean> {
  const allowed = async (name: 'nearbyWifi' | 'location') =>
    (await hasPermission(name)) || (await requestPermission(name)) === 'granted';
  try {
    return (
      (androidApiLevel() >= NEARBY_WIFI_API && (await allowed('nearbyWifi'))) ||
      (await allowed('location'))
    );
  } catch {
    return false;
  }
}

export async function fetchCompanyWifiNetworks() {
  const answer = await api.getMyWifiNetworks();
  const { networks, configuredApCount, connectableApCount } =
    answer.data ?? (answer as CompanyWifi);
  const list = Array.isArray(networks) ? networks : [];
  return {
    networks: list,
    configuredApCount: Number(configuredApCount) || 0,
    connectableApCount: Number(connectableApCount) || list.length,
  };
}

/** Lets the phone join the networks by itself; null when it can't. */
export async function registerCompanyWifiSuggestions(networks: Networks): Promise<unknown> {
  if (networks.length === 0) return null;
  try {
    return (await service()?.registerCompanyWifiSuggestions?.(jsonOf(networks))) ?? null;
  } catch {
    return null;
  }
}

export async function getCompanyWifiReadiness(networks: Networks) {
  return (
    (await service()?.getCompanyWifiReadiness?.(jsonOf(networks))) ?? {
      wifiEnabled: false,
      scanPermission: false,
      locationEnabled: true,
      allowedCount: networks.length,
    }
  );
}

export async function getCompanyWifiStatus(networks: Networks) {
  return (
    (await service()?.getCompanyWifiStatus?.(jsonOf(networks))) ?? {
      connectedSsid: null,
      connectedToCompanyWifi: false,
      allowedCount: networks.length,
    }
  );
}

export async function scanVisibleCompanyWifi(networks: Networks): Promise<VisibleNetwork[]> {
  await requireScanPermission();
  const inRange = await service()?.scanVisibleCompanyWifi?.(jsonOf(networks));
  return Array.isArray(inRange) ? inRange : [];
}

async function requireScanPermission() {
  if (!(await ensureWifiScanPermission())) throw new Error('scan_permission_required');
}

/** The allowed networks in range, strongest first. */
export function visibleCompanyNetworksOnly(
  allowed: Networks,
  inRange: readonly Partial<VisibleNetwork>[],
): VisibleCompanyNetwork[] {
  const byName = new Map<string, CompanyWifiNetwork>();
  for (const network of allowed) {
    const name = nameOf(network);
    if (name && !byName.has(name)) byName.set(name, network);
  }
  const visible: VisibleCompanyNetwork[] = [];
  for (const seen of inRange) {
    const network = byName.get(nameOf(seen));
    if (!network) continue;
    byName.delete(nameOf(seen));
    visible.push({
      ...network,
      level: seen.level ?? null,
      scanBssid: seen.bssid || network.bssid || '',
    });
  }
  return visible.sort((a, b) => (b.level || NO_SIGNAL) - (a.level || NO_SIGNAL));
}

export { visibleCompanyNetworksOnly as mergeNetworksWithScan };

/** Joins the network that the employee chose. */
export async function connectSelectedCompanyWifi(
  network: Target,
  allowed?: Networks | null,
): Promise<CompanyWifiConnection> {
  if (!nameOf(network) || !network.password) throw new Error('missing_credentials');
  requireRadio();
  await requireReadiness([network]);
  const networks = allowed?.length ? allowed : [network];
  const inRange = await scanVisibleCompanyWifi(networks).catch(() => []);
  const seen = inRange.find((entry) => nameOf(entry) === nameOf(network) && entry.bssid);
  await registerCompanyWifiSuggestions(networks);
  return connectCompanyWifi(network, seen?.bssid ?? network.scanBssid, networks);
}

export async function connectCompanyWifi(
  network: Target,
  bssid?: string | null,
  allowed?: Networks | null,
): Promise<CompanyWifiConnection> {
  const radio = requireRadio();
  if (!radio.connectCompanyWifi) throw new Error('android_only');
  if (!nameOf(network) || !network.password) throw new Error('missing_credentials');
  await requireScanPermission();
  const accessPoint = (bssid || network.scanBssid || '').trim();
  const networks = (allowed?.length ? allowed : [network]).filter(
    (entry) => nameOf(entry) && entry.password,
  );
  const answer = await radio.connectCompanyWifi(
    network.ssid,
    network.password,
    accessPoint,
    jsonOf(networks),
  );
  return answer ?? {};
}

/** Joins whichever of the networks serves best. */
export async function connectBestCompanyWifi(networks: Networks): Promise<CompanyWifiConnection> {
  if (networks.length === 0) throw new Error('no_networks');
  const radio = requireRadio();
  await requireReadiness(networks);
  await registerCompanyWifiSuggestions(networks);
  if (radio.connectBestCompanyWifi) {
    return (await radio.connectBestCompanyWifi(jsonOf(networks))) ?? {};
  }
  const [first] = await scanVisibleCompanyWifi(networks);
  const best =
    networks.find((network) => nameOf(first) && nameOf(network) === nameOf(first)) ??
    // The slower band reaches further.
    networks.find(({ ssid }) => /24G|2\.4/i.test(ssid)) ??
    networks[0];
  if (!best) throw new Error('no_networks');
  return connectCompanyWifi(best, null, networks);
}

export async function openSystemWifiSettings(): Promise<void> {
  await service()?.openWifiSettings?.();
}

function requireRadio() {
  const radio = service();
  if (!radio) throw new Error('android_only');
  return radio;
}

async function requireReadiness(networks: Networks) {
  const { wifiEnabled, locationEnabled } = await getCompanyWifiReadiness(networks);
  if (!wifiEnabled) throw new Error('wifi_disabled');
  if (!locationEnabled) throw new Error('location_disabled');
  await requireScanPermission();
}
