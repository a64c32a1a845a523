/*
 * Checks the names that saveToDownloads finds when the collection refuses.
 */
import { velmDevice } from './browser/velmDevice';
import { saveToDownloads } from './downloads';
import { cacheFileUri, writeText } from './files';

test('a phone without the Download collection keeps the files that it has', async () => {
  velmDevice.setDevice({ downloadsRefused: true });
  URL.createObjectURL = () => '#file';
  const uri = cacheFileUri('copy');
  await writeText(uri, 'text');
  const save = (name: string) => saveToDownloads({ uri, name, folder: 'Lab', type: 'text/plain' });
  // The saves run one after the other, as each must see the last: all want a_b.c.pdf, and the
  // count goes before the final ending.
  expect([await save('a/b.c.pdf'), await save('a_b.c.pdf'), await save('a_b.c.pdf')]).toEqual([
    'a_b.c.pdf',
    'a_b.c (1).pdf',
    'a_b.c (2).pdf',
  ]);
});
