import { api } from '../gateway/api';
import type { ActiveMission } from '../gateway/endpoints/missions';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import { leaveToday, userToday } from './answersOfToday';
import { getCachedLastCheckType } from './nativeLocation';
import { resolveLocalTrackingContext, type LocalTrackingContext } from './trackingContext';

/** True also while nothing is known of today's leave: nobody is tracked on their day off. */
export async function resolveLeaveActiveFailClosed(): Promise<boolean> {
  try {
    return Boolean((await leaveToday.read()).data);
  } catch {
    return true;
  }
}

async function isHolidayFor(organizationId: string | undefined): Promise<boolean> {
  try {
    return (await api.checkHolidayToday(organizationId)).data?.isHoliday === true;
  } catch {
    return false;
  }
}

export interface LocalTrackingState extends LocalTrackingContext {
  isHolidayToday: boolean;
}

/** The phone's own decision, for when the gateway gives none. */
export async function resolveTrackingLocally(
  settings: UserSettings | null,
  systemSettings: SystemSettings,
  mission: ActiveMission | null,
): Promise<LocalTrackingState> {
  const [me, activeLeave] = await Promise.all([
    userToday.read().catch(() => undefined),
    resolveLeaveActiveFailClosed(),
  ]);
  const isHolidayToday = await isHolidayFor(me?.data?.organizationIds?.[0]);
  const context = resolveLocalTrackingContext({
    activeLeave,
    mission,
    settings,
    systemSettings,
    isHolidayToday,
    lastCheckType: getCachedLastCheckType() || null,
  });
  return { ...context, isHolidayToday };
}

/** Whether the gateway wants positions now; silence means no. */
export async function persistsLocations(): Promise<boolean> {
  try {
    const { data } = await api.getTrackingState('foreground');
    return data?.resolution?.shouldPersistLocation === true;
  } catch {
    return false;
  }
}
