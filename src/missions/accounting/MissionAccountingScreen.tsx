/*
 * Chooses between two screens for a mission account. An employee named in the route comes first;
 * without one, the user's role decides between the list of assignees and the user's own ledger.
 */
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { mayBrowseMissionAccounts } from '../missionRoles';
import { AssigneesScreen } from './AssigneesScreen';
import { LedgerScreen } from './LedgerScreen';

/** The chosen employee's account, or the user's own for those who may see no others. */
export function MissionAccountingScreen({ route }: ScreenProps<'MissionAccounting'>) {
  const { t } = useTranslation();
  const { user } = useAuth();
  // A route opened without params has none to take apart, hence the empty object.
  const { employeeId, employeeName } = route.params ?? {};
  // An empty id counts as none and falls through to the choice by role.
  if (employeeId) return <LedgerScreen employeeId={employeeId} title={employeeName} />;
  return mayBrowseMissionAccounts(user) ? (
    <AssigneesScreen />
  ) : (
    <LedgerScreen employeeId={sessionUserId(user)} title={t('missionAccounting.myAccount')} />
  );
}
