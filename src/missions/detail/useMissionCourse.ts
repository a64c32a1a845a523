import { useEffect, useRef } from 'react';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type { Proof } from '../../core/proofs';
import { useLoad, type Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import { ifAllowed } from '../../gateway/failures';
import type { MissionAuditEntry, MissionRecord } from '../../gateway/endpoints/missions';

/** How a mission stands, and who took it there. */
export interface MissionCourse {
  mission: MissionRecord;
  /** The newest first. */
  log: readonly MissionAuditEntry[];
}

export type WriteToMission = ReturnType<typeof useWrite<MissionCourse>>['write'];

/** The mission's log, which is read with each new status, and all that its screen writes. */
export function useMissionCourse(id: string, loaded: Loaded<MissionRecord>) {
  const log = useLoad(() => readLog(id));
  const { recheck } = log;
  const status = loaded.data?.status;
  const readFor = useRef(status);
  useEffect(() => {
    if (readFor.current === status) return;
    readFor.current = status;
    void recheck();
  }, [status, recheck]);

  const both = async (how: 'read' | 'newest'): Promise<MissionCourse> => {
    const [mission, entries] = await Promise.all([loaded[how](), log[how]()]);
    return { mission, log: entries };
  };
  const { busy, write } = useWrite<MissionCourse>(`mission ${id}`, {
    data: loaded.data && log.data && { mission: loaded.data, log: log.data },
    read: () => both('read'),
    newest: () => both('newest'),
    reload: async () => void (await Promise.all([loaded.reload(), log.reload()])),
  });
  return { log, busy, write };
}

async function readLog(id: string): Promise<readonly MissionAuditEntry[]> {
  const { data } = await ifAllowed(api.getMissionAuditLog(id));
  return [...listOf(data)].sort((one, other) => momentOf(other) - momentOf(one));
}

const momentOf = ({ createdAt }: MissionAuditEntry) => Date.parse(createdAt ?? '') || 0;

interface Step {
  /** The step still waits for this employee. */
  isDue: (mission: MissionRecord) => boolean;
  /** It went as this press asks, and not another way. */
  isAsked: (mission: MissionRecord, before: MissionRecord) => boolean;
}

/** A step of the employee's own: the log has an entry of theirs that wasn't there before. */
export const ownStep = (userId: string, { isDue, isAsked }: Step): Proof<MissionCourse> => {
  const stepsIn = ({ log }: MissionCourse) => log.filter((entry) => idOf(entry.userId) === userId);
  return {
    judge: (now, before) => {
      if (isDue(now.mission)) return 'notDone';
      const isOwn = before !== undefined && stepsIn(now).length > stepsIn(before).length;
      return isOwn && isAsked(now.mission, before.mission) ? 'done' : 'overtaken';
    },
  };
};
