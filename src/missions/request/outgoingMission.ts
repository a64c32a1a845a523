import { idOf } from '../../core/idOf';
import { delivery } from '../../core/delivery';
import { listOf } from '../../core/listOf';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import type { MissionRequest } from '../../gateway/endpoints/missionRequests';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { isMissionTerminalStatus } from '../buckets';

/** One new request on its way to the manager; what was changed after an unclear try counts. */
export function outgoingMission(userId: string) {
  const deliver = delivery();
  let tried: MissionRequest | undefined;

  const isTried = (mission: MissionRecord) =>
    idOf(mission.creatorId) === userId &&
    !isMissionTerminalStatus(mission.status ?? '') &&
    mission.subject === tried?.subject &&
    mission.city === tried?.city &&
    mission.startDate?.slice(0, 10) === tried?.startDate.slice(0, 10) &&
    mission.workHoursStart === tried?.workHoursStart;

  return (request: MissionRequest): Promise<unknown> =>
    deliver(
      () => {
        tried = request;
        return api.createMission(request);
      },
      async () => {
        const session = currentSession();
        const filed = listOf((await api.getMissions()).data).find(isTried);
        session.assertMine();
        if (filed?._id && JSON.stringify(request) !== JSON.stringify(tried)) {
          await api.updateMission(filed._id, request);
        }
        return filed !== undefined;
      },
    );
}
