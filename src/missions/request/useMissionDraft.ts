import { useEffect, useRef } from 'react';
import type { Choices } from '../../core/ChoiceSheet';
import { resolveUserMissionShebas } from '../../core/iban';
import { useLastingDraft } from '../../core/useLastingDraft';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { failureKindOf, isRefusal } from '../../gateway/failures';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { problemsOf } from './checks';
import { draftFromMission, emptyDraft, tidyDraft, type MissionDraft } from './draft';

/** A request as it is filled in, begun from an earlier mission where one is given. */
export function useMissionDraft(
  mission: MissionRecord | null,
  managers: Choices = [],
  missionId = mission?._id,
) {
  const { user } = useAuth();
  const shebas = resolveUserMissionShebas(user);
  const empty = emptyDraft(shebas);
  const form = useLastingDraft(
    `mission request ${missionId ?? ''}`,
    mission ? tidyDraft(draftFromMission(mission, empty, shebas)) : empty,
    problemsOf,
    tidyDraft,
  );
  const { managerId } = form.draft;
  const mayDecide = managers.length === 0 || managers.some(({ id }) => id === managerId);
  // The former manager has to be replaced, and may get a copy.
  if (managerId && !mayDecide) form.change({ managerId: '' });

  const rate = useRate(form.draft);
  const chooseStay = useAccommodationOf(rate.data, form.draft, form.change);
  return { ...form, rate, shebas, chooseStay };
}

export type MissionForm = ReturnType<typeof useMissionDraft>;

/** What the destination pays; null where nothing is set for it, however the gateway says so. */
function useRate({ province, city }: MissionDraft) {
  const load = async (): Promise<RateSnapshot | null> => {
    if (!province.trim() || !city.trim()) return null;
    try {
      return (await api.getMissionRateForPlace(province, city)).data ?? null;
    } catch (failure) {
      const { status } = failure as { status?: unknown };
      // A 401 may say no more than that the session couldn't be renewed, and a 429 that many ask.
      const isNone = isRefusal(failure) && failureKindOf(failure) === 'refused' && status !== 429;
      if (isNone) return null;
      throw failure;
    }
  };
  return useLoad(load, { key: `${province}\n${city}`, once: true });
}

/**
 * Proposes where to stay whenever the destination offers something else than before. What is chosen
 * by hand, also while that isn't known yet, holds for the place.
 */
function useAccommodationOf(
  rate: RateSnapshot | null | undefined,
  { province, city, missionType, stayChosenFor }: MissionDraft,
  change: (update: (draft: MissionDraft) => Partial<MissionDraft>) => void,
) {
  const place = `${province}\n${city}`;
  const proposedFor = useRef<boolean>(undefined);
  const hasResidence = rate ? rate.hasAccommodation === true : undefined;
  useEffect(() => {
    if (missionType === 'hourly' || !city) {
      proposedFor.current = undefined;
    } else if (hasResidence !== undefined && hasResidence !== proposedFor.current) {
      proposedFor.current = hasResidence;
      if (stayChosenFor === place) return;
      change(({ accommodationType }) => ({
        accommodationType: proposedStay(accommodationType, hasResidence),
      }));
    }
  }, [hasResidence, missionType, city, place, stayChosenFor, change]);
  return (accommodationType: string) => change(() => ({ accommodationType, stayChosenFor: place }));
}

function proposedStay(chosen: string, hasResidence: boolean): string {
  if (hasResidence) return 'company_residence';
  return ['hotel', 'guesthouse', 'personal_home'].includes(chosen) ? chosen : 'hotel';
}
