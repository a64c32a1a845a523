import { useState } from 'react';
import { AppEvent } from '../../core/events';
import { listOf } from '../../core/listOf';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type {
  AdvanceDeskPerson,
  AdvanceDeskReport,
  AdvanceRequest,
} from '../../gateway/endpoints/finance';
import { deskQuery, type DeskFilter } from './deskRules';

type DeskRow = { advance: AdvanceRequest } | { person: AdvanceDeskPerson };

/** What the approver desk lists for a filter. */
export function useDesk(filter: DeskFilter) {
  const query = deskQuery(filter);
  const [report, setReport] = useState<AdvanceDeskReport | null>();
  const rights = useLoad(async () => (await api.getAdvanceApproverMe()).data);
  const desk = useLoad(
    async () => {
      const answer = await api.getAdvanceApproverDesk(query);
      const rows = listOf<AdvanceRequest | AdvanceDeskPerson>(answer.data).map((row): DeskRow =>
        query.tab === 'people'
          ? { person: row as AdvanceDeskPerson }
          : { advance: row as AdvanceRequest },
      );
      return { rows, report: answer.report ?? null };
    },
    { key: JSON.stringify(query), events: [AppEvent.FINANCE], forgetOnFailure: true },
  );
  // The report stays while another list is awaited.
  if (desk.data && desk.data.report !== report) setReport(desk.data.report);

  /** Takes a decided request off the list before the next answer does. */
  const remove = (decided: AdvanceRequest) =>
    desk.setData(({ rows, ...rest }) => ({
      ...rest,
      rows: rows.filter((row) => !('advance' in row && row.advance._id === decided._id)),
    }));

  return { desk: { ...desk, data: desk.data?.rows }, report, rights, remove };
}
