import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppEvent, onAppEvent } from '../core/events';
import { i18n } from '../core/i18n';
import { onAppReturn } from '../platform/appState';
import { fetchHomeSnapshot, peekHomeSnapshot, type HomeSnapshot } from './homeSnapshot';
import { fetchTrackingStatus, peekTrackingStatus, type TrackingStatus } from './trackingStatus';

const SKELETON_MAX_MS = 10_000;
const TICK_MS = 60_000;

/** What changes these changes the dashboard, but not whether the phone is tracked. */
const SNAPSHOT_EVENTS = [
  AppEvent.MISSION,
  AppEvent.LEAVE,
  AppEvent.FOOD,
  AppEvent.FINANCE,
  AppEvent.CORRESPONDENCE,
  AppEvent.EVALUATION,
];

type Outcome = 'complete' | 'partial' | 'failed';

interface Dashboard {
  snapshot: HomeSnapshot | null;
  /** How the last load went. */
  outcome: Outcome;
  /** The moment the texts are written for. */
  now: number;
}

interface HomeData extends Dashboard {
  /** Nothing to show yet, and the first load may still bring it soon. */
  waiting: boolean;
  refreshing: boolean;
  refresh: () => void;
  errorDismissed: boolean;
  dismissError: () => void;
  tracking: TrackingStatus | null;
}

/** The home screen's data: the kept dashboard at once, then a fresh one on every visit and event. */
export function useHomeData(): HomeData {
  const [dashboard, setDashboard] = useState<Dashboard>(() => ({
    snapshot: peekHomeSnapshot(),
    outcome: 'complete',
    now: Date.now(),
  }));
  const [waiting, setWaiting] = useState(dashboard.snapshot === null);
  const [refreshing, setRefreshing] = useState(false);
  const [errorDismissed, setErrorDismissed] = useState(false);
  const [tracking, setTracking] = useState(peekTrackingStatus);
  const newest = useRef(0);

  const load = useCallback(async () => {
    const turn = ++newest.current;
    try {
      const snapshot = await fetchHomeSnapshot(i18n.language);
      if (turn !== newest.current) return;
      const outcome = outcomeOf(snapshot);
      setDashboard({ snapshot, outcome, now: Date.now() });
      if (outcome !== 'failed') setErrorDismissed(false);
    } catch {
      if (turn === newest.current) setDashboard((shown) => ({ ...shown, outcome: 'failed' }));
    }
    if (turn === newest.current) setWaiting(false);
  }, []);

  const loadTracking = useCallback(async () => {
    try {
      const status = await fetchTrackingStatus();
      setTracking((shown) => (isSameStatus(shown, status) ? shown : status));
    } catch {
      // The last known status stands.
    }
  }, []);

  const loadAll = useCallback(() => {
    void load();
    void loadTracking();
  }, [load, loadTracking]);

  useFocusEffect(loadAll);
  useEffect(() => {
    const removals = [
      onAppEvent(AppEvent.ATTENDANCE, loadAll),
      ...SNAPSHOT_EVENTS.map((event) => onAppEvent(event, () => void load())),
      onAppReturn(loadAll),
    ];
    return () => removals.forEach((remove) => remove());
  }, [load, loadAll]);

  useEffect(() => {
    const timer = setTimeout(() => setWaiting(false), SKELETON_MAX_MS);
    return () => clearTimeout(timer);
  }, []);

  const { snapshot } = dashboard;
  useEffect(() => {
    if (snapshot?.checks[0]?.type !== 'enter') return;
    const timer = setInterval(
      () => setDashboard((shown) => ({ ...shown, now: Date.now() })),
      TICK_MS,
    );
    return () => clearInterval(timer);
  }, [snapshot]);

  const refresh = useCallback(() => {
    setRefreshing(true);
    void load().finally(() => setRefreshing(false));
  }, [load]);
  const dismissError = useCallback(() => setErrorDismissed(true), []);

  return {
    ...dashboard,
    waiting: waiting && snapshot === null,
    refreshing,
    refresh,
    errorDismissed,
    dismissError,
    tracking,
  };
}

function isSameStatus(shown: TrackingStatus | null, status: TrackingStatus): boolean {
  return (
    shown?.state === status.state && shown.reason === status.reason && shown.gpsOk === status.gpsOk
  );
}

function outcomeOf({ apiErrors, totalCalls }: HomeSnapshot): Outcome {
  if (apiErrors === 0) return 'complete';
  return apiErrors >= totalCalls ? 'failed' : 'partial';
}
