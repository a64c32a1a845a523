import { useState } from 'react';
import { usePoll } from '../../../core/usePoll';
import { api } from '../../../gateway/api';
import type { TableSoccerDaily } from '../../../gateway/endpoints/games';
import { pollTableSoccerNotifications } from '../hub/challengeAlert';

const REFRESH_MS = 60_000;

interface MenuNews {
  pendingChallenges: number;
  daily?: TableSoccerDaily;
}

/** What the menu tells of the player's challenges and of the day's, for as long as it is open. */
export function useMenuNews(): MenuNews {
  const [news, setNews] = useState<MenuNews>({ pendingChallenges: 0 });
  usePoll(async () => {
    const [{ pending }, stats] = await Promise.all([
      pollTableSoccerNotifications(),
      api.getTableSoccerMyStats().catch(() => undefined),
    ]);
    setNews({ pendingChallenges: pending, daily: stats?.data?.daily });
  }, REFRESH_MS);
  return news;
}
