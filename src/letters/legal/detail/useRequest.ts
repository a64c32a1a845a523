import { AppEvent, emitAppEvent } from '../../../core/events';
import { useTranslation } from '../../../core/i18n';
import { useLoad } from '../../../core/useLoad';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { ContractVersion, LegalRequest } from '../../../gateway/endpoints/legal';

export interface ShownRequest {
  request: LegalRequest;
  /** The version that was opened; a newer record takes it off the screen. */
  opened?: { version: ContractVersion; picture: string };
}

/** Sends one change, by the name of its button; true when it has arrived. */
export type Run = (key: string, write: () => Promise<unknown>) => Promise<boolean>;

/** A contract request, with the one way in which anything about it is changed. */
export function useRequest(id: string) {
  const { t } = useTranslation();
  const loaded = useLoad<ShownRequest>(
    async () => {
      const { data } = await api.getLegalContract(id);
      if (!data) throw new Error(t('legal.loadError'));
      return { request: data };
    },
    { key: id },
  );
  const { busy, busyKey, send } = useSend();

  const run: Run = async (key, write) => {
    const isSaved = await send(
      async () => {
        await write();
        emitAppEvent(AppEvent.LEGAL, { action: 'updated', id });
        // The next change builds on what this one made of the request, so a failure must be seen.
        await loaded.recheck();
      },
      { key, done: t('legal.saved'), failed: t('legal.saveError') },
    );
    // It may have arrived all the same, or somebody else was faster.
    if (!isSaved && !busy) void loaded.recheck();
    return isSaved;
  };

  return { loaded, id, busy, busyKey, run };
}

/** What the sections of the screen need to change the request. */
export interface Writing {
  id: string;
  busy: boolean;
  busyKey: string | undefined;
  run: Run;
}
