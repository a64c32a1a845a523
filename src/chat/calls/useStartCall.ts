import { useRef, useState } from 'react';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { useCall } from './CallProvider';
import { lookForIncomingCall } from './incomingCallPoll';

interface Callee {
  userId: string;
  name: string;
}

/** Rings one colleague at a time. The call itself keeps why it failed; `onFailure` may show it. */
export function useStartCall(onFailure?: (error: string) => void) {
  const navigation = useMainNavigation();
  const { callState, startCall, endCall, getView } = useCall();
  const [callingId, setCallingId] = useState<string>();
  const starting = useRef(false);

  const ring = async (callee: Callee, conversationId?: string) => {
    if (starting.current || getView().callState !== 'idle') return;
    starting.current = true;
    setCallingId(callee.userId);
    try {
      // Two who call each other would both wait for an answer.
      await lookForIncomingCall();
      if (getView().callState !== 'idle' || !navigation.isFocused()) return;
      const callId = await startCall(callee, conversationId);
      // Who has gone elsewhere meanwhile has given up.
      if (navigation.isFocused()) {
        navigation.navigate('OutgoingCall', { callId, mediaType: 'audio' });
      } else void endCall();
    } catch {
      const { error } = getView();
      if (error && navigation.isFocused()) onFailure?.(error);
    } finally {
      starting.current = false;
      setCallingId(undefined);
    }
  };
  return { callingId, canRing: callState === 'idle' && callingId === undefined, ring };
}
