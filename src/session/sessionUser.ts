export interface UserOrganization {
  _id?: string;
  id?: string;
  name?: string;
}

/**
 * The signed-in employee as the authentication service describes them. While it can't be reached
 * after a restart, only the token is known, so every field may be missing.
 */
export interface SessionUser {
  _id?: string;
  id?: string;
  name?: string;
  fullName?: string;
  phone?: string;
  email?: string;
  role?: string;
  /** Preferred to `role` where present. */
  roleSlug?: string;
  permissions?: string[];
  organizations?: UserOrganization[];
  /** Counts when `organizations` is empty. */
  organizationIds?: string[];
  missionJobSlugs?: string[];
  missionShebas?: (string | { label?: string; value?: string })[];
  shebaMission?: string;
  locked?: boolean;
  token?: string;
}

/** The user's id as text; empty while it isn't known. */
export function sessionUserId(user: SessionUser | null | undefined): string {
  return String(user?._id ?? user?.id ?? '');
}
