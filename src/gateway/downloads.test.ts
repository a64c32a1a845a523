/*
 * Runs the download endpoints against a fake `downloadToCache` that really writes a file, so that
 * names, headers, refusals and deletion can be checked on the result. The other file functions
 * stay real. Further cases cover the parsing of announced file names, a sign-out during a download
 * and a lost connection.
 */
import { cacheFileUri, downloadToCache, readText, writeBase64 } from '../platform/files';
import type { Download } from '../platform/fileTypes';
import { api } from './api';
import { announcedFileName } from './downloads';
import { setToken } from './transport';

// Jest lifts this above the imports, so the endpoints get the fake too.
jest.mock('../platform/files', () => ({
  ...jest.requireActual<object>('../platform/files'),
  downloadToCache: jest.fn(),
}));

function answerDownload(status: number, body: string, headers: Record<string, string | string[]>) {
  // The file is written whatever the status, because a refusal's message is read back from it.
  // `btoa` takes characters up to U+00FF only, so a Persian body would throw here.
  jest.mocked(downloadToCache).mockImplementation(async ({ fileName }) => {
    const uri = cacheFileUri(fileName);
    await writeBase64(uri, btoa(body));
    return { uri, status, headers };
  });
}

// The extended name wins over the plain one unless it is empty. A quoted name may hold a
// semicolon, and `100%.xlsx`, which is no valid percent encoding, is kept as it stands.
test.each([
  [`attachment; filename="trip.xlsx"; filename*=UTF-8''%D8%B3%D9%81%D8%B1.xlsx`, 'سفر.xlsx'],
  [`attachment; filename*=utf-8''a%20b.xlsx ; x=1`, 'a b.xlsx'],
  ['attachment; filename="a;b.xlsx"', 'a;b.xlsx'],
  ['attachment; filename= 100%.xlsx ; x', '100%.xlsx'],
  [`attachment; filename*=UTF-8''; filename=plain.xlsx`, 'plain.xlsx'],
  ['inline', ''],
])('%s announces %j', (disposition, name) => {
  expect(announcedFileName(disposition)).toBe(name);
});

test('a lab file keeps its readable name inside the cache directory', async () => {
  setToken('token');
  // The odd capital and the list are deliberate input: header names are matched in lower case, and
  // the first value of a list counts.
  answerDownload(200, 'x', { 'Content-type': ['image/png', 'x'] });
  const { path, contentType } = await api.downloadFisheriesLabFile('a/گزارش 1', 'گزارش 1/../2.pdf');
  // Each run of spaces or slashes becomes one underscore. The two dots remain, but without slashes
  // around them they are just part of a name.
  expect(path).toMatch(/^file:\/\/\/cache\/lab-\d+-گزارش_1_.._2\.pdf$/);
  expect(contentType).toBe('image/png');
  expect(downloadToCache).toHaveBeenCalledWith(
    expect.objectContaining({
      url: expect.stringMatching(/\/lab-files\/download\?path=a%2F%DA%AF.*%201$/),
      headers: { Authorization: 'Bearer token' },
      timeoutMs: 180_000,
    }),
  );
});

test('a mission id cannot leave the cache directory', async () => {
  answerDownload(200, 'x', {});
  const { path, filename } = await api.downloadMissionTravelExpenseXlsx('../../x');
  expect(path).toMatch(/^file:\/\/\/cache\/travel-expense-\.\._\.\._x-\d+\.xlsx$/);
  // No header announces a name here, so the default one is given.
  expect(filename).toBe('travel-expense.xlsx');
});

test('what arrives after its employee has signed out is deleted', async () => {
  answerDownload(200, 'x', {});
  const download = api.downloadMissionTravelExpenseXlsx(7);
  // Runs while the download is still pending, so the session check after the wait finds the
  // session over.
  setToken(null);
  await expect(download).rejects.toThrow('session_changed');
  // The call itself rejected, so the file's address has to come from what the fake returned.
  const { uri } = (await jest.mocked(downloadToCache).mock.results.at(-1)!.value) as Download;
  await expect(readText(uri)).rejects.toThrow();
});

// The message is the body's `error`, then its `message`, and the bare status when the body gives
// neither.
test.each([
  [403, '{"error":"not yours"}', 'not yours'],
  [500, '{"error":"","message":"later"}', 'later'],
  [500, '', 'HTTP 500'],
])('a download answered %i %s fails with %j', async (status, body, message) => {
  answerDownload(status, body, {});
  await expect(api.downloadMissionTravelExpenseXlsx(1)).rejects.toThrow(message);
});

test('a download without a connection fails as every request does', async () => {
  // This is the platform's own error text, which `handleErr` turns into a failure of kind
  // `offline`.
  jest.mocked(downloadToCache).mockRejectedValue(new Error('Network request failed'));
  await expect(api.downloadMissionTravelExpenseXlsx(1)).rejects.toMatchObject({ kind: 'offline' });
});
