import { listOf } from '../core/listOf';
import type { TextKey } from '../core/i18n';
import { isSameId } from '../core/idOf';
import type { LeaveRelated, LeaveRequest, RelatedLeaves } from '../gateway/endpoints/leave';

const PARTS: readonly { part: keyof LeaveRelated; title: TextKey }[] = [
  { part: 'asRequester', title: 'leave.relatedAsRequester' },
  { part: 'asSuccessor', title: 'leave.relatedAsSuccessor' },
  { part: 'asManager', title: 'leave.relatedAsManager' },
];

const STATES: readonly { state: keyof RelatedLeaves; title: TextKey }[] = [
  { state: 'active', title: 'leave.managerTeamActive' },
  { state: 'upcoming', title: 'leave.managerTeamUpcoming' },
  { state: 'awaitingNext', title: 'leave.managerTeamAwaitingNext' },
  { state: 'pending', title: 'leave.relatedPending' },
];

export interface RelatedGroup {
  part: keyof LeaveRelated;
  title: TextKey;
  lists: { state: keyof RelatedLeaves; title: TextKey; requests: readonly LeaveRequest[] }[];
}

/** The user's parts in leaves, without the empty ones. */
export function groupsOf(related: LeaveRelated = {}): RelatedGroup[] {
  return PARTS.map(({ part, title }) => ({
    part,
    title,
    lists: STATES.map(({ state, title: heading }) => ({
      state,
      title: heading,
      requests: listOf(related[part]?.[state]),
    })).filter(({ requests }) => requests.length > 0),
  })).filter(({ lists }) => lists.length > 0);
}

export const requestsOf = (related?: LeaveRelated): readonly LeaveRequest[] =>
  groupsOf(related).flatMap(({ lists }) => lists.flatMap(({ requests }) => requests));

/** Without a request that has just been decided. */
export function withoutRequest(related: LeaveRelated, id: string): LeaveRelated {
  const rest = Object.fromEntries(
    groupsOf(related).map(({ part, lists }) => [
      part,
      Object.fromEntries(
        lists.map(({ state, requests }) => [
          state,
          requests.filter(({ _id }) => !isSameId(_id, id)),
        ]),
      ),
    ]),
  );
  return rest;
}
