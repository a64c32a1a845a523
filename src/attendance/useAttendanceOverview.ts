import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { todayGregorianTehran } from '../core/dates';
import { AppEvent } from '../core/events';
import { useLoad } from '../core/useLoad';
import { useMinute } from '../core/useMinute';
import { onAppReturn } from '../platform/appState';
import { fetchAttendanceOverview } from './attendanceOverview';
import { checkLocationAndClock } from './locationCheck';
import { syncPunchSnapshotToNative } from './punchSnapshot';
import { getIntervalMs, isTracking } from './trackingController';

const LONGEST_WAIT_MS = 8000;
const EVENTS = [AppEvent.ATTENDANCE];

async function load() {
  const overview = await fetchAttendanceOverview();
  syncPunchSnapshotToNative(overview.checks, overview.lastGlobalCheck);
  return overview;
}

/** The employee's day, kept up to date while the screen is open. */
export function useAttendanceOverview() {
  const tick = useMinute();
  // At midnight yesterday's punches are nobody's day any more.
  const today = todayGregorianTehran(new Date(tick));
  const {
    data: overview,
    error,
    loading,
    refreshing,
    refresh,
    reload,
    recheck,
  } = useLoad(load, {
    events: EVENTS,
    key: today,
  });
  const [awaitedInVain, setAwaitedInVain] = useState('');
  // A new day is only read once the screen is seen.
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setAwaitedInVain(today), LONGEST_WAIT_MS);
      return () => clearTimeout(timer);
    }, [today]),
  );
  useLocationChecks(recheck);
  useEffect(() => onAppReturn(() => void recheck()), [recheck]);

  return {
    overview,
    error,
    /** Nothing is known yet, and it may still come soon. */
    loading: loading && awaitedInVain !== today,
    refreshing,
    refresh,
    reload,
    recheck,
    now: Math.max(tick, overview?.loadedAt ?? 0),
  };
}

/** False when tracking looks by itself. */
async function lookWherePhoneIs(): Promise<boolean> {
  if (isTracking()) return false;
  await checkLocationAndClock();
  return true;
}

/** Looks where the phone is for as long as no tracking does. */
function useLocationChecks(recheck: () => Promise<void>): void {
  useEffect(() => {
    let open = true;
    let timer: ReturnType<typeof setInterval> | undefined;
    const lookAndReload = async () => {
      await lookWherePhoneIs();
      if (open) await recheck();
    };
    void (async () => {
      // The screen loads as it opens: once more only for what this look has changed.
      if ((await lookWherePhoneIs()) && open) await recheck();
      const period = await getIntervalMs();
      if (open) timer = setInterval(() => void lookAndReload(), period);
    })();
    return () => {
      open = false;
      clearInterval(timer);
    };
  }, [recheck]);
}
