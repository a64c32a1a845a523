import type { SessionUser } from '../gateway/endpoints/authentication';

/** Whether the user holds a mission job, as their role or beside it. */
export function userHasMissionJob(user: SessionUser | null | undefined, job: string): boolean {
  const word = job.trim();
  if (!word || !user) return false;
  const { role, missionJobSlugs } = user;
  return (
    String(role ?? '').trim() === word ||
    (Array.isArray(missionJobSlugs) && missionJobSlugs.some((slug) => String(slug) === word))
  );
}

/** Only the role itself counts for these; as a job beside it they give no such right. */
const hasRole = (user: SessionUser | null | undefined, ...roles: string[]): boolean =>
  roles.includes(user?.role ?? '');

export const maySettleMissions = (user: SessionUser | null | undefined): boolean =>
  hasRole(user, 'super_admin') || userHasMissionJob(user, 'accounting_expert');

/** Whether the user sees everybody's mission account and not only their own. */
export function mayBrowseMissionAccounts(user: SessionUser | null | undefined): boolean {
  const permissions = user?.permissions;
  return (
    maySettleMissions(user) ||
    hasRole(user, 'hr_mission_observer', 'admin', 'ceo') ||
    (Array.isArray(permissions) && permissions.includes('mission.report.hr'))
  );
}

/** Accounting narrows its lists to daily or hourly missions. */
export const mayFilterMissionTypes = (user: SessionUser | null | undefined): boolean =>
  maySettleMissions(user) || userHasMissionJob(user, 'accounting_manager');
