/*
 * Reads the employee's active mission and words it for the mission tile, with MISSION listed as
 * the event that concerns this read.
 */
import { AppEvent } from '../core/events';
import type { HomeLine, HomeRead } from '../core/homeLine';
import { api } from '../gateway/api';
import type { ActiveMission } from '../gateway/endpoints/missions';

/** The mission that the employee is on now. */
export const activeMission: HomeRead<ActiveMission | null> = {
  // An empty answer becomes null, which keeps "no mission" apart from undefined, "not known yet".
  // The text below depends on that difference.
  load: async () => (await api.getMyActiveMission()).data || null,
  events: [AppEvent.MISSION],
};

export const missionLine: HomeLine = {
  tile: 'Mission',
  reads: [activeMission],
  text: (known, { t }) => {
    const mission = known(activeMission);
    if (mission === undefined) return undefined;
    if (!mission) return t('home.live.missionLiveIdle');
    const { city } = mission;
    return city ? t('home.live.missionLiveCity', { city }) : t('home.live.missionLiveActive');
  },
};
