/*
 * Counts the user's advance requests that still wait for a decision and words that number for the
 * home screen. `advances` describes the load and is also what `known` is asked with, so it has to
 * be listed in `reads`.
 */
import { AppEvent } from '../core/events';
import type { HomeLine, HomeRead, Known } from '../core/homeLine';
import { listOf } from '../core/listOf';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { AdvanceRequest } from '../gateway/endpoints/finance';

const PENDING = new Set(['pending_manager', 'pending_expert', 'pending_hr']);

const advances: HomeRead<readonly AdvanceRequest[]> = {
  load: async () => listOf((await api.getMyAdvanceRequests()).data),
  events: [AppEvent.FINANCE],
};

/**
 * Undefined while the requests are not known, and 0 when none is pending.
 */
const countPending = (known: Known) =>
  known(advances)?.filter(({ status = '' }) => PENDING.has(status)).length;

export const financeLine: HomeLine = {
  tile: 'Finance',
  reads: [advances],
  // Both undefined and 0 are returned as they are, so no sentence is made for them.
  text: (known, { t }) => {
    const n = countPending(known);
    return n && t('home.live.financePending', { n });
  },
  today: {
    icon: 'wallet-outline',
    color: colors.systemIndigo,
    text: (known, { t }) => {
      const n = countPending(known);
      return n && t('home.today.financePending', { n });
    },
  },
};
