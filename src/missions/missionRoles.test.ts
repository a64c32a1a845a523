/*
 * Checks the mission rights with plain user objects: first the job lookup alone, then the three
 * rights together, joined into one string so that a right too many fails like a missing one.
 */
import type { SessionUser } from '../gateway/endpoints/authentication';
import {
  mayBrowseMissionAccounts,
  mayFilterMissionTypes,
  maySettleMissions,
  userHasMissionJob,
} from './missionRoles';

test('a job counts as role or beside it', () => {
  const expert = 'accounting_expert';
  expect(userHasMissionJob({ role: expert }, ` ${expert} `)).toBe(true);
  expect(userHasMissionJob({ role: 'user', missionJobSlugs: [expert] }, expert)).toBe(true);
  // Both trim to the same empty text, so a blank job has to be refused before comparing.
  expect(userHasMissionJob({ role: '' }, ' ')).toBe(false);
  // A string has no `some`; without the array check this would throw.
  expect(userHasMissionJob({ missionJobSlugs: expert as never }, expert)).toBe(false);
  expect(userHasMissionJob(null, expert)).toBe(false);
});

test.each<[SessionUser, string]>([
  [{ role: 'user', missionJobSlugs: ['accounting_expert'] }, 'settle browse filter'],
  [{ role: 'super_admin' }, 'settle browse filter'],
  [{ role: 'user', missionJobSlugs: ['super_admin'] }, ''],
  [{ role: 'accounting_manager' }, 'filter'],
  [{ role: 'ceo' }, 'browse'],
  [{ role: 'user', permissions: ['mission.report.hr'] }, 'browse'],
  [{ role: 'direct_manager' }, ''],
])('%j may "%s"', (user, expected) => {
  const rights = [
    maySettleMissions(user) && 'settle',
    mayBrowseMissionAccounts(user) && 'browse',
    mayFilterMissionTypes(user) && 'filter',
  ];
  expect(rights.filter(Boolean).join(' ')).toBe(expected);
});
