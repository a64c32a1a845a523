import { useEffect, useRef } from 'react';
import { useGoTo, useReady } from '../../core/navigation/useGoTo';
import { runAfterInteractions } from '../../core/runAfterInteractions';
import { unawaited } from '../../core/unawaited';
import { usePoll } from '../../core/usePoll';
import type { IncomingCallRecord } from '../../gateway/endpoints/calls';
import { nativeModule } from '../../platform/nativeModules';
import { requestNotificationPermission } from '../../session/permissions';
import type { CallView } from './callView';
import { useCall } from './CallProvider';
import { startCallRing, stopCallRing } from './callRing';
import { callerName, callIdOf } from './incomingCall';
import {
  cancelIncomingCallNotification,
  showIncomingCallNotification,
} from './incomingCallNotification';
import {
  INCOMING_POLL_MS,
  resetIncomingCallPoll,
  startIncomingCallPoll,
  stopIncomingCallPoll,
} from './incomingCallPoll';

/** Lets a call ring while the app is open and no other call is under way. */
export function CallSessionEffects() {
  const ready = useReady();
  const goTo = useGoTo();
  const { callState, getView, setIncomingCall, forgetEndedCall } = useCall();
  usePoll(forgetEndedCall, INCOMING_POLL_MS, { enabled: callState === 'away' });
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
      // The answer screen, which silences it, may not have opened yet.
      stopCallRing();
      // A call that still rings when the app is unlocked again has to be heard.
      resetIncomingCallPoll();
    };
  }, []);

  useEffect(() => {
    if (!ready) return;
    let active = true;

    /** False for a call that would push aside the one under way, or ring in a locked app. */
    const take = (call: IncomingCallRecord): boolean => {
      if (!open.current || !mayAnnounce(call, getView())) return false;
      setIncomingCall(call);
      startCallRing();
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

    unawaited(requestNotificationPermission);
    if (callState !== 'idle') {
      stopIncomingCallPoll();
      return;
    }
    startIncomingCallPoll({
      isActive: () => active && getView().callState === 'idle',
      onIncoming: (call) => {
        if (!take(call)) {
          // The poll reports a call once; it must be free to ring later.
          resetIncomingCallPoll();
          return;
        }
        unawaited(async () => {
          await showIncomingCallNotification(callIdOf(call), callerName(call));
          // The user may have been quicker.
          if (getView().callState !== 'incoming') await cancelIncomingCallNotification();
        });
      },
    });
    return () => {
      active = false;
      stopIncomingCallPoll();
    };
  }, [ready, callState, getView, setIncomingCall, goTo]);

  return null;
}

function mayAnnounce(call: IncomingCallRecord, view: CallView): boolean {
  const { callState, currentCall, inviting } = view;
  if (callState === 'idle') return !inviting;
  return callState === 'incoming' && callIdOf(call) === currentCall?.callId;
}
