import { refreshWith } from '../../../core/refreshWith';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import { pollTableSoccerNotifications } from '../hub/challengeAlert';

const readDaily = async () => (await api.getTableSoccerMyStats()).data?.daily ?? null;

/** What the menu tells of the player's challenges and of the day's, kept while it is covered. */
export function useMenuNews() {
  const challenges = useLoad(pollTableSoccerNotifications, { once: true });
  const daily = useLoad(readDaily, { once: true });
  return {
    pendingChallenges: challenges.data ?? 0,
    /** Null for none. */
    daily: refreshWith(daily, challenges),
    recheck: () => Promise.all([challenges.recheck(), daily.recheck()]),
  };
}

export type MenuNews = ReturnType<typeof useMenuNews>;
