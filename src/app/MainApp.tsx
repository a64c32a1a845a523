import { useEffect, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { i18n } from '../core/i18n';
import { painted } from '../core/painted';
import { FEATURES } from './features';
import { startDeliveryLoop, startHostTimers, startTrackingSetup } from './hostWork';
import { MainAppStack } from './MainAppStack';
import { NotificationPressEffects } from './NotificationPressEffects';

// The first drawing needs these; they load here while the employee is still at the face check.
void Animated.View;
const HOSTS = FEATURES.flatMap(({ host }) => host?.() ?? []);

/** Begins once home is to be seen. */
function startHostWork() {
  let open = true;
  let stops: (() => void)[] = [];
  void painted().then(() => {
    if (open) stops = [startTrackingSetup(), startHostTimers(), startDeliveryLoop(i18n.t)];
  });
  return () => {
    open = false;
    stops.forEach((stop) => stop());
  };
}

/** The signed-in app: its screens and the work that runs for as long as it is open. */
export default function MainApp() {
  useEffect(startHostWork, []);

  const screens = (
    <>
      <NotificationPressEffects />
      <MainAppStack />
    </>
  );
  return (
    <ErrorBoundary>
      {HOSTS.reduce<ReactNode>(
        (content, Host) => (
          <Host>{content}</Host>
        ),
        screens,
      )}
    </ErrorBoundary>
  );
}
