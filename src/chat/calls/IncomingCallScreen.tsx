/*
 * Shows a ringing call and turns the user's choice into accepting or declining it. Leaving the
 * screen runs the callback given to `useCallScreen`, which picks what to do from the engine's
 * current state, so the decline button merely goes back. A status watch drops the call when the
 * caller gives up.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from '../../core/i18n';
import { colors } from '../../core/theme';
import { toastError } from '../../core/toast';
import { unawaited } from '../../core/unawaited';
import { CallFrame, CallStatus, ControlButton, Controls } from './CallFrame';
import { stopCallRing } from './callRing';
import { cancelIncomingCallNotification } from './incomingCallNotification';
import { resetIncomingCallPoll } from './incomingCallPoll';
import { useCallScreen } from './useCallScreen';
import { useCallStatus } from './useCallStatus';

function silence() {
  stopCallRing();
  unawaited(cancelIncomingCallNotification);
}

/** Rings until the user answers or goes away, which declines, or until the caller gives up. */
export function IncomingCallScreen() {
  const { t } = useTranslation();
  const [answering, setAnswering] = useState(false);
  const call = useCallScreen(() => {
    // Nothing is left to decline once the call is active or gone. If the user leaves while
    // answering, the call is dropped here without a rejection.
    if (getView().callState !== 'incoming') return;
    if (answering) return setIncomingCall(null);
    // A call that could not be declined rings again.
    resetIncomingCallPoll();
    void rejectCall();
  });
  const { callState, currentCall, getView, acceptCall, rejectCall, setIncomingCall } = call;
  // Returns `silence` as the cleanup, so the ring stops when the screen goes, not when it opens.
  useEffect(() => silence, []);
  // The watch gets no id while answering, so it can't drop the call that is being accepted.
  useCallStatus(callState === 'incoming' && !answering ? currentCall?.callId : undefined, () =>
    setIncomingCall(null),
  );

  const answer = async () => {
    setAnswering(true);
    silence();
    try {
      await acceptCall();
      if (getView().callState === 'active') call.replaceWith('ActiveCall');
    } catch {
      toastError(getView().error ?? '');
      resetIncomingCallPoll();
      setIncomingCall(null);
    }
  };

  return (
    <CallFrame
      name={call.remoteName}
      status={<CallStatus>{t(answering ? 'call.connecting' : 'call.incoming')}</CallStatus>}
    >
      <Controls>
        <ControlButton
          icon="close"
          color={colors.systemRed}
          label={t('call.decline')}
          onPress={call.goBack}
        />
        <ControlButton
          icon="call"
          color={colors.systemGreen}
          label={t('call.answer')}
          disabled={answering}
          onPress={() => void answer()}
        />
      </Controls>
    </CallFrame>
  );
}
