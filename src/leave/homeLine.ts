/*
 * Supplies the home screen's line about leave from two reads. A leave in force comes first;
 * otherwise the month's balance is told, and while the needed read isn't known there is no text.
 */
import { formatShortDate } from '../core/dates';
import { AppEvent } from '../core/events';
import type { HomeLine, HomeMoment, HomeRead } from '../core/homeLine';
import { api } from '../gateway/api';
import type { ActiveLeave, LeaveQuotaMonthly } from '../gateway/endpoints/leave';
import { formatQuotaBalance } from './quota';

/** The leave that is in force now. */
export const activeLeave: HomeRead<ActiveLeave | null> = {
  // Null says that there is no leave now, which text must be able to tell from undefined, meaning
  // not known yet.
  load: async () => (await api.getMyActiveLeave()).data || null,
  events: [AppEvent.LEAVE],
};

const monthlyQuota: HomeRead<LeaveQuotaMonthly> = {
  load: async () => (await api.getLeaveQuotaMonthly()).data ?? {},
  events: [AppEvent.LEAVE],
};

export const leaveLine: HomeLine = {
  tile: 'Leave',
  reads: [activeLeave, monthlyQuota],
  text: (known, moment) => {
    const leave = known(activeLeave);
    if (leave) {
      const end = formatShortDate(leave.to, moment.language);
      return end
        ? moment.t('home.live.leaveLiveActive', { end })
        : moment.t('home.live.leaveLiveActiveShort');
    }
    const quota = known(monthlyQuota);
    return leave === undefined || !quota ? undefined : balance(quota, moment);
  },
};

function balance(quota: LeaveQuotaMonthly, { t, language }: HomeMoment): string {
  // A finite 0 counts as known. An answer without data became {} above and ends in the text for no
  // quota.
  const isKnown =
    Number.isFinite(quota.daysRemainingInMonth) || Number.isFinite(quota.daysPerMonth);
  if (!isKnown) return t('home.live.leaveNoQuota');
  return t('home.live.leaveBalanceDays', { n: formatQuotaBalance(quota, language, 'remaining') });
}
