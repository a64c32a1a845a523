import type { HomeRead } from '../core/homeLine';
import type { TextKey } from '../core/i18n';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { TrackingState } from '../gateway/endpoints/tracking';
import type { IconName } from '../platform/Icon';
import { checkFineLocationPermission, isLocationServicesEnabled } from '../session/permissions';

/** Whether and why the phone's location is recorded now. */
export interface TrackingStatus {
  state: string;
  reason: string;
  /** False when a mission needs the location and the phone withholds it. */
  gpsOk: boolean;
}

export interface TrackingNotice {
  icon: IconName;
  color: string;
  titleKey: TextKey;
  bodyKey?: TextKey;
  warningKey?: TextKey;
}

export const trackingStatus: HomeRead<TrackingStatus> = {
  load: readTrackingStatus,
};

async function readTrackingStatus(): Promise<TrackingStatus> {
  const answer = await api.getTrackingState('foreground');
  const status = answer.data ?? (answer as TrackingState);
  const { state, reason } = status.resolution ?? {};
  return {
    state: state || status.state || '',
    reason: reason || '',
    gpsOk: state !== 'mission' || (await isLocationAvailable()),
  };
}

async function isLocationAvailable(): Promise<boolean> {
  const yes = () => true;
  const [allowed, on] = await Promise.all([
    checkFineLocationPermission().catch(yes),
    isLocationServicesEnabled().catch(yes),
  ]);
  return allowed && on;
}

export function trackingNotice(tracking: TrackingStatus | undefined): TrackingNotice | null {
  if (!tracking) return null;
  if (tracking.state === 'mission') {
    return {
      icon: 'navigate-outline',
      color: colors.systemBlue,
      titleKey: 'home.trackingMissionTitle',
      bodyKey: 'home.trackingMissionBody',
      warningKey: tracking.gpsOk ? undefined : 'home.trackingMissionGpsOff',
    };
  }
  if (tracking.reason === 'non_mission_tracking_disabled') {
    return {
      icon: 'shield-checkmark-outline',
      color: colors.systemGreen,
      titleKey: 'home.trackingOffTitle',
      bodyKey: 'home.trackingOffBody',
    };
  }
  if (tracking.state === 'leave') {
    return {
      icon: 'pause-circle-outline',
      color: colors.systemIndigo,
      titleKey: 'home.trackingLeaveTitle',
    };
  }
  if (tracking.state === 'attendance') {
    return {
      icon: 'location-outline',
      color: colors.systemTeal,
      titleKey: 'home.trackingAttendanceTitle',
      bodyKey: 'home.trackingAttendanceBody',
    };
  }
  return null;
}
