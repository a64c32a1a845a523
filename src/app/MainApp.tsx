import { useEffect, useRef } from 'react';
import { CallSessionEffects, NotificationPressEffects } from './SessionEffects';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { HOST_FEATURES } from './hostFeatures';
import { startDeliveryLoop, startHostTimers, startTrackingSetup } from './hostWork';
import { useTranslation } from '../core/i18n';
import { MainAppStack } from './MainAppStack';

const { calls, MissionLocationRequiredGate } = HOST_FEATURES;

/** The signed-in app: its screens and the work that runs for as long as it is open. */
export default function MainApp() {
  const { t } = useTranslation();
  // Choosing the language already chosen renews `t`; the loops must not start again for that.
  const latest = useRef(t);
  useEffect(() => {
    latest.current = t;
  }, [t]);

  useEffect(() => {
    const translate: typeof t = (key, values) => latest.current(key, values);
    const stops = [startTrackingSetup(), startHostTimers(), startDeliveryLoop(translate)];
    return () => stops.forEach((stop) => stop());
  }, []);

  const content = (
    <>
      <NotificationPressEffects />
      {calls && <CallSessionEffects calls={calls} />}
      <MainAppStack />
      {calls && <calls.CallBanner />}
      {MissionLocationRequiredGate && <MissionLocationRequiredGate />}
    </>
  );
  return (
    <ErrorBoundary>
      {calls ? <calls.CallProvider>{content}</calls.CallProvider> : content}
    </ErrorBoundary>
  );
}
