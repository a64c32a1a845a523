import { api } from '../../gateway/api';
import { pickImages } from '../../platform/photoLibrary';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { changeRow, findRow, loadMissionTaxiExpenseDraft } from './expenseDrafts';
import { rowImageUrls, TAXI_EXPENSE_MAX_PHOTOS, withPhotos } from './expenseRows';

/** How many photos a ride on the form still takes. */
export function freePlaces(missionId: string, rowId: string): number {
  const row = findRow(missionId, rowId);
  return row ? TAXI_EXPENSE_MAX_PHOTOS - rowImageUrls(row).length : 0;
}

/**
 * Uploads photos from the gallery and puts them to their ride, all or none; false when there were
 * none, or the ride was filed or taken away meanwhile.
 */
export async function addPickedPhotos(missionId: string, rowId: string): Promise<boolean> {
  if (loadMissionTaxiExpenseDraft(missionId)?.rows.some(({ uploading }) => uploading)) return false;
  const limit = freePlaces(missionId, rowId);
  if (limit <= 0) return false;
  const picked = await pickImages({ media: 'photo', quality: 0.85, limit });
  if (picked.length === 0) return false;
  changeRow(missionId, rowId, () => ({ uploading: true }));
  try {
    const urls: string[] = [];
    for (const { uri, type = 'image/jpeg', fileName = 'receipt.jpg' } of picked) {
      if (!findRow(missionId, rowId)) return false;
      const image = { uri, type, name: fileName };
      const { data } = await api.uploadMissionReceipt(missionId, image, 'taxi-expense');
      if (data?.url) urls.push(data.url);
    }
    if (urls.length === 0) throw new WordlessFailure();
    changeRow(missionId, rowId, (row) => withPhotos([...rowImageUrls(row), ...urls]));
    return findRow(missionId, rowId) !== undefined;
  } finally {
    changeRow(missionId, rowId, () => ({ uploading: false }));
  }
}
