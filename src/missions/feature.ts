import type { Feature } from '../core/feature';
import { missionsRoutes } from './routes';

export const missions: Feature = {
  routes: missionsRoutes,
  pressedNotifications: {
    MissionDetail: ({ missionId }) =>
      missionId ? { name: 'MissionDetail', params: { missionId } } : undefined,
  },
};
