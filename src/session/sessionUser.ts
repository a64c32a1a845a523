import type { SessionUser } from '../gateway/endpoints/authentication';

/** The user's id as text; empty while it isn't known. */
export function sessionUserId(user: SessionUser | null | undefined): string {
  return String(user?._id ?? user?.id ?? '');
}
