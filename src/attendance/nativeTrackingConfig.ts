import { retryTransient } from '../core/retry';
import { api } from '../gateway/api';
import type { ActiveMission } from '../gateway/endpoints/missions';
import type { SystemSettings, UserSettings } from '../gateway/endpoints/settings';
import type {
  TrackingResolution,
  TrackingState,
  WindowConfig,
} from '../gateway/endpoints/tracking';
import { missionToday, settingsToday, systemSettingsToday } from './answersOfToday';
import { allowedPlacesWithPosition } from './geofence';
import { setNativeLeaveWindows } from './nativeLocation';
import {
  readAttendanceIntervalMinutes,
  resolveMissionTrackingIntervalMinutes,
} from './samplingInterval';
import { buildLocalNativeConfig } from './trackingContext';
import { resolveTrackingLocally } from './trackingState';
import { buildAccessPointsFromPlace } from './wifiPresence';
import { DAY_MINUTES, workingDaysCsvFromSettings } from './workingWindows';

/** The workplaces' access points, so that the native service can place its own samples. */
export interface WifiAttendanceHint {
  version: 2;
  pairs: { ssid: string; bssid: string; lat: number; lng: number }[];
}

/** What the native location service is started with. */
export interface NativeTrackingConfig extends Required<WindowConfig> {
  resolution: Partial<TrackingResolution>;
  trackingDisabled: boolean;
  wifiAttendanceHint: WifiAttendanceHint | null;
}

const EVERY_DAY = '1,2,3,4,5,6,7';
const DEFAULT_INTERVAL = 10;

const OFF: NativeTrackingConfig = {
  trackingDisabled: true,
  resolution: { state: 'inactive', shouldRunForegroundService: false },
  wifiAttendanceHint: null,
  intervalMinutes: DEFAULT_INTERVAL,
  isMission24h: false,
  windowStartMinutes: 0,
  windowEndMinutes: DAY_MINUTES,
  workingDaysCsv: '',
  isHolidayToday: false,
  weeklyWindowsJson: '',
  complianceWindowStartMinutes: 0,
  complianceWindowEndMinutes: DAY_MINUTES,
};

export function buildWifiAttendanceHintFromSettings(
  settings: UserSettings | null,
): WifiAttendanceHint | null {
  const pairs = allowedPlacesWithPosition(settings).flatMap(({ place, lat, lng }) =>
    buildAccessPointsFromPlace(place).map(({ ssid, bssid }) => ({ ssid, bssid, lat, lng })),
  );
  return pairs.length > 0 ? { version: 2, pairs } : null;
}

export function mapNativeConfigFromTrackingState(
  state: TrackingState,
  settings: UserSettings | null,
  systemSettings: SystemSettings,
  mission: ActiveMission | null,
): NativeTrackingConfig {
  const resolution = state.resolution ?? {};
  const common = {
    resolution,
    wifiAttendanceHint: buildWifiAttendanceHintFromSettings(settings),
    trackingDisabled: resolution.shouldRunForegroundService !== true,
  };

  const missionWindow = resolution.state === 'mission' ? state.trackingConfig : null;
  if (missionWindow) {
    return {
      ...common,
      intervalMinutes: mission
        ? resolveMissionTrackingIntervalMinutes(mission, systemSettings)
        : (missionWindow.intervalMinutes ?? DEFAULT_INTERVAL),
      isMission24h: true,
      windowStartMinutes: missionWindow.windowStartMinutes ?? 0,
      windowEndMinutes: missionWindow.windowEndMinutes ?? DAY_MINUTES,
      workingDaysCsv: missionWindow.workingDaysCsv || EVERY_DAY,
      isHolidayToday: false,
      weeklyWindowsJson: missionWindow.weeklyWindowsJson || '',
      complianceWindowStartMinutes: missionWindow.complianceWindowStartMinutes ?? 0,
      complianceWindowEndMinutes: missionWindow.complianceWindowEndMinutes ?? DAY_MINUTES,
    };
  }

  const workWindow = resolution.state === 'attendance' ? state.normalTrackingConfig : null;
  const window: WindowConfig =
    workWindow ??
    (settings ? buildLocalNativeConfig(settings, systemSettings, state.isHolidayToday) : {});
  const windowStartMinutes = window.windowStartMinutes ?? 0;
  const windowEndMinutes = window.windowEndMinutes ?? DAY_MINUTES;
  return {
    ...common,
    trackingDisabled: common.trackingDisabled || !workWindow,
    intervalMinutes: window.intervalMinutes ?? DEFAULT_INTERVAL,
    isMission24h: false,
    windowStartMinutes,
    windowEndMinutes,
    workingDaysCsv: window.workingDaysCsv || workingDaysCsvFromSettings(settings),
    isHolidayToday: (workWindow ?? state).isHolidayToday === true,
    weeklyWindowsJson: window.weeklyWindowsJson || '',
    complianceWindowStartMinutes: window.complianceWindowStartMinutes ?? windowStartMinutes,
    complianceWindowEndMinutes: window.complianceWindowEndMinutes ?? windowEndMinutes,
  };
}

/** All four or none: a decision on half of them could track somebody on leave. */
async function readTrackingSources(appState: string) {
  try {
    const [state, mine, system, mission] = await retryTransient(
      () =>
        Promise.all([
          api.getTrackingState(appState),
          settingsToday.read(),
          systemSettingsToday.read(),
          missionToday.read(),
        ]),
      { attempts: 3, baseDelayMs: 400 },
    );
    return {
      state: state.data ?? null,
      settings: mine.data ?? null,
      systemSettings: system.data ?? {},
      mission: mission.data ?? null,
    };
  } catch {
    return {
      state: null,
      settings: settingsToday.last()?.data ?? null,
      systemSettings: systemSettingsToday.last()?.data ?? {},
      mission: missionToday.last()?.data ?? null,
    };
  }
}

/** The gateway's decision as settings of the native service, or the phone's own without it. */
export async function getTrackingConfigForNative(
  appState = 'foreground',
): Promise<NativeTrackingConfig> {
  try {
    const { state, settings, systemSettings, mission } = await readTrackingSources(appState);
    if (!state?.resolution) return await configFromLocalRules(settings, systemSettings, mission);

    const config = mapNativeConfigFromTrackingState(state, settings, systemSettings, mission);
    if (Array.isArray(state.leaveWindowsToday)) {
      void setNativeLeaveWindows(state.leaveWindowsToday).catch(() => {});
    }
    if (config.resolution.state !== 'attendance' || !settings) return config;
    const intervalMinutes = await readAttendanceIntervalMinutes(settings, systemSettings, config);
    return { ...config, intervalMinutes };
  } catch {
    return OFF;
  }
}

async function configFromLocalRules(
  settings: UserSettings | null,
  systemSettings: SystemSettings,
  mission: ActiveMission | null,
): Promise<NativeTrackingConfig> {
  const local = await resolveTrackingLocally(settings, systemSettings, mission);
  const { resolution, normalTrackingConfig, isHolidayToday } = local;
  const trackingConfig =
    resolution.state === 'mission' ? { intervalMinutes: 5, isMission24h: true } : null;
  return mapNativeConfigFromTrackingState(
    { resolution, normalTrackingConfig, trackingConfig, isHolidayToday },
    settings,
    systemSettings,
    mission,
  );
}
