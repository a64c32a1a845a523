import { updateDevice } from '../../platform/browser/device';
import { keyValueStore } from '../../platform/keyValueStore';
import { loadPersistedFailCount, persistFailCount } from './failCount';
import {
  findVariantSpecById,
  getOemFaceCaptureVariantId,
  getOemFaceCaptureVariantSpec,
  loadFaceCaptureVariantId,
} from './variants';

test.each([
  ['Xiaomi', 'Redmi', '23021RAA2Y', 1],
  ['Unknown', 'Mi', 'Note 10', 1],
  ['Samsung', 'samsung', 'SM-A155F', 8],
  ['Google', 'google', 'Pixel 7a', null],
  ['Amico', 'amico', 'Amico 5', null],
  ['', '', '', null],
])('%s %s %s has the variant %s', (manufacturer, brand, model, id) => {
  updateDevice({ manufacturer, brand, model });
  expect(getOemFaceCaptureVariantId()).toBe(id);
});

test('finds a variant by its number or its stored text', () => {
  updateDevice({ manufacturer: 'samsung' });
  const last = { id: 8, rotation: 270, mirrorPreview: true, label: '270° mirror' };
  expect(getOemFaceCaptureVariantSpec()).toEqual(last);
  expect(findVariantSpecById('3')).toMatchObject({ rotation: 90, mirrorPreview: false });
  expect(findVariantSpecById(9)).toBeNull();
});

test.each([
  ['3', 3],
  ['0', null],
  ['9', null],
  ['abc', null],
  [null, null],
])('reads the stored variant %s as %s', async (stored, id) => {
  await keyValueStore.removeItem('@velm/faceCaptureVariantId');
  if (stored) await keyValueStore.setItem('@velm/faceCaptureVariantId', stored);
  expect(await loadFaceCaptureVariantId()).toBe(id);
});

test('counts failed checks from zero upwards', async () => {
  for (const stored of ['abc', '-2']) {
    await keyValueStore.setItem('@velm/faceVerifyFailCount', stored);
    expect(await loadPersistedFailCount()).toBe(0);
  }
  await persistFailCount(-1);
  expect(await keyValueStore.getItem('@velm/faceVerifyFailCount')).toBe('0');
  await persistFailCount(3);
  expect(await loadPersistedFailCount()).toBe(3);
});
