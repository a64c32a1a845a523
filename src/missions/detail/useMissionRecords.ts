import { useCallback, useEffect, useRef, useState } from 'react';
import { listOf } from '../../core/listOf';
import { api } from '../../gateway/api';
import type {
  MissionAuditEntry,
  MissionRecord,
  MissionTicketRecord,
} from '../../gateway/endpoints/missions';

/** What is kept beside a mission. It is read with each new status, not with each reload. */
export function useMissionRecords(id: string, status: MissionRecord['status']) {
  const [auditLog, setAuditLog] = useState<readonly MissionAuditEntry[]>();
  const newest = useRef(0);
  const readLog = useCallback(async () => {
    const turn = ++newest.current;
    const entries = await api.getMissionAuditLog(id).then(
      ({ data }) => listOf(data),
      () => [],
    );
    if (turn === newest.current) setAuditLog(newestFirst(entries));
  }, [id]);
  useEffect(() => {
    void readLog();
  }, [readLog, status]);

  const [ticket, setTicket] = useState<MissionTicketRecord | null>();
  useEffect(() => {
    let isCurrent = true;
    const read = status === 'IN_PROGRESS' ? api.getMissionTicket(id) : Promise.resolve({});
    void read
      .catch(() => ({}))
      .then(({ data }: { data?: MissionTicketRecord | null }) => {
        if (isCurrent) setTicket(data);
      });
    return () => {
      isCurrent = false;
    };
  }, [id, status]);

  return { auditLog, readLog, ticket };
}

const newestFirst = (entries: readonly MissionAuditEntry[]) =>
  [...entries].sort((one, other) => momentOf(other) - momentOf(one));

const momentOf = ({ createdAt }: MissionAuditEntry) => Date.parse(createdAt ?? '') || 0;
