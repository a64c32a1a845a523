import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useMinute } from '../core/useMinute';
import { onAppReturn } from '../platform/appState';
import { homeToday, lastHomeChange, onHomeChange } from './homeDay';

const SKELETON_MAX_MS = 10_000;

/** What home knows, loaded on every visit and return, and after the events that change it. */
export function useHomeData() {
  const { at } = useSyncExternalStore(onHomeChange, lastHomeChange);
  const now = Math.max(useMinute(), at);
  const home = homeToday();
  const [patient, setPatient] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [errorDismissed, setErrorDismissed] = useState(false);

  // What the face gate has just brought needn't be asked for again.
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      void (opened.current ? home.loadAll() : home.warmUp());
      opened.current = true;
    }, [home]),
  );
  useEffect(() => onAppReturn(() => void homeToday().loadAll()), []);

  useEffect(() => {
    const timer = setTimeout(() => setPatient(false), SKELETON_MAX_MS);
    return () => clearTimeout(timer);
  }, []);

  const outcome = home.outcome();
  if (errorDismissed && outcome !== 'failed') setErrorDismissed(false);

  const refresh = useCallback(() => {
    setRefreshing(true);
    void homeToday()
      .loadLines()
      .finally(() => setRefreshing(false));
  }, []);
  const dismissError = useCallback(() => setErrorDismissed(true), []);

  return {
    home,
    now,
    /** Nothing is complete yet, and it may still come soon. */
    waiting: patient && home.isIncomplete(),
    problem: outcome === 'failed' && errorDismissed ? 'complete' : outcome,
    refreshing,
    refresh,
    dismissError,
  };
}
