import { api } from '../gateway/api';
import { nativeModule } from '../platform/nativeModules';
import type { BackgroundLocationModule } from '../platform/nativeModuleTypes';
import { loadCompanyWifi } from './companyWifiOverview';

jest.mock('../gateway/api', () => ({ api: { getMyWifiNetworks: jest.fn() } }));
jest.mock('../platform/deviceInfo', () => ({ androidApiLevel: () => 34 }));
jest.mock('../platform/nativeModules', () => ({ nativeModule: jest.fn() }));
jest.mock('../platform/permissions', () => ({ hasPermission: async () => true }));

const OFFICE = { ssid: 'Office', password: 'secret', bssid: 'configured' };
const DEPOT = { ssid: 'Depot', password: 'secret', bssid: '' };

function answer(data: object, radio: Partial<BackgroundLocationModule> = {}) {
  jest.mocked(api.getMyWifiNetworks).mockResolvedValue({ data });
  jest.mocked(nativeModule).mockReturnValue(radio as BackgroundLocationModule);
}

it.each([
  [
    'networks without passwords',
    { configuredApCount: 2, connectableApCount: 0 },
    'wifiNoPasswords',
  ],
  ['no networks at all', { configuredApCount: 0, connectableApCount: 0 }, 'wifiNoNetworks'],
])('tells of %s', async (_case, counts, problem) => {
  answer({ networks: [], ...counts });
  await expect(loadCompanyWifi()).resolves.toMatchObject({ problem: `settings.${problem}` });
});

it('lists the joined network first, also when the scan has missed it', async () => {
  answer(
    { networks: [DEPOT, OFFICE] },
    {
      getCompanyWifiStatus: async () => ({
        connectedSsid: 'Office',
        connectedToCompanyWifi: true,
        allowedCount: 2,
      }),
      scanVisibleCompanyWifi: async () => [{ ssid: 'Depot', bssid: 'd', level: -30 }],
    },
  );
  const { visible, problem } = await loadCompanyWifi();
  expect(visible.map(({ ssid, level, scanBssid }) => [ssid, level, scanBssid])).toEqual([
    ['Office', -40, 'configured'],
    ['Depot', -30, 'd'],
  ]);
  expect(problem).toBeUndefined();
});

it('names the switch that stopped the scan', async () => {
  const scanVisibleCompanyWifi = () => Promise.reject(new Error('LOCATION_DISABLED'));
  answer({ networks: [OFFICE] }, { scanVisibleCompanyWifi });
  await expect(loadCompanyWifi()).resolves.toMatchObject({
    visible: [],
    problem: 'settings.wifiLocationDisabled',
  });
});
