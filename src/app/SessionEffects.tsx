/*
 * Two components that draw nothing and turn notification presses and incoming calls into
 * navigation. Both wait out the same start delay and then move the app through the same callback.
 * Presses go by way of handlers and listeners that are set up together and taken down together.
 * Calls come from two sources, the extras the app was launched with and a poll that runs while the
 * call state is idle, and both must pass one check before the ring starts and the call screen is
 * opened.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { navigateAppScreen } from '../core/navigation/navigateAppScreen';
import {
  registerFoodNotificationPressListener,
  registerPmNotificationPressListener,
  registerUnifiedInboxPressListener,
  setFoodNotificationPressHandler,
  setPmNotificationPressHandler,
  setUnifiedInboxPressHandler,
} from '../notifications/pressListeners';
import { nativeModule } from '../platform/nativeModules';
import { unawaited } from '../core/unawaited';
import type { CallFeature, CallState, IncomingCallRecord } from './hostFeatures';
import { runAfterInteractions } from './mainAppLoading';
import type { MainRoutes, RouteName } from '../core/navigation/MainRoutes';
import { routeOfPress, routeOfProjectPress } from './notificationRoutes';

const START_DELAY_MS = 1200;

/** Lets the first screen settle before presses and calls move it. */
function useReady(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return ready;
}

/** A press or call for a route of a hidden module leaves the screen as it is. */
function useGoTo() {
  const navigation = useNavigation<NavigationProp<MainRoutes>>();
  return useCallback(
    ({ name, params }: { name: RouteName; params?: object }) =>
      navigateAppScreen(navigation, name, params),
    [navigation],
  );
}

export function NotificationPressEffects() {
  const ready = useReady();
  const goTo = useGoTo();

  // The handlers are set before the listeners are registered, so a listener has one to hand a
  // press to from its start.
  useEffect(() => {
    if (!ready) return;
    setUnifiedInboxPressHandler((data) => goTo(routeOfPress(data)));
    setFoodNotificationPressHandler(() => goTo({ name: 'Food' }));
    setPmNotificationPressHandler((data) => goTo(routeOfProjectPress(data)));
    const stops = [
      registerUnifiedInboxPressListener(),
      registerFoodNotificationPressListener(),
      registerPmNotificationPressListener(),
    ];
    return () => {
      setUnifiedInboxPressHandler(null);
      setFoodNotificationPressHandler(null);
      setPmNotificationPressHandler(null);
      stops.forEach((stop) => stop());
    };
  }, [ready, goTo]);

  return null;
}

export function CallSessionEffects({ calls }: { calls: CallFeature }) {
  const ready = useReady();
  const goTo = useGoTo();
  const { callState, currentCall, setIncomingCall } = calls.useCall();
  // The poll and the launch look outlive the render that started them, so they read the call state
  // from this ref. The effect below has no dependency list and refreshes it after every render,
  // ahead of the effects declared after it.
  const latest = useRef({ callState, currentCall, setIncomingCall });
  useEffect(() => {
    latest.current = { callState, currentCall, setIncomingCall };
  });
  // Tells whether the component is still mounted. The launch extras may arrive after a change of
  // call state has run the main effect again, and such a late answer still counts, which the
  // per-run `active` flag would not allow.
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  useEffect(() => {
    if (!ready) return;
    let active = true;

    /** False for a call that would push aside the one under way, or ring in a locked app. */
    const take = (call: IncomingCallRecord): boolean => {
      const now = latest.current;
      if (!open.current || !mayAnnounce(call, now.callState, now.currentCall)) return false;
      now.setIncomingCall(call);
      calls.startCallRing();
      runAfterInteractions(() => goTo({ name: 'IncomingCall' }));
      return true;
    };

    unawaited(async () => {
      const extras = await nativeModule('LaunchCallModule')?.getLaunchCallExtras?.();
      if (!extras?.callId) return;
      take({
        _id: extras.callId,
        fromUserId: { _id: extras.fromUserId ?? '', name: extras.fromName ?? '' },
        toUserId: null,
        mediaType: 'audio',
      });
    });

    unawaited(calls.requestIncomingCallNotificationPermission);
    // Each change of the call state runs this effect afresh: the poll rests during a call and
    // starts again once the state is back to idle.
    if (callState !== 'idle') {
      calls.stopIncomingCallPoll();
      return;
    }
    calls.startIncomingCallPoll({
      isActive: () => active && latest.current.callState === 'idle',
      onIncoming: (call) => {
        if (!call) return;
        if (!take(call)) {
          // The poll reports a call once; it must be free to ring later.
          calls.resetIncomingCallPoll();
          return;
        }
        const id = String(call._id ?? call.callId ?? '');
        unawaited(() => calls.showIncomingCallNotification(id, callerName(call)));
      },
    });
    return () => {
      active = false;
      calls.stopIncomingCallPoll();
    };
  }, [ready, callState, calls, goTo]);

  return null;
}

function mayAnnounce(
  call: IncomingCallRecord,
  state: CallState,
  current?: IncomingCallRecord | null,
): boolean {
  // An idle app takes any call. While call a rings, a may be announced again but b is refused; in
  // every other state both are.
  if (state === 'idle') return true;
  const id = (record?: IncomingCallRecord | null) => record?._id ?? record?.callId;
  return state === 'incoming' && id(call) === id(current);
}

function callerName({ fromUserId }: IncomingCallRecord): string {
  // The caller may be given as something other than a record, and then has no name to show. Empty
  // strings are passed over too: a name of '' gives way to the phone, then to the email.
  if (!fromUserId || typeof fromUserId !== 'object') return '';
  return fromUserId.name || fromUserId.phone || fromUserId.email || '';
}
