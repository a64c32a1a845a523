import { useEffect, useState, type ComponentType } from 'react';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { getPreloadedMainApp, preloadMainApp } from './mainAppLoading';

export function MainAppLoader() {
  const [MainApp, setMainApp] = useState<ComponentType | undefined>(getPreloadedMainApp);
  const [failed, setFailed] = useState(false);

  useEffect(() => {
    if (MainApp) return;
    const loaded = preloadMainApp();
    if (loaded) {
      setMainApp(() => loaded);
      return;
    }
    const error = new Error('MainApp default export is missing');
    console.error('[MainAppLoader] load failed', error.message, error.stack);
    setFailed(true);
  }, [MainApp]);

  if (MainApp) return <MainApp />;
  return <FullScreenSpinner failed={failed} />;
}
