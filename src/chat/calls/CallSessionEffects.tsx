import { useEffect, useRef } from 'react';
import { useGoTo, useReady } from '../../core/navigation/useGoTo';
import { runAfterInteractions } from '../../core/runAfterInteractions';
import { unawaited } from '../../core/unawaited';
import { nativeModule } from '../../platform/nativeModules';
import type { CallFeature, CallState, IncomingCallRecord } from './callHost';

export function CallSessionEffects({ calls }: { calls: CallFeature }) {
  const ready = useReady();
  const goTo = useGoTo();
  const { callState, currentCall, setIncomingCall } = calls.useCall();
  const latest = useRef({ callState, currentCall, setIncomingCall });
  useEffect(() => {
    latest.current = { callState, currentCall, setIncomingCall };
  });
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
  if (state === 'idle') return true;
  const id = (record?: IncomingCallRecord | null) => record?._id ?? record?.callId;
  return state === 'incoming' && id(call) === id(current);
}

function callerName({ fromUserId }: IncomingCallRecord): string {
  if (!fromUserId || typeof fromUserId !== 'object') return '';
  return fromUserId.name || fromUserId.phone || fromUserId.email || '';
}
