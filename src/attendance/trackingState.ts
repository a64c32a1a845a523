import { api } from '../gateway/api';
import type { SessionUser } from '../session/sessionUser';
import { getCachedLastCheckType } from './nativeLocation';
import type { SystemSettings, UserSettings } from './settings';
import {
  resolveLocalTrackingContext,
  type ActiveMission,
  type LocalTrackingContext,
  type NormalTrackingConfig,
  type TrackingResolution,
} from './trackingContext';

/** A tracking window as the gateway gives it; any field may be missing. */
export type WindowConfig = Partial<Omit<NormalTrackingConfig, 'isMission24h'>> & {
  isMission24h?: boolean;
};

/** The gateway's decision whether and how the phone tracks. */
export interface TrackingState {
  resolution?: Partial<TrackingResolution> | null;
  /** During a mission. */
  trackingConfig?: WindowConfig | null;
  /** Outside missions. */
  normalTrackingConfig?: WindowConfig | null;
  isHolidayToday?: boolean;
  leaveWindowsToday?: unknown;
}

/** True also when the leave service can't answer: nobody is tracked on their day off. */
export async function resolveLeaveActiveFailClosed(): Promise<boolean> {
  try {
    return Boolean((await api.getMyActiveLeave<object>()).data);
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
    api.getMe<SessionUser>().catch(() => undefined),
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
    const { data } = await api.getTrackingState<TrackingState>('foreground');
    return data?.resolution?.shouldPersistLocation === true;
  } catch {
    return false;
  }
}
