import { AppEvent, emitAppEvent } from '../../../core/events';
import { useTranslation } from '../../../core/i18n';
import type { Proof } from '../../../core/proofs';
import { useLoad } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ContractVersion, LegalRequest } from '../../../gateway/endpoints/legal';
import { recordOf } from '../../../gateway/failures';

export interface ShownRequest extends LegalRequest {
  /** The version that was opened; a newer record takes it off the screen. */
  opened?: { version: ContractVersion; picture: string };
}

interface Change {
  /** Names its button. */
  key: string;
  request: () => Promise<object>;
  proof: Proof<LegalRequest>;
  show?: (now: ShownRequest) => ShownRequest;
}

/** A contract request, with the one way in which anything about it is changed. */
export function useRequest(id: string) {
  const { t } = useTranslation();
  const loaded = useLoad<ShownRequest>(() => recordOf(api.getLegalContract(id)), { key: id });
  const { write, busy, busyKey } = useWrite(`contract ${id}`, loaded);

  /** True when it was done. */
  const run = async (change: Change): Promise<boolean> => {
    const texts = { done: t('legal.saved'), failed: t('legal.saveError') };
    if (!(await write({ ...change, ...texts }))) return false;
    emitAppEvent(AppEvent.LEGAL, { action: 'updated', id });
    return true;
  };

  return { loaded, id, busy, busyKey, run };
}

/** What the sections of the screen need to change the request. */
export type Writing = Omit<ReturnType<typeof useRequest>, 'loaded'>;
