import { useCallback, useEffect, useState } from 'react';

import { onAppReturn } from './appState';
import { hasPermission, requestPermission } from './permissions';

export interface CameraPermission {
  /** Null until the system has answered. */
  granted: boolean | null;
  request: () => Promise<boolean>;
}

/** Looks again whenever the app returns, as the answer may have changed in the system settings. */
export function useCameraPermission(): CameraPermission {
  const [granted, setGranted] = useState<boolean | null>(null);

  useEffect(() => {
    let current = true;
    const check = () => {
      hasPermission('camera').then(
        (answer) => current && setGranted(answer),
        () => current && setGranted(false),
      );
    };
    check();
    const stop = onAppReturn(check);
    return () => {
      current = false;
      stop();
    };
  }, []);

  const request = useCallback(async () => {
    const answer = (await requestPermission('camera')) === 'granted';
    setGranted(answer);
    return answer;
  }, []);

  return { granted, request };
}
