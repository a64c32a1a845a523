import { useCallback, useEffect, useRef, useState } from 'react';
import { failureText } from '../core/failureText';
import { resolveUserMissionShebas } from '../core/iban';
import { useTranslation } from '../core/i18n';
import { toastError, toastSuccess } from '../core/toast';
import { api } from '../gateway/api';
import type { StoredSheba } from '../gateway/endpoints/authentication';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import { newSheba } from './missionShebas';

/**
 * The IBANs of the user record. The server only takes the whole list, so a change must never start
 * from a record that may lack some of them.
 */
export function useMissionShebas() {
  const { t } = useTranslation();
  const { user, refreshUser } = useAuth();
  const shebas = resolveUserMissionShebas(user);
  const [busy, setBusy] = useState(false);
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
    setBusy(true);
    try {
      const record = isCurrent.current && sessionUserId(user) ? user : await readUser();
      if (!record) {
        toastError(t('common.error'));
        return false;
      }
      const { data } = await api.updateMyPayment({
        missionShebas: change(resolveUserMissionShebas(record)),
      });
      if (data) await readUser();
      toastSuccess(t('settings.shebaSaved'));
    } catch (error) {
      toastError(failureText(error, t('common.error')));
    } finally {
      setBusy(false);
    }
    return true;
  };

  const removeSheba = (value: string) => saveMissionShebas((saved) => without(saved, value));

  const addSheba = async (typed: { value: string; label: string }) => {
    const checked = newSheba(typed, shebas);
    if ('refusal' in checked) {
      toastError(t(checked.refusal));
      return false;
    }
    const { entry } = checked;
    return saveMissionShebas((saved) => [...without(saved, entry.value), entry]);
  };

  return { shebas, busy, addSheba, removeSheba };
}

const without = (list: StoredSheba[], value: string) =>
  list.filter((entry) => entry.value !== value);
