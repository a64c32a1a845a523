import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import type { Choice, Choices } from '../../core/ChoiceSheet';
import { listOf } from '../../core/listOf';
import { useLoad, type LoadStatus } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { RequestFailure } from '../../gateway/failures';
import type { MissionPerson } from '../../gateway/endpoints/missions';

export type LoadedChoices = LoadStatus<Choices>;

const ofName = (name: string): Choice => ({ id: name, label: name });

const ofPerson = ({ _id, name, email, phone }: MissionPerson): Choice => ({
  id: String(_id ?? ''),
  label: name || email || phone || String(_id ?? '') || '—',
  detail: email,
  keywords: phone,
});

async function loadCompanies(): Promise<Choices> {
  const { data } = await api.getMissionOrganizationOptions();
  return listOf(data).map(({ _id, name }) => ({ id: String(_id), label: name ?? '' }));
}

/** Colleagues for a purpose, the user aside. */
function usePeople(purpose?: string): LoadedChoices {
  const userId = sessionUserId(useAuth().user);
  const load = async () => {
    if (!userId) throw new RequestFailure('offline', 'The user has no id yet.');
    const { data } = await api.getMissionAssignableUsers(purpose);
    return listOf(data)
      .map(ofPerson)
      .filter(({ id }) => id !== userId);
  };
  return useLoad(load, { key: userId, once: true });
}

/** What a request is chosen from. Each list loads once, and again where it failed. */
export function useMissionChoices() {
  const companies = useLoad(loadCompanies, { once: true });
  const places = useLoad(async () => (await api.getMissionRateOptions()).data ?? {}, {
    once: true,
  });
  const placesNamed = (names: string[] | undefined): LoadedChoices => ({
    ...places,
    data: places.data && listOf(names).map(ofName),
  });
  return {
    companies,
    managers: usePeople('direct_manager'),
    colleagues: usePeople(),
    provinces: placesNamed(places.data?.provinces),
    citiesOf: (province: string) => placesNamed(places.data?.citiesByProvince?.[province]),
  };
}

export type MissionChoices = ReturnType<typeof useMissionChoices>;
