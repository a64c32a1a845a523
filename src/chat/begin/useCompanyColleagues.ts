import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useSearch } from '../../core/useSearch';
import { api } from '../../gateway/api';
import type { Colleague } from '../../gateway/endpoints/messaging';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';

/** A colleague whose id is ready to be kept and compared. */
export type FoundColleague = Colleague & { userId: string };

/** The search in the organization's directory, without the user. */
export function useCompanyColleagues() {
  const ownId = sessionUserId(useAuth().user);
  return useSearch(async (query): Promise<FoundColleague[]> => {
    const { data } = await api.messagingSearchColleagues(query.trim());
    return listOf(data)
      .filter(({ userId }) => userId && !isSameId(userId, ownId))
      .map((colleague) => ({ ...colleague, userId: String(colleague.userId) }));
  });
}

export const colleagueLabel = ({ name, phone, userId }: Colleague): string =>
  name || phone || String(userId);
