import { useEffect, useLayoutEffect, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { noteAppOpen } from '../core/appClosing';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { i18n } from '../core/i18n';
import { ownText } from '../core/ownText';
import { painted } from '../core/painted';
import { toastInfo } from '../core/toast';
import { hasUnfinishedDraft } from '../core/useLastingDraft';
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

const STILL_THERE = [
  'آنچه می‌نوشتید نگه داشته شده است. همان صفحه را دوباره باز کنید.',
  'What you were writing is still there. Open that page again.',
] as const;

/** After the face check people stand on the home screen, wherever they were before. */
function tellOfUnfinishedDraft() {
  if (hasUnfinishedDraft()) toastInfo(ownText(STILL_THERE));
}

/** The signed-in app: its screens and the work that runs for as long as it is open. */
export default function MainApp() {
  useLayoutEffect(noteAppOpen, []);
  useEffect(startHostWork, []);
  useEffect(tellOfUnfinishedDraft, []);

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
