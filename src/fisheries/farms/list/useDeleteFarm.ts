import { useCallback, useEffect, useRef } from 'react';
import { confirmDelete } from '../../../core/confirm';
import { useTranslation } from '../../../core/i18n';
import { useSend } from '../../../core/useSend';
import { writeOnce } from '../../../core/writeOnce';
import { removed } from '../../../core/proofs';
import { api } from '../../../gateway/api';
import { ifThere } from '../../../gateway/failures';
import type { FarmSummary } from '../../../gateway/endpoints/fisheryRecords';

/** Asks for the word "DELETE" before a farm goes for ever. */
export function useDeleteFarm(onDeleted: (farmId: string) => void) {
  const { t } = useTranslation();
  const { busyKey, send } = useSend();
  // The list may be searched anew while the question stands and the farm goes.
  const latest = useRef({ send, onDeleted });
  useEffect(() => {
    latest.current = { send, onDeleted };
  });

  const askToDelete = useCallback(
    (farm: FarmSummary) => {
      const { _id, name } = farm;
      const onConfirm = async () => {
        const isDeleted = await latest.current.send(() => deleteFarm(farm), {
          key: _id,
          done: t('fisheries.deletedFarm'),
          failed: t('fisheries.saveError'),
        });
        if (isDeleted) latest.current.onDeleted(_id);
      };
      confirmDelete({
        title: t('fisheries.deleteFarm'),
        message: t('fisheries.deleteFarmConfirm', { name }),
        cancelLabel: t('common.cancel'),
        deleteLabel: t('common.delete'),
        requirePhrase: 'DELETE',
        phraseHint: t('fisheries.deleteFarmTypeDelete'),
        onConfirm,
      });
    },
    [t],
  );
  return { busyId: busyKey, askToDelete };
}

/** The list shows one page of many, so the farm itself tells whether it is there. */
function deleteFarm(shown: FarmSummary) {
  const farmId = shown._id;
  const data = { farm: shown as FarmSummary | undefined };
  const read = async () => {
    const answer: { data?: FarmSummary } = await ifThere(api.getFisheriesFarm(farmId));
    return { farm: answer.data };
  };
  return writeOnce(
    `farm ${farmId} itself`,
    { data, read, newest: async () => data },
    { request: () => ifThere(api.deleteFisheriesFarm(farmId)), proof: removed(({ farm }) => farm) },
  );
}
