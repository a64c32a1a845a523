/*
 * Follows one small cached file through the ways out of the app: the share sheet and the download
 * folder. Flags on the simulated device decide which calls exist or fail, and velmDevice keeps
 * what was shared, called or saved for the tests to compare. Each test starts with the file
 * freshly written and ends with the flags put back.
 */
import { fireEvent, screen } from '@testing-library/react';
import { updateDevice } from './browser/device';
import { velmDevice } from './browser/velmDevice';
import { documentShare } from './documentShare';
import { saveToDownloads } from './downloads';
import { cacheFileUri, readBase64, writeText } from './files';
import { shareText } from './share';

const REPORT = cacheFileUri('report-1.csv');

beforeAll(() => {
  URL.createObjectURL = () => 'blob:file';
  URL.revokeObjectURL = () => {};
  HTMLAnchorElement.prototype.click = () => {};
});
beforeEach(() => writeText(REPORT, 'گزارش'));
afterEach(() => updateDevice({ missingModules: [], sharingFails: false, downloadsRefused: false }));

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

test('text survives the way through a file and Base64', async () => {
  expect(Buffer.from(await readBase64(REPORT), 'base64').toString()).toBe('گزارش');
});

test('a shared file is handed over under its name, type and title', async () => {
  // Not awaited yet, as the promise settles only once the sheet is answered.
  const sharing = documentShare().shareFile!(REPORT, 'text/csv', 'Report');
  await press('Save to this computer');
  await expect(sharing).resolves.toBe(true);
  // Five letters of two bytes each in UTF-8 make the size of 10.
  expect(velmDevice.shared()).toEqual([
    { title: 'Report', name: 'report-1.csv', type: 'text/csv', size: 10 },
  ]);
  expect(velmDevice.nativeCalls().at(-1)).toMatchObject({
    method: 'shareFile',
    args: ['/cache/report-1.csv', 'text/csv', 'Report'],
  });
});

test('leaving the sheet is no failure, and shares nothing', async () => {
  // Earlier tests may have shared something, so the list is compared with its own state before,
  // not with an empty one.
  const before = velmDevice.shared();
  const sharing = documentShare().shareFile!(REPORT, 'text/csv', 'Report');
  await screen.findByRole('alertdialog');
  velmDevice.back();
  await expect(sharing).resolves.toBe(false);
  expect(velmDevice.shared()).toEqual(before);
});

test('sharing fails when no app takes anything', async () => {
  updateDevice({ sharingFails: true });
  await expect(documentShare().shareFile!(REPORT, 'text/csv', 'Report')).rejects.toThrow();
  await expect(shareText('Hello')).rejects.toThrow();
});

test('a shell may lack single calls or the whole module', () => {
  const known = () => Object.entries(documentShare()).flatMap(([name, call]) => (call ? name : []));
  // A dotted name takes away one call, the bare module name below takes all three.
  updateDevice({ missingModules: ['DocumentShareModule.shareFile'] });
  expect(known()).toEqual(['printHtml', 'htmlToPdf']);
  updateDevice({ missingModules: ['DocumentShareModule'] });
  expect(known()).toEqual([]);
});

test('a download lands in its folder, or beside it where the collection refuses', async () => {
  const file = { uri: REPORT, name: 'May/June.csv', folder: 'Velm', type: 'text/csv' };
  await saveToDownloads(file);
  updateDevice({ downloadsRefused: true });
  await saveToDownloads(file);
  // The second file needs no "(1)": the first lies in the folder Velm, and directoryHas looks only
  // at files without a folder.
  expect(velmDevice.downloads()).toMatchObject([
    { folder: 'Velm', name: 'May_June.csv', type: 'text/csv', size: 10 },
    { folder: '', name: 'May_June.csv' },
  ]);
});
