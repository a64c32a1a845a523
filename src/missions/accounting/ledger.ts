import { formatNumber } from '../../core/amounts';
import type { i18n as I18n, Translate } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { colors } from '../../core/theme';
import type {
  BalanceDirection,
  MissionAccountingLedger,
  MissionAccountingLine,
} from '../../gateway/endpoints/missionAccounting';

interface Words {
  t: Translate;
  i18n: typeof I18n;
}

/** Less than this is a remainder of rounding. */
const DEBT_FROM = 0.5;

/** Who owes whom; the sign of a net balance tells it as well. */
export function balanceLabel(
  { t, i18n }: Words,
  direction: BalanceDirection | undefined,
  balance: number | undefined,
): string {
  const amount = formatNumber(Math.abs(balance ?? 0), i18n.language);
  if (direction === 'company_owes') return t('missionAccounting.companyOwes', { amount });
  if (direction === 'employee_owes') return t('missionAccounting.employeeOwes', { amount });
  return t('missionAccounting.balanced');
}

export function directionOf(netBalance: number): BalanceDirection {
  if (netBalance > 0) return 'company_owes';
  return netBalance < 0 ? 'employee_owes' : 'even';
}

/** The sum of an account. One that didn't arrive is no settled account. */
export const netBalanceLabel = (words: Words, netBalance: number | undefined): string =>
  Number.isFinite(netBalance)
    ? balanceLabel(words, directionOf(netBalance!), netBalance)
    : formatNumber(netBalance);

/** Green for what the traveller gets, red for what they owe. */
export function balanceColor(direction: BalanceDirection | undefined): string {
  if (direction === 'company_owes') return colors.systemGreen;
  return direction === 'employee_owes' ? colors.systemRed : colors.label;
}

export const isInDebt = (employeeOwes: number | undefined): boolean =>
  (employeeOwes ?? 0) > DEBT_FROM;

export const isOpenLine = ({ accounting }: MissionAccountingLine): boolean =>
  !accounting?.isSettled;

/** The missions that can still be settled, in the ledger's order. */
export const openMissionIds = (ledger: MissionAccountingLedger | undefined): string[] =>
  (ledger?.lines ?? []).filter(isOpenLine).map(({ missionId }) => String(missionId));

export const lineTitle = ({ missionNumber, missionId }: MissionAccountingLine): string =>
  missionNumber || idOf(missionId).slice(-6) || '—';

/** The advance, and whether the mission ended early. */
export function lineStatus(
  { t, i18n }: Words,
  { accounting, endedEarly }: MissionAccountingLine,
): string {
  const status = accounting?.advanceStatus || 'none';
  const text = i18n.tValue('missionAccounting.status.', status, status);
  return endedEarly === true ? `${text} • ${t('missionAccounting.endedEarly')}` : text;
}
