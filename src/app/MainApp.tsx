import { useEffect, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { i18n } from '../core/i18n';
import { FEATURES } from './features';
import { startDeliveryLoop, startHostTimers, startTrackingSetup } from './hostWork';
import { MainAppStack } from './MainAppStack';
import { NotificationPressEffects } from './NotificationPressEffects';
import { startAfterPaint } from './startAfterPaint';

// The first drawing needs these; they load here while the employee is still at the face check.
void Animated.View;
const HOSTS = FEATURES.flatMap(({ host }) => host?.() ?? []);

function startHostWork() {
  const stops = [startTrackingSetup(), startHostTimers(), startDeliveryLoop(i18n.t)];
  return () => stops.forEach((stop) => stop());
}

/** The signed-in app: its screens and the work that runs for as long as it is open. */
export default function MainApp() {
  useEffect(() => startAfterPaint(startHostWork), []);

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
