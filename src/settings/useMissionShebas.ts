import { useCallback, useEffect, useRef } from 'react';
import { resolveUserMissionShebas } from '../core/iban';
import { useTranslation } from '../core/i18n';
import { useSend } from '../core/useSend';
import { api } from '../gateway/api';
import type { StoredSheba } from '../gateway/endpoints/authentication';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import { newSheba, type TypedSheba } from './missionShebas';

/**
 * The IBANs of the user record. The server only takes the whole list, so a change must never start
 * from a record that may lack some of them.
 */
export function useMissionShebas() {
  const { t } = useTranslation();
  const { user, refreshUser } = useAuth();
  const shebas = resolveUserMissionShebas(user);
  const { busy, send } = useSend();
  const isCurrent = useRef(false);

  const readUser = useCallback(async () => {
    isCurrent.current = false;
    const record = await refreshUser();
    isCurrent.current = record !== null;
    return record;
  }, [refreshUser]);
  // Also brings the profile above the list up to date.
  useEffect(() => {
    void readUser();
  }, [readUser]);

  /** Says whether anything was sent, successfully or not. */
  const saveMissionShebas = async (change: (saved: StoredSheba[]) => StoredSheba[]) => {
    let sent = false;
    await send(
      async () => {
        const record = isCurrent.current && sessionUserId(user) ? user : await readUser();
        if (!record) throw new Error();
        sent = true;
        const { data } = await api.updateMyPayment({
          missionShebas: change(resolveUserMissionShebas(record)),
        });
        if (data) await readUser();
      },
      { done: t('settings.shebaSaved') },
    );
    return sent;
  };

  const removeSheba = (value: string) => saveMissionShebas((saved) => without(saved, value));

  const addSheba = (typed: TypedSheba) => {
    const entry = newSheba(typed);
    return saveMissionShebas((saved) => [...without(saved, entry.value), entry]);
  };

  return { shebas, busy, addSheba, removeSheba };
}

const without = (list: StoredSheba[], value: string) =>
  list.filter((entry) => entry.value !== value);
