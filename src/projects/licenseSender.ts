import { delivery, sentUnchanged } from '../core/delivery';
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import type { PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import { answered, isRefusal } from '../gateway/failures';
import type { Id } from '../gateway/url';
import { showAlert } from '../platform/alert';
import { kilograms } from './kilograms';

interface Attempt {
  tried: PmLicenseEntry;
  licensedBefore: number;
  deliver: ReturnType<typeof delivery>;
}

const readLicensed = async (boardId: Id) =>
  Number((await answered(api.getPmBoard(boardId))).data?.inventory?.totalLicensedKg ?? 0);

/** More was added since the first try than that licence holds: colleagues have added some too. */
class Unclear extends Error {
  constructor(readonly addedKg: number) {
    super('Other licences were added as well');
  }
}

/**
 * Adds licences to boards, each of them once. They can't be listed: one whose answer was lost is
 * known by the kilograms that it added. `onFound` is called when it is found that way although the
 * entry was changed since, which is then not sent. Where colleagues have added licences as well,
 * the user is asked to look for it, and the answer is false.
 */
export function licenseSender() {
  const unsettled = new Map<Id, Attempt>();
  return async (boardId: Id, entry: PmLicenseEntry, onFound = () => {}): Promise<boolean> => {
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
          const { tried } = attempt;
          // Sums of decimals are never quite exact.
          if (added < tried.quantityKg - 0.001) return false;
          if (added > tried.quantityKg + 0.001) throw new Unclear(added);
          if (JSON.stringify(tried) === JSON.stringify(entry)) return true;
          // Sent again after these words, it is another licence.
          if (tried.licenseNumber !== entry.licenseNumber || tried.quantityKg !== entry.quantityKg)
            unsettled.delete(boardId);
          onFound();
          throw sentUnchanged();
        },
      );
      unsettled.delete(boardId);
      return true;
    } catch (failure) {
      if (isRefusal(failure) || failure instanceof Unclear) unsettled.delete(boardId);
      if (!(failure instanceof Unclear)) throw failure;
      const weight = kilograms(i18n.t, failure.addedKg);
      // Too long for a toast, and the next press sends again.
      showAlert(i18n.t('export.addLicense'), i18n.t('export.maybeAdded', { weight }), [
        { text: i18n.t('common.ok') },
      ]);
      onFound();
      return false;
    }
  };
}
