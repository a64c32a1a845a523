import { failureMessage } from '../core/failureText';
import type { TextKey } from '../core/i18n';
import type { CompanyWifiNetwork } from '../gateway/endpoints/settings';
import type { CompanyWifiConnection } from '../platform/nativeModuleTypes';
import {
  ensureWifiScanPermission,
  fetchCompanyWifiNetworks,
  getCompanyWifiStatus,
  registerCompanyWifiSuggestions,
  scanVisibleCompanyWifi,
  visibleCompanyNetworksOnly,
  type VisibleCompanyNetwork,
} from './companyWifi';

export interface CompanyWifiOverview {
  /** Strongest first. */
  visible: VisibleCompanyNetwork[];
  allowed: CompanyWifiNetwork[];
  connectedSsid: string;
  /** Why there is nothing to show. */
  problem?: TextKey;
}

/** How strong the joined network counts when the scan has missed it. */
const JOINED_LEVEL = -40;
const STRONG_LEVEL = -55;
const GOOD_LEVEL = -70;

const nothing = (problem: TextKey): CompanyWifiOverview => ({
  visible: [],
  allowed: [],
  connectedSsid: '',
  problem,
});

/** Never fails: what went wrong is told in place of the networks. */
export async function loadCompanyWifi(): Promise<CompanyWifiOverview> {
  try {
    if (!(await ensureWifiScanPermission())) return nothing('settings.wifiPermissionDenied');
    const { networks, configuredApCount, connectableApCount } = await fetchCompanyWifiNetworks();
    if (networks.length === 0) {
      const withoutPasswords = configuredApCount > 0 && connectableApCount === 0;
      return nothing(withoutPasswords ? 'settings.wifiNoPasswords' : 'settings.wifiNoNetworks');
    }
    await registerCompanyWifiSuggestions(networks);
    const status = await getCompanyWifiStatus(networks);
    const connectedSsid = (status.connectedSsid ?? '').trim();
    const inRange = await scanVisibleCompanyWifi(networks);
    const visible = visibleCompanyNetworksOnly(networks, inRange);
    const joined = status.connectedToCompanyWifi ? connectedSsid : '';
    if (joined && !visible.some(({ ssid }) => ssid.trim() === joined)) {
      const network = networks.find(({ ssid }) => ssid?.trim() === joined);
      if (network) {
        visible.unshift({ ...network, level: JOINED_LEVEL, scanBssid: network.bssid || '' });
      }
    }
    const problem = visible.length === 0 ? 'companyWifi.noneVisible' : undefined;
    return { visible, allowed: networks, connectedSsid, problem };
  } catch (failure) {
    return nothing(radioProblem(failure, LOAD_PROBLEMS) ?? 'settings.wifiLoadFailed');
  }
}

const LOAD_PROBLEMS: readonly [string, TextKey][] = [
  ['scan_permission', 'settings.wifiPermissionDenied'],
  ['location_disabled', 'settings.wifiLocationDisabled'],
];

function radioProblem(failure: unknown, problems: typeof LOAD_PROBLEMS): TextKey | undefined {
  const message = failureMessage(failure).toLowerCase();
  return problems.find(([word]) => message.includes(word))?.[1];
}

export function connectFailureText(failure: unknown): TextKey {
  return (
    radioProblem(failure, [...LOAD_PROBLEMS, ['wifi_disabled', 'settings.wifiRadioDisabled']]) ??
    'settings.wifiConnectFailed'
  );
}

/** What the phone did, and what is left to do for the employee. */
export function connectionText({
  alreadyConnected,
  openedWifiSettings,
  openedAddPanel,
}: CompanyWifiConnection) {
  if (alreadyConnected) return 'settings.wifiConnected';
  if (openedWifiSettings) return 'settings.wifiSettingsOpened';
  return openedAddPanel ? 'settings.wifiAddPanelOpened' : 'settings.wifiConnectSuccess';
}

export function signalText(level: number | null): TextKey {
  if (level !== null && level >= STRONG_LEVEL) return 'companyWifi.signalStrong';
  return level !== null && level >= GOOD_LEVEL
    ? 'companyWifi.signalGood'
    : 'companyWifi.signalWeak';
}

/** The place with the strongest network comes first. */
export function networksByPlace(networks: readonly VisibleCompanyNetwork[]) {
  const places = new Map<string, VisibleCompanyNetwork[]>();
  for (const network of networks) {
    const place = network.placeName || '';
    places.set(place, [...(places.get(place) ?? []), network]);
  }
  return [...places].map(([name, rows]) => ({ name, rows }));
}
