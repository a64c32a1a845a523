import { useState } from 'react';
import { AppEvent } from '../../core/events';
import { listOf } from '../../core/listOf';
import { toldWith } from '../../core/refreshWith';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type {
  AdvanceDeskPerson,
  AdvanceDeskReport,
  AdvanceRequest,
} from '../../gateway/endpoints/finance';
import { deskQuery, type DeskFilter } from './deskRules';
import type { ShownAdvances } from './useDecision';

/** What the approver desk lists for a filter. */
export function useDesk(filter: DeskFilter) {
  const query = deskQuery(filter);
  const [report, setReport] = useState<AdvanceDeskReport | null>();
  const rights = useLoad(async () => (await api.getAdvanceApproverMe()).data);
  const desk = useLoad(
    async () => {
      const answer = await api.getAdvanceApproverDesk(query);
      const rows = listOf<AdvanceRequest | AdvanceDeskPerson>(answer.data);
      const isPeople = query.tab === 'people';
      return {
        advances: isPeople ? [] : (rows as readonly AdvanceRequest[]),
        people: isPeople ? (rows as readonly AdvanceDeskPerson[]) : [],
        report: answer.report ?? null,
      };
    },
    { key: JSON.stringify(query), events: [AppEvent.FINANCE] },
  );
  // The report stays while another list is awaited.
  if (desk.data && desk.data.report !== report) setReport(desk.data.report);

  const advances: ShownAdvances = {
    data: desk.data?.advances,
    newest: async () => (await desk.newest()).advances,
    read: async () => (await desk.read()).advances,
    reload: desk.reload,
    setData: (change) => desk.setData((data) => ({ ...data, advances: change(data.advances) })),
  };
  const rows = desk.data && [
    ...desk.data.advances.map((advance) => ({ advance })),
    ...desk.data.people.map((person) => ({ person })),
  ];
  // Without their rights, administrators can't decide the steps of others.
  return { desk: toldWith({ ...desk, data: rows }, rights), advances, report, rights };
}
