import type { CompanyWifiNetwork } from '../gateway/endpoints/settings';
import { androidApiLevel } from '../platform/deviceInfo';
import { nativeModule } from '../platform/nativeModules';
import type { BackgroundLocationModule, VisibleNetwork } from '../platform/nativeModuleTypes';
import { hasPermission, requestPermission } from '../platform/permissions';
import {
  connectBestCompanyWifi,
  connectSelectedCompanyWifi,
  ensureWifiScanPermission,
  visibleCompanyNetworksOnly,
} from './companyWifi';

jest.mock('../gateway/api', () => ({ api: {} }));
jest.mock('../platform/deviceInfo', () => ({ androidApiLevel: jest.fn() }));
jest.mock('../platform/nativeModules', () => ({ nativeModule: jest.fn() }));
jest.mock('../platform/permissions', () => ({
  hasPermission: jest.fn(),
  requestPermission: jest.fn(),
}));

const network = (ssid: string, more: Partial<CompanyWifiNetwork> = {}): CompanyWifiNetwork => ({
  ...{ ssid, password: 'secret', bssid: '', placeId: 'hq', placeName: 'HQ', zone: '' },
  ...more,
});
const OFFICE = network('Office', { bssid: 'configured' });
const DEPOT = network('Depot');

/** A phone whose radio works but for what the test changes. */
function phone(inRange: VisibleNetwork[], readiness: object = {}) {
  const connectCompanyWifi = jest.fn().mockResolvedValue({ alreadyConnected: true });
  const state = { wifiEnabled: true, locationEnabled: true, scanPermission: true, allowedCount: 1 };
  const radio: Partial<BackgroundLocationModule> = {
    getCompanyWifiReadiness: async () => ({ ...state, ...readiness }),
    scanVisibleCompanyWifi: async () => inRange,
    registerCompanyWifiSuggestions: () => Promise.reject(new Error('too many')),
    connectCompanyWifi,
  };
  jest.mocked(nativeModule).mockReturnValue(radio as BackgroundLocationModule);
  return connectCompanyWifi;
}

beforeEach(() => {
  jest.mocked(androidApiLevel).mockReturnValue(34);
  jest.mocked(hasPermission).mockResolvedValue(true);
});

it('shows each company network in range once, strongest first', () => {
  const visible = visibleCompanyNetworksOnly(
    [OFFICE, network('Office', { zone: 'second' }), DEPOT, network('Lobby'), network('Far')],
    [
      { ssid: 'Lobby' },
      { ssid: 'Cafe', bssid: 'c', level: -20 },
      { ssid: ' Office ', level: -70 },
      { ssid: 'Office', bssid: 'nearer', level: -40 },
      { ssid: 'Depot', bssid: 'd', level: -60 },
    ],
  );
  expect(visible.map(({ ssid, level, scanBssid }) => [ssid, level, scanBssid])).toEqual([
    ['Depot', -60, 'd'],
    ['Office', -70, 'configured'],
    ['Lobby', null, ''],
  ]);
});

it('joins by the access point in range, with the networks that have a password', async () => {
  const connect = phone([{ ssid: 'Office', bssid: 'seen', level: -50 }]);
  const allowed = [OFFICE, DEPOT, network('Open', { password: '' })];
  await expect(connectSelectedCompanyWifi(OFFICE, allowed)).resolves.toEqual({
    alreadyConnected: true,
  });
  const networks = JSON.stringify({ networks: [OFFICE, DEPOT] });
  expect(connect).toHaveBeenCalledWith('Office', 'secret', 'seen', networks);
});

it.each([
  ['wifi_disabled', OFFICE, { wifiEnabled: false, locationEnabled: false }],
  ['location_disabled', OFFICE, { locationEnabled: false }],
  ['missing_credentials', network('Open', { password: '' }), {}],
])('says %s in place of joining', async (word, target, readiness) => {
  const connect = phone([], readiness);
  await expect(connectSelectedCompanyWifi(target)).rejects.toThrow(word);
  expect(connect).not.toHaveBeenCalled();
});

it.each([
  ['the one in range', [{ ssid: 'Depot', bssid: 'd', level: -60 }], 'Depot'],
  ['else the slower band', [{ ssid: 'Cafe', bssid: 'c', level: -20 }], 'HQ-24g'],
])('joins as the best %s', async (_case, inRange, ssid) => {
  const connect = phone(inRange);
  await connectBestCompanyWifi([OFFICE, DEPOT, network('HQ-24g')]);
  expect(connect.mock.calls[0]?.[0]).toBe(ssid);
});

it.each([
  ['allows the scan by location alone', 34, ['location'], true],
  ['never asks an older phone for nearby devices', 32, ['nearbyWifi'], false],
])('%s', async (_case, apiLevel, granted, allowed) => {
  jest.mocked(androidApiLevel).mockReturnValue(apiLevel);
  jest.mocked(hasPermission).mockResolvedValue(false);
  jest
    .mocked(requestPermission)
    .mockImplementation(async (name) => (granted.includes(name) ? 'granted' : 'denied'));
  await expect(ensureWifiScanPermission()).resolves.toBe(allowed);
});
