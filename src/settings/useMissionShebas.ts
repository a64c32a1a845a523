import { resolveUserMissionShebas, type ShebaEntry } from '../core/iban';
import { useTranslation } from '../core/i18n';
import { ownText } from '../core/ownText';
import { changed, removed, type Proof } from '../core/proofs';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import type { StoredSheba } from '../gateway/endpoints/authentication';
import { useAuth } from '../session/AuthProvider';
import { newSheba, type TypedSheba } from './missionShebas';

type Shebas = readonly ShebaEntry[];

const UNREAD = ['شباهای شما خوانده نشد.', 'Your IBANs couldn’t be read.'] as const;

/**
 * The IBANs of the user record. The server only takes the whole list, so a change must never start
 * from a record that may lack some of them.
 */
export function useMissionShebas() {
  const { t } = useTranslation();
  const { user, refreshUser } = useAuth();
  // Reading it when the screen opens also brings the profile above the list up to date.
  const loaded = useLoad(
    async (): Promise<Shebas> => {
      const record = await refreshUser();
      if (!record) throw new Error(ownText(UNREAD));
      return resolveUserMissionShebas(record);
    },
    { once: true },
  );
  const { write, busy } = useWrite('ibans', loaded);
  // The phone remembers the record, though maybe from before the list was filled.
  const remembered = resolveUserMissionShebas(user);
  const shebas = {
    ...loaded,
    data: loaded.data ?? (remembered.length > 0 ? remembered : undefined),
  };

  const save = (change: (saved: Shebas) => StoredSheba[], proof: Proof<Shebas>) =>
    write({
      onNewest: true,
      request: (saved) => api.updateMyPayment({ missionShebas: change(saved) }),
      proof,
      done: t('settings.shebaSaved'),
    });

  const removeSheba = (value: string) =>
    save(
      (saved) => without(saved, value),
      removed((saved) => saved.find((entry) => entry.value === value)),
    );

  const addSheba = (typed: TypedSheba) => {
    const added = newSheba(typed);
    const { value, label = '' } = added;
    return save(
      (saved) => [...without(saved, value), added],
      changed(
        (saved) => saved,
        (saved) => saved.some((entry) => entry.value === value && entry.label === label),
      ),
    );
  };

  return { shebas, busy, addSheba, removeSheba };
}

const without = (saved: Shebas, value: string): StoredSheba[] =>
  saved.filter((entry) => entry.value !== value);
