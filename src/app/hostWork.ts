import { runPendingLocationPingResponses } from '../attendance/locationPings';
import { flushPending, flushPendingNativeLogs } from '../attendance/locationQueue';
import {
  setBackgroundAttendanceConfig,
  setTrackingScheduleConfig,
} from '../attendance/nativeLocation';
import { startOfflinePunchSync } from '../attendance/offlinePunches';
import {
  refreshAttendanceTrackingIfLeaveOrMissionChanged,
  startAttendanceTracking,
} from '../attendance/trackingController';
import {
  requestFoodNotificationPermission,
  requestPmNotificationPermission,
  requestUnifiedInboxPermission,
} from '../notifications/channels';
import { pollUnifiedInbox, receiveNotifications } from '../notifications/delivery';
import { currentAppState, onAppReturn } from '../platform/appState';
import { runFirstTimeSetup } from '../session/deviceSetup';
import { getSetupMessages } from '../session/permissions';
import { unawaited } from '../core/unawaited';
import type { Translate } from '../core/i18n';
import { SHOW_PROJECTS_IN_APP } from '../core/moduleChannels';
import { GATEWAY_BASE } from '../gateway/config';
import { getToken } from '../gateway/transport';
import { pause } from '../gateway/waiting';

const TICK_MS = 60_000;
const BACKGROUND_LOOK_MS = 3_000;
const FAILURE_STEP_MS = 5_000;
const LONGEST_PAUSE_MS = 60_000;
const INBOX_POLL_EVERY = 4;
const AT_ONCE_MS = 300;
const AT_ONCE_STEP_MS = 250;

type Stop = () => void;

/** Offline punches are sent whatever the set-up answers; tracking needs all of it. */
export function startTrackingSetup(): Stop {
  let mounted = true;
  void (async () => {
    try {
      const ready = await runFirstTimeSetup(getSetupMessages());
      if (!mounted) return;
      startOfflinePunchSync();
      if (ready) await startAttendanceTracking();
    } catch (error) {
      console.warn('[MainApp] Failed to start attendance tracking:', error);
      if (mounted) startOfflinePunchSync();
    }
  })();
  return () => {
    mounted = false;
  };
}

/**
 * All that a return to the app owes the gateway and the phone's location service. Punches that wait
 * are sent by their own queue, which also runs before the app is unlocked.
 */
function catchUp(): void {
  setBackgroundAttendanceConfig(GATEWAY_BASE, getToken());
  setTrackingScheduleConfig(GATEWAY_BASE, getToken());
  unawaited(flushPendingNativeLogs);
  unawaited(flushPending);
  unawaited(runPendingLocationPingResponses);
  unawaited(startAttendanceTracking);
}

/** Catches up on each return to the app, and looks each minute whether a leave or a mission ended. */
export function startHostTimers(): Stop {
  const look = () => {
    unawaited(runPendingLocationPingResponses);
    unawaited(refreshAttendanceTrackingIfLeaveOrMissionChanged);
  };
  if (currentAppState() === 'active') look();
  const tick = setInterval(look, TICK_MS);
  const stopListening = onAppReturn(catchUp);
  return () => {
    clearInterval(tick);
    stopListening();
  };
}

/**
 * One long poll follows the other while the app is in front. Failures slow it down, and so do
 * answers that come at once: a proxy may answer in the gateway's place, without end.
 */
export function startDeliveryLoop(t: Translate): Stop {
  let running = true;
  unawaited(requestUnifiedInboxPermission);
  unawaited(requestFoodNotificationPermission);
  if (SHOW_PROJECTS_IN_APP) unawaited(requestPmNotificationPermission);

  void (async () => {
    let failures = 0;
    let atOnce = 0;
    while (running) {
      if (currentAppState() !== 'active') {
        await pause(BACKGROUND_LOOK_MS);
        continue;
      }
      try {
        const asked = Date.now();
        await receiveNotifications(t);
        failures = 0;
        atOnce = Date.now() - asked < AT_ONCE_MS ? atOnce + 1 : 0;
        await pause(Math.min(LONGEST_PAUSE_MS, AT_ONCE_STEP_MS * atOnce));
      } catch {
        failures += 1;
        if (failures === 1 || failures % INBOX_POLL_EVERY === 0) {
          await pollUnifiedInbox(t).catch(() => {});
        }
        await pause(Math.min(LONGEST_PAUSE_MS, FAILURE_STEP_MS * failures));
      }
    }
  })();
  return () => {
    running = false;
  };
}
