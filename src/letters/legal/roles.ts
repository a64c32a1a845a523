/*
 * Tells by role who belongs to the legal team, and by id who made a given request.
 */
import type { LegalRequest } from '../../gateway/endpoints/legal';
import type { SessionUser } from '../../gateway/endpoints/authentication';
import { sessionUserId } from '../../session/sessionUser';

/**
 * Keep entries lower case and without outer spaces, as roles are brought to that form before the
 * lookup: ' Lawyer ' is found as 'lawyer'.
 */
export const LEGAL_TEAM_ROLES: readonly string[] = [
  'admin',
  'super_admin',
  'legal',
  'legal_admin',
  'lawyer',
  'ceo',
];

/** Those who work on everybody's requests. */
export const isLegalTeamUser = (user: SessionUser | null | undefined): boolean =>
  LEGAL_TEAM_ROLES.includes(
    String(user?.role ?? '')
      .trim()
      .toLowerCase(),
  );

export function isRequester(
  user: SessionUser | null | undefined,
  { requesterId }: LegalRequest,
): boolean {
  // An empty id is ruled out first, or it would match a request whose requesterId is empty too.
  const id = sessionUserId(user);
  return id !== '' && id === String(requesterId);
}
