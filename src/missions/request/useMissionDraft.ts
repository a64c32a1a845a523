import { useEffect, useRef, useState } from 'react';
import { resolveUserMissionShebas } from '../../core/iban';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import { useAuth } from '../../session/AuthProvider';
import { draftFromMission, emptyDraft, tidyDraft, type MissionDraft } from './draft';

interface Source {
  missionId: string | undefined;
  /** The mission itself is changed, not a new one made after it. */
  isEdit: boolean;
}

/** A request as it is filled in, begun from an earlier mission where one is given. */
export function useMissionDraft({ missionId, isEdit }: Source) {
  const { user } = useAuth();
  const shebas = resolveUserMissionShebas(user);
  const [draft, setDraft] = useState(() => emptyDraft(shebas));

  const profile = useRef(shebas);
  useEffect(() => {
    if (!missionId) return undefined;
    let isWanted = true;
    const fill = async () => {
      const { data: mission } = await api.getMission(missionId);
      // Once the manager has decided, there is nothing left to change.
      if (!isWanted || !mission || (isEdit && mission.status !== 'SUBMITTED')) return;
      setDraft((before) => tidyDraft(draftFromMission(mission, before, profile.current)));
    };
    fill().catch(() => {
      // The form stays empty, and can be filled in.
    });
    return () => {
      isWanted = false;
    };
  }, [missionId, isEdit]);

  const change = (values: Partial<MissionDraft>) =>
    setDraft((before) => tidyDraft({ ...before, ...values }));

  const rate = useRate(draft);
  useAccommodationOf(rate, draft.missionType, setDraft);
  return { draft, change, rate, shebas };
}

export type ChangeDraft = ReturnType<typeof useMissionDraft>['change'];

/** What the destination pays; none while it isn't known. */
function useRate({ province, city }: MissionDraft): RateSnapshot | undefined {
  const load = async () => {
    if (!province.trim() || !city.trim()) return null;
    return (await api.getMissionRateForPlace(province, city)).data ?? null;
  };
  return useLoad(load, { key: `${province}\n${city}`, once: true }).data ?? undefined;
}

/** Proposes where to stay whenever the destination offers something else than before. */
function useAccommodationOf(
  rate: RateSnapshot | undefined,
  missionType: MissionDraft['missionType'],
  setDraft: (update: (draft: MissionDraft) => MissionDraft) => void,
) {
  const proposedFor = useRef<boolean>(undefined);
  const hasResidence = rate && rate.hasAccommodation === true;
  useEffect(() => {
    if (missionType === 'hourly') proposedFor.current = undefined;
    else if (hasResidence !== undefined && hasResidence !== proposedFor.current) {
      proposedFor.current = hasResidence;
      setDraft((before) => ({
        ...before,
        accommodationType: proposedStay(before.accommodationType, hasResidence),
      }));
    }
  }, [hasResidence, missionType, setDraft]);
}

function proposedStay(chosen: string, hasResidence: boolean): string {
  if (hasResidence) return 'company_residence';
  return ['hotel', 'guesthouse', 'personal_home'].includes(chosen) ? chosen : 'hotel';
}
