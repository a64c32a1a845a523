import type { LeaveBalanceParts, LeaveQuotaMonthly } from '../gateway/endpoints/leave';

export const LEAVE_HOURS_PER_DAY = 8;

const UNITS = [
  { part: 'days', fa: 'روز', en: 'day' },
  { part: 'hours', fa: 'ساعت', en: 'hour' },
  { part: 'minutes', fa: 'دقیقه', en: 'minute' },
] as const;

const isPersian = (language: string) => language.toLowerCase().startsWith('fa');

export function formatQuotaBalance(
  quota: LeaveQuotaMonthly,
  language = 'fa',
  kind: 'remaining' | 'used' = 'remaining',
): string {
  const used = kind === 'used';
  const label = isPersian(language)
    ? quota[used ? 'usedLabelFa' : 'remainingLabelFa']
    : quota[used ? 'usedLabelEn' : 'remainingLabelEn'];
  if (label) return label;
  const parts = used ? quota.usedParts : quota.remainingParts;
  if (parts) return formatLeaveBalanceParts(parts, language);
  const daysUsed = Number(quota.daysUsedInMonth) || 0;
  const days = used
    ? daysUsed
    : (quota.daysRemainingInMonth ?? (Number(quota.daysPerMonth) || 0) - daysUsed);
  return formatLeaveBalanceDays(days, language, quota.hoursPerDay);
}

export function formatLeaveBalanceDays(
  days: unknown,
  language = 'fa',
  hoursPerDay?: number | null,
): string {
  return formatLeaveBalanceParts(breakdownLeaveDays(days, hoursPerDay), language);
}

export function breakdownLeaveDays(
  days: unknown,
  hoursPerDay?: number | null,
): Required<LeaveBalanceParts> {
  const count = Number(days);
  if (!Number.isFinite(count) || count === 0) {
    return { days: 0, hours: 0, minutes: 0, totalMinutes: 0, negative: false };
  }
  const hours = Number(hoursPerDay);
  const dayMinutes = (hours > 0 ? hours : LEAVE_HOURS_PER_DAY) * 60;
  const total = Math.round(Math.abs(count) * dayMinutes);
  const rest = total % dayMinutes;
  const negative = count < 0;
  return {
    days: Math.floor(total / dayMinutes),
    hours: Math.floor(rest / 60),
    minutes: rest % 60,
    totalMinutes: negative ? -total : total,
    negative,
  };
}

/** "1 day, 4 hours"; the digits are Latin in Persian too. */
export function formatLeaveBalanceParts(parts: LeaveBalanceParts, language = 'fa'): string {
  const persian = isPersian(language);
  const written = UNITS.flatMap((unit) => {
    const count = Number(parts[unit.part]) || 0;
    if (count <= 0) return [];
    return persian ? `${count} ${unit.fa}` : `${count} ${unit.en}${count === 1 ? '' : 's'}`;
  });
  if (written.length === 0) return persian ? '۰' : '0';
  const negative = parts.negative || Number(parts.totalMinutes) < 0;
  if (persian) return `${negative ? 'منفی ' : ''}${written.join(' و ')}`;
  return `${negative ? '−' : ''}${written.join(', ')}`;
}
