import { listOf } from '../../../core/listOf';
import { readNumber } from '../../../core/numberInput';
import type { Problem, Problems } from '../../../core/useDraft';
import type {
  TableSoccerTournament,
  TableSoccerTournamentRequest,
} from '../../../gateway/endpoints/games';
import type { SessionUser } from '../../../gateway/endpoints/authentication';
import { sessionUserId } from '../../../session/sessionUser';

const MANAGERS = ['super_admin', 'admin', 'ceo'];

/** Managers set tournaments up and start them. */
export const isTournamentManager = (user: SessionUser | null | undefined): boolean =>
  MANAGERS.includes((user?.roleSlug ?? user?.role) || 'user');

export function hasJoined(
  { participants }: TableSoccerTournament,
  user: SessionUser | null | undefined,
): boolean {
  const ownId = sessionUserId(user);
  return listOf(participants).some(({ userId }) => String(userId) === ownId);
}

/** As typed; the numbers with Latin digits. */
export interface TournamentDraft {
  title: string;
  minPlayers: string;
  maxPlayers: string;
}

const playersOf = (typed: string) => readNumber(typed, { whole: true });

export function problemsOf({ minPlayers, maxPlayers }: TournamentDraft): Problems<TournamentDraft> {
  const least = (typed: string, n: number): Problem | false =>
    !(playersOf(typed) >= n) && ((t) => t('tableSoccer.leastPlayers', { n }));
  return { minPlayers: least(minPlayers, 2), maxPlayers: least(maxPlayers, 4) };
}

export const requestOf = (draft: TournamentDraft): TableSoccerTournamentRequest => ({
  title: draft.title.trim(),
  minPlayers: playersOf(draft.minPlayers),
  maxPlayers: playersOf(draft.maxPlayers),
});
