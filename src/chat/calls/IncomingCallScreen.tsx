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

/** Rings until the user answers or declines, or the caller gives up. */
export function IncomingCallScreen() {
  const { t } = useTranslation();
  const call = useCallScreen(() => {
    if (call.getView().callState === 'incoming' && !decided) decline();
  });
  const { callState, currentCall, acceptCall, rejectCall, setIncomingCall, getView } = call;
  const [decided, setDecided] = useState(false);
  useEffect(() => silence, []);
  useCallStatus(callState === 'incoming' && !decided ? currentCall?.callId : undefined, () =>
    setIncomingCall(null),
  );

  const decline = () => {
    setDecided(true);
    silence();
    // A call that could not be declined rings again.
    resetIncomingCallPoll();
    void rejectCall();
    call.goBack();
  };

  const answer = async () => {
    setDecided(true);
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
    <CallFrame name={call.remoteName} status={<CallStatus>{t('call.incoming')}</CallStatus>}>
      <Controls>
        <ControlButton
          icon="close"
          color={colors.systemRed}
          label={t('call.decline')}
          disabled={decided}
          onPress={decline}
        />
        <ControlButton
          icon="call"
          color={colors.systemGreen}
          label={t('call.answer')}
          disabled={decided}
          onPress={() => void answer()}
        />
      </Controls>
    </CallFrame>
  );
}
