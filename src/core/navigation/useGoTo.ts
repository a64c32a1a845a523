import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import type { Destination, MainRoutes } from './MainRoutes';
import { navigateAppScreen } from './navigateAppScreen';

const START_DELAY_MS = 1200;

/** Lets the first screen settle before presses and calls move it. */
export function useReady(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return ready;
}

/** A press or call for a route of a hidden module leaves the screen as it is. */
export function useGoTo() {
  const navigation = useNavigation<NavigationProp<MainRoutes>>();
  return useCallback(
    ({ name, params }: Destination) => navigateAppScreen(navigation, name, params),
    [navigation],
  );
}
