/*
 * Gathers what the missions contribute to the app, namely texts, routes, a host component, a home
 * line and a notification target, into one object of the shared Feature shape.
 */
import type { Feature } from '../core/feature';
import { missionLine } from './homeLine';
import { MissionsHost } from './MissionLocationRequiredGate';
import { missionsRoutes } from './routes';
import { missionTexts } from './texts/mission';
import { missionAccountingTexts } from './texts/missionAccounting';
import { missionCheckInTexts } from './texts/missionCheckIn';
import { missionCreateTexts } from './texts/missionCreate';
import { missionDetailTexts } from './texts/missionDetail';
import { missionTicketTexts } from './texts/missionTicket';

export const missions: Feature = {
  texts: {
    // Handed over as functions, so each text table is looked up when it is asked for.
    mission: () => missionTexts,
    missionCreate: () => missionCreateTexts,
    missionDetail: () => missionDetailTexts,
    missionAccounting: () => missionAccountingTexts,
    missionTicket: () => missionTicketTexts,
    missionCheckIn: () => missionCheckInTexts,
  },
  routes: missionsRoutes,
  host: () => MissionsHost,
  homeLines: () => [missionLine],
  pressedNotifications: {
    // A notification without a mission id yields undefined and so names no screen.
    MissionDetail: ({ missionId }) =>
      missionId ? { name: 'MissionDetail', params: { missionId } } : undefined,
  },
};
