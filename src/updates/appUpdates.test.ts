import { setToken } from '../gateway/transport';
import { scriptHttp, type Scripted } from '../gateway/scriptedHttp';
import { httpRequest } from '../platform/http';
import { nativeModule } from '../platform/nativeModules';
import { checkForAppUpdate, checkForOtaUpdate, downloadAndApplyOtaUpdate } from './appUpdates';
import { apkAddress, bundleAddress } from './releaseAddresses';
import { fetchOtaChangelog } from './releaseManifests';

jest.mock('../platform/http', () => ({ httpRequest: jest.fn() }));
jest.mock('../platform/nativeModules', () => ({ nativeModule: jest.fn() }));

const downloadAndApply = jest.fn(async () => {});
const restartApp = jest.fn(async () => {});

beforeEach(() => {
  jest.clearAllMocks();
  const modules = {
    OtaBundleModule: { jsVersion: 6, downloadAndApply, restartApp },
    AppInfoModule: { versionName: '1.3.62', versionCode: 1362, downloadChannel: 'legacy' },
  };
  jest.mocked(nativeModule).mockImplementation((name) => modules[name as never]);
});

/** Answers by the path that follows the attendance service's address. */
const serve = (answers: Record<string, Scripted>) =>
  scriptHttp(jest.mocked(httpRequest), ({ path }) => {
    const [name = ''] = path.replace('/attendance/api/v1', '').split('?');
    return answers[name] ?? { status: 404 };
  });

const OTA = '/public/app-ota';
const newer = { jsVersion: '7', bundleExists: true };

test.each([
  ['a newer bundle', newer, true],
  ['the running bundle', { ...newer, jsVersion: 6 }, false],
  ['a bundle that was never uploaded', { ...newer, bundleExists: false }, false],
  ['a bundle for newer apps', { ...newer, minNativeVersionCode: 1363 }, false],
  ['a bundle for this app', { ...newer, minNativeVersionCode: 1362 }, true],
])('%s', async (_name, data, updateAvailable) => {
  serve({ [OTA]: { body: { data } } });
  expect(await checkForOtaUpdate()).toMatchObject({ updateAvailable });
});

test('asks the next address when one has no usable answer, with the token when there is one', async () => {
  setToken('secret');
  const sent = serve({
    [OTA]: { body: { data: { jsVersion: 0 } } },
    '/system-settings/public/app-ota': { body: newer },
  });
  expect(await checkForOtaUpdate()).toMatchObject({ latestJsVersion: 7 });
  expect(sent.map(({ headers }) => headers?.Authorization)).toEqual([
    'Bearer secret',
    'Bearer secret',
  ]);
});

test('a failed check tells what the last address answered', async () => {
  const sent = serve({
    '/system-settings/app-release': { status: 500, body: { message: 'down' } },
  });
  await expect(checkForAppUpdate()).rejects.toMatchObject({
    message: 'update_check_http_500',
    httpStatus: 500,
    serverMessage: 'down',
  });
  expect(sent).toHaveLength(3);
});

const DEFAULT_BUNDLE = expect.stringMatching(/^https:.*\/public\/app-ota\/bundle$/);
const DEFAULT_APK = expect.stringMatching(/^https:.*\/public\/app-release\/apk\?channel=legacy$/);

test.each([
  [' https://cdn.example/app ', 'https://cdn.example/app'],
  ['http://cdn.example/app', null],
  ['https://192.168.1.4/app', null],
  ['https://10.0.2.2/app', null],
  ['https://LOCALHOST:8080/app', null],
  ['file:///sdcard/app', null],
  ['not an address', null],
  [undefined, null],
])('code published at %s comes from %s', (given, expected) => {
  expect(bundleAddress(given)).toEqual(expected ?? DEFAULT_BUNDLE);
  expect(apkAddress(given, 'legacy')).toEqual(expected ?? DEFAULT_APK);
});

test('an unsigned bundle is never applied', async () => {
  const proof = { bundleSha256: 'ab', bundleSignature: ' ' };
  await expect(downloadAndApplyOtaUpdate('', 7, proof)).rejects.toThrow('ota_unsigned');
  expect(downloadAndApply).not.toHaveBeenCalled();
});

test('a bundle that the native side refuses does not restart the app', async () => {
  downloadAndApply.mockRejectedValueOnce(new Error('ota_digest_mismatch'));
  const proof = { bundleSha256: 'ab', bundleSignature: 'cd' };
  await expect(downloadAndApplyOtaUpdate('', 7, proof)).rejects.toThrow('ota_digest_mismatch');
  expect(restartApp).not.toHaveBeenCalled();
});

test('the list of changes falls back to the download site, which never gets the token', async () => {
  setToken('secret');
  jest.mocked(httpRequest).mockImplementation(async (url) => ({
    ok: url.includes('/downloads/'),
    status: 200,
    text: JSON.stringify({ changelog: [{ jsVersion: 5 }] }),
    header: () => null,
  }));
  expect(await fetchOtaChangelog()).toEqual([{ jsVersion: 5 }]);
  expect(jest.mocked(httpRequest).mock.lastCall?.[1]?.headers).toEqual({
    Accept: 'application/json',
  });
});
