import { listOf } from '../../../core/listOf';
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

export const requestOf = (draft: TournamentDraft): TableSoccerTournamentRequest => ({
  title: draft.title.trim(),
  minPlayers: Math.max(2, parseInt(draft.minPlayers, 10) || 4),
  maxPlayers: Math.max(4, parseInt(draft.maxPlayers, 10) || 16),
});
