import { AppEvent } from '../core/events';
import { listOf } from '../core/listOf';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import { useAuth } from '../session/AuthProvider';
import { sessionUserId } from '../session/sessionUser';
import { fetchLeaveActionRequired } from './actionRequired';

export const readOwnRequests = async () => listOf((await api.getMyLeaveRequests()).data);

const CHANGES = { events: [AppEvent.LEAVE] } as const;

/** The user's own requests, those that wait for their decision, and those they have a part in. */
export function useLeaveLists() {
  const { user } = useAuth();
  return {
    own: useLoad(readOwnRequests, CHANGES),
    toDecide: useLoad(() => fetchLeaveActionRequired(user), {
      ...CHANGES,
      key: `${sessionUserId(user)} ${user?.roleSlug || user?.role}`,
    }),
    related: useLoad(async () => (await api.getLeaveRelated()).data ?? {}, CHANGES),
  };
}
