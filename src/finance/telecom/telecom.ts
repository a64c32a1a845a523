import { formatNumber } from '../../core/amounts';
import { JALALI_MONTH_NAMES } from '../../core/dates';
import type { Translate } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { isSameId } from '../../core/idOf';
import type { SessionUser } from '../../gateway/endpoints/authentication';
import type { PayoutMonth, TelecomMonthPayouts } from '../../gateway/endpoints/finance';
import { userHasMissionJob } from '../../missions/missionRoles';

const PAYING_ROLES = new Set([
  'super_admin',
  'admin',
  'hr',
  'hr_admin',
  'hr_manager',
  'hr_mission_observer',
]);

/** Whether the user pays out the allowance of others. */
export function paysTelecom(user: SessionUser | null | undefined): boolean {
  const role = String(user?.role ?? '')
    .trim()
    .toLowerCase();
  return PAYING_ROLES.has(role) || userHasMissionJob(user, 'telecom_accountant');
}

/** "مهر 1404", "Mehr 1404" */
export function monthLabel({ year, month }: Partial<PayoutMonth>, language: string): string {
  const name = JALALI_MONTH_NAMES[Number(month) - 1]?.[language === 'en' ? 'en' : 'fa'];
  return `${name ?? month ?? ''} ${year ?? ''}`.trim();
}

export const allowance = (amount: number | undefined, t: Translate, language: string): string =>
  `${formatNumber(Number(amount) || 0, language)} ${t('telecom.tomanUnit')}`;

/** Adds the month at the end, or takes it away. */
export function toggleMonth(
  chosen: readonly PayoutMonth[],
  pressed: PayoutMonth,
): readonly PayoutMonth[] {
  const others = chosen.filter((month) => !isSameMonth(month, pressed));
  return others.length < chosen.length ? others : [...chosen, pressed];
}

export const isSameMonth = (one: PayoutMonth, other: PayoutMonth): boolean =>
  one.year === other.year && one.month === other.month;

/** The month after these people were marked as paid, or no longer are. */
export function withOutcome(
  payouts: TelecomMonthPayouts,
  userIds: readonly string[],
  paid: boolean,
): TelecomMonthPayouts {
  const rows = listOf(payouts.rows).map((row) =>
    userIds.includes(row.userId ?? '') ? { ...row, paid } : row,
  );
  const unpaid = rows.filter((row) => !row.paid);
  const summary = {
    unpaidCount: unpaid.length,
    paidCount: rows.length - unpaid.length,
    unpaidAmount: unpaid.reduce((sum, { amount }) => sum + (Number(amount) || 0), 0),
  };
  return { ...payouts, rows, summary: payouts.summary && summary };
}

/** Whether these people are marked as paid in each of the months; no, where one isn't known. */
export const arePaid = (
  known: readonly TelecomMonthPayouts[],
  userIds: readonly string[],
  months: readonly PayoutMonth[],
): boolean =>
  months.every(({ year, month }) => {
    const payouts = known.find((one) => one.jalaliYear === year && one.jalaliMonth === month);
    const paid = listOf(payouts?.rows).filter((row) => row.paid);
    return userIds.every((id) => paid.some(({ userId }) => isSameId(userId, id)));
  });
