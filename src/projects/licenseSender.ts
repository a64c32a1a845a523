import { delivery, isRefusal, sentUnchanged } from '../core/delivery';
import { api } from '../gateway/api';
import type { PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import { answered } from '../gateway/failures';
import type { Id } from '../gateway/url';

interface Attempt {
  tried: PmLicenseEntry;
  licensedBefore: number;
  deliver: ReturnType<typeof delivery>;
}

const readLicensed = async (boardId: Id) =>
  Number((await answered(api.getPmBoard(boardId))).data?.inventory?.totalLicensedKg);

/**
 * Adds licences to boards, each of them once. They can't be listed: one whose answer was lost is
 * known by the kilograms that it added. `onFound` is called when it is found that way although the
 * entry was changed since, which is then not sent.
 */
export function licenseSender() {
  const unsettled = new Map<Id, Attempt>();
  return async (boardId: Id, entry: PmLicenseEntry, onFound = () => {}): Promise<void> => {
    const attempt = unsettled.get(boardId) ?? {
      tried: entry,
      licensedBefore: await readLicensed(boardId),
      deliver: delivery(),
    };
    unsettled.set(boardId, attempt);
    try {
      await attempt.deliver(
        () => {
          attempt.tried = entry;
          return answered(api.createPmLicenseEntry(boardId, entry));
        },
        async () => {
          const added = (await readLicensed(boardId)) - attempt.licensedBefore;
          // Sums of decimals are never quite exact.
          if (!(Math.abs(added - attempt.tried.quantityKg) < 0.001)) return false;
          const { tried } = attempt;
          if (JSON.stringify(tried) === JSON.stringify(entry)) return true;
          // Sent again after these words, it is another licence.
          if (tried.licenseNumber !== entry.licenseNumber || tried.quantityKg !== entry.quantityKg)
            unsettled.delete(boardId);
          onFound();
          throw sentUnchanged();
        },
      );
      unsettled.delete(boardId);
    } catch (failure) {
      if (isRefusal(failure)) unsettled.delete(boardId);
      throw failure;
    }
  };
}
