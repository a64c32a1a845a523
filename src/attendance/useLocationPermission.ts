import { useCallback, useEffect, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { onAppReturn } from '../platform/appState';
import {
  checkLocationPermission,
  openAppLocationPermissionSettings,
  requestLocationPermission,
} from '../session/permissions';
import { startAttendanceTracking } from './trackingController';

/** Whether the phone must not be located, and the way to allow it. */
export function useLocationPermission() {
  const [denied, setDenied] = useState(false);
  const look = useCallback(() => {
    checkLocationPermission().then(
      (allowed) => setDenied(!allowed),
      () => {},
    );
  }, []);
  useFocusEffect(look);
  // The user may come back from the system settings.
  useEffect(() => onAppReturn(look), [look]);

  const allow = async () => {
    if (await requestLocationPermission()) await startAttendanceTracking();
    else await openAppLocationPermissionSettings();
    look();
  };
  return { denied, allow };
}
