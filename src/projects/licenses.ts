import type { Proof } from '../core/proofs';
import { api } from '../gateway/api';
import type { PmInventory, PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import { recordOf } from '../gateway/failures';
import type { Id } from '../gateway/url';

export const readInventory = async (boardId: Id): Promise<PmInventory | null> =>
  (await recordOf(api.getPmBoard(boardId))).inventory ?? null;

/**
 * Licences can't be listed: a lost one is known by the kilograms that were added since. Where more
 * were added, colleagues were at it too, and nobody can tell whether it is among theirs.
 */
export const isLicensed = (entry: PmLicenseEntry): Proof<PmInventory | null> => ({
  content: JSON.stringify(entry),
  isGuess: true,
  judge: (now, before) => {
    const addedKg = Number(now?.totalLicensedKg ?? 0) - Number(before?.totalLicensedKg ?? 0);
    // Sums of decimals are never quite exact.
    if (addedKg < entry.quantityKg - 0.001) return 'notDone';
    return addedKg > entry.quantityKg + 0.001 ? 'untold' : 'done';
  },
});
