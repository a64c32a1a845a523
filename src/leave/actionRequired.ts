import { idOf } from '../core/idOf';
import { listOf } from '../core/listOf';
import { api } from '../gateway/api';
import type { SessionUser } from '../gateway/endpoints/authentication';
import type { LeaveRequest } from '../gateway/endpoints/leave';
import { ifAllowed } from '../gateway/failures';
import { sessionUserId } from '../session/sessionUser';
import { isLeaveAdmin, isLeaveHr } from './roles';

type Reader = Pick<SessionUser, 'id' | '_id' | 'role' | 'roleSlug'> | null;

/**
 * The requests that wait for the user's decision. Where the gateway names none, administrators and
 * HR find theirs among all that are pending. It fails only when it has none to show for it.
 */
export async function fetchLeaveActionRequired(user: Reader): Promise<readonly LeaveRequest[]> {
  const named = ifAllowed(api.getLeaveActionRequiredRequests()).then(({ data }) => listOf(data));
  const required = await named.catch(() => []);
  if (required.length > 0) return required;
  const pending = ifAllowed(api.getLeaveAdminRequests({ status: 'pending' })).then(({ data }) =>
    listOf(data).filter((request) => isTheirTurn(request, user)),
  );
  const theirs = await pending.catch(() => []);
  return theirs.length > 0 ? theirs : (await Promise.all([named, pending])).flat();
}

function isTheirTurn({ status, successorId, managerId }: LeaveRequest, user: Reader): boolean {
  const role = user?.roleSlug || user?.role;
  const is = (person: typeof managerId) =>
    idOf(person) !== '' && idOf(person) === sessionUserId(user).trim();
  switch (String(status).toLowerCase()) {
    case 'pending_successor':
      return isLeaveAdmin(role) || is(successorId);
    case 'pending_manager':
    case 'pending':
      return isLeaveAdmin(role) || is(managerId);
    case 'pending_hr':
      return isLeaveHr(role);
    default:
      return false;
  }
}
