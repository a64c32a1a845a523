/*
 * Holds the workflow of a legal request: the colour of each status and the steps that may follow
 * it. Both tables are typed by LegalRequestStatus, so a new status must be entered in each.
 * Lookups first check that the status is known, and fall back if it isn't.
 */
import { colors } from '../../core/theme';
import type { LegalRequestStatus } from '../../gateway/endpoints/legal';

const COLORS: Record<LegalRequestStatus, string> = {
  submitted: colors.systemOrange,
  in_review: colors.systemOrange,
  draft_ready: colors.systemIndigo,
  revision_requested: colors.systemOrange,
  ready_to_sign: colors.systemIndigo,
  signed: colors.systemGreen,
  litigating: colors.systemOrange,
  closed: colors.systemGreen,
  cancelled: colors.systemRed,
};

/**
 * An empty list ends the workflow, as for closed and cancelled.
 */
const NEXT: Record<LegalRequestStatus, readonly LegalRequestStatus[]> = {
  submitted: ['in_review'],
  in_review: ['draft_ready', 'revision_requested'],
  draft_ready: ['in_review', 'revision_requested', 'ready_to_sign'],
  revision_requested: ['in_review', 'draft_ready'],
  ready_to_sign: ['signed', 'litigating', 'in_review'],
  signed: ['closed', 'litigating'],
  litigating: ['closed'],
  closed: [],
  cancelled: [],
};

/** In the order in which the legal team sees them. */
export const LEGAL_TEAM_STATUS_ACTIONS: readonly LegalRequestStatus[] = [
  'in_review',
  'draft_ready',
  'revision_requested',
  'ready_to_sign',
  'signed',
  'litigating',
  'closed',
];

/** The gateway may know a status that this app doesn't. */
const isKnown = (status: string): status is LegalRequestStatus => Object.hasOwn(NEXT, status);

/**
 * A missing or unknown status gets orange, like one still in progress.
 */
export const legalStatusColor = (status = ''): string =>
  isKnown(status) ? COLORS[status] : colors.systemOrange;

/**
 * Gives a copy, so a caller that changes the result leaves NEXT as it is.
 */
export const allowedNextLegalStatuses = (status = ''): LegalRequestStatus[] =>
  isKnown(status) ? [...NEXT[status]] : [];

/** What the legal team may make of a request now. */
export function legalStatusActionsFor(status?: string): LegalRequestStatus[] {
  // Filtering the team's list keeps its order, not that of NEXT: ready_to_sign gives in_review,
  // signed, litigating.
  const allowed = allowedNextLegalStatuses(status);
  return LEGAL_TEAM_STATUS_ACTIONS.filter((next) => allowed.includes(next));
}
