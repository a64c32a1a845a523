/*
 * Flattens the lists of requests into one array of rows, so that a single list component can draw
 * headings and cards alike. Requests to decide come first, then related, rejected and own ones,
 * and a list without rows brings no section heading.
 */
import type { TextKey } from '../core/i18n';
import type { LeaveRelated, LeaveRequest } from '../gateway/endpoints/leave';
import { groupsOf } from './related';

/** A row of the list of requests, in which several lists follow one another. */
export type ListRow = { key: string } & (
  | { heading: TextKey; level: 'section' | 'group' | 'list' }
  | { card: 'toDecide' | 'rejected' | 'own'; request: LeaveRequest }
  | { card: 'related'; request: LeaveRequest; withRequester: boolean }
  | { card: 'none' }
);

interface Lists {
  toDecide: readonly LeaveRequest[];
  related?: LeaveRelated;
  /** Those that HR may return. */
  rejected: readonly LeaveRequest[];
  /** Undefined while they couldn't be had. */
  own?: readonly LeaveRequest[];
}

/** Empty when there is nothing but the lack of own requests to tell. */
export function listRows({ toDecide, related, rejected, own }: Lists): ListRow[] {
  const others: ListRow[] = [
    ...section('leave.actionRequiredTitle', cards('toDecide', toDecide)),
    ...section('leave.relatedTitle', relatedRows(related)),
    ...section('leave.hrRejectedReopenTitle', cards('rejected', rejected)),
  ];
  // Own requests get a heading just when something stands above them. With nothing else, two own
  // requests give two bare cards; with other rows and own empty, a 'none' card follows the
  // heading.
  if (others.length === 0 || !own) return [...others, ...cards('own', own ?? [])];
  const ownRows: ListRow[] = own.length > 0 ? cards('own', own) : [{ key: 'none', card: 'none' }];
  return [...others, ...section('leave.sectionMyRequests', ownRows)];
}

const section = (heading: TextKey, rows: ListRow[]): ListRow[] =>
  rows.length > 0 ? [{ key: heading, heading, level: 'section' }, ...rows] : [];

/**
 * The same request may be in several lists, so the list's name is part of the key: 'toDecide 7'
 * and 'own 7' stay distinct.
 */
const cards = (card: 'toDecide' | 'rejected' | 'own', requests: readonly LeaveRequest[]) =>
  requests.map((request): ListRow => ({ key: `${card} ${request._id}`, card, request }));

/**
 * Two levels of headings, with part and state in the keys. Requests the user made themselves need
 * no requester.
 */
const relatedRows = (related?: LeaveRelated): ListRow[] =>
  groupsOf(related).flatMap(({ part, title, lists }) => [
    { key: part, heading: title, level: 'group' },
    ...lists.flatMap(({ state, title: heading, requests }): ListRow[] => [
      { key: `${part} ${state}`, heading, level: 'list' },
      ...requests.map((request): ListRow => ({
        key: `${part} ${state} ${request._id}`,
        card: 'related',
        request,
        withRequester: part !== 'asRequester',
      })),
    ]),
  ]);
