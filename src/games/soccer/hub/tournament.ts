/*
 * Holds the rules of tournaments apart from any screen: who manages, who has joined, and what a
 * typed draft means. `problemsOf` and `requestOf` read the numbers through the same helpers, so
 * what is judged is what is sent. `requestOf` judges nothing itself; ask `problemsOf` first.
 */
import { listOf } from '../../../core/listOf';
import { readNumber } from '../../../core/numberInput';
import type { Problem, Problems } from '../../../core/useDraft';
import type {
  TableSoccerTournament,
  TableSoccerTournamentRequest,
} from '../../../gateway/endpoints/games';
import type { SessionUser } from '../../../gateway/endpoints/authentication';
import { sessionUserId } from '../../../session/sessionUser';

/**
 * Compared exactly, so 'Admin' is no manager.
 */
const MANAGERS = ['super_admin', 'admin', 'ceo'];

/** Managers set tournaments up and start them. */
export const isTournamentManager = (user: SessionUser | null | undefined): boolean =>
  MANAGERS.includes((user?.roleSlug ?? user?.role) || 'user');

export function hasJoined(
  { participants }: TableSoccerTournament,
  user: SessionUser | null | undefined,
): boolean {
  const ownId = sessionUserId(user);
  // Ids may arrive as numbers: without `String`, 7 would not match '7'.
  return listOf(participants).some(({ userId }) => String(userId) === ownId);
}

/** As typed; the numbers with Latin digits. */
export interface TournamentDraft {
  title: string;
  minPlayers: string;
  maxPlayers: string;
}

/** Who says nothing gets what the service takes for a tournament without the number. */
const playersOf = (typed: string, usual: number) =>
  typed.trim() ? readNumber(typed, { whole: true }) : usual;
const leastOf = ({ minPlayers }: TournamentDraft) => playersOf(minPlayers, 4);
const mostOf = ({ maxPlayers }: TournamentDraft) => playersOf(maxPlayers, 16);

export function problemsOf(draft: TournamentDraft): Problems<TournamentDraft> {
  // The negated `>=` also catches NaN, which `players < n` would let pass. The problem is a
  // function of `t`, so its wording is chosen when it is shown.
  const least = (players: number, n: number): Problem | false =>
    !(players >= n) && ((t) => t('tableSoccer.leastPlayers', { n }));
  return { minPlayers: least(leastOf(draft), 2), maxPlayers: least(mostOf(draft), 4) };
}

export const requestOf = (draft: TournamentDraft): TableSoccerTournamentRequest => ({
  title: draft.title.trim(),
  minPlayers: leastOf(draft),
  maxPlayers: mostOf(draft),
});
