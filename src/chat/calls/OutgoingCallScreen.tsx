/*
 * Keeps an outgoing call waiting until it is answered, ends or times out. One value, `waitsFor`,
 * switches the status watch, the check for a crossing call and the timeout together. An accepted
 * status starts the caller's connection, and the engine turning `active` swaps this screen for the
 * active call.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { colors } from '../../core/theme';
import { toastError } from '../../core/toast';
import { usePoll } from '../../core/usePoll';
import { CallFrame, CallStatus, ControlButton, Controls } from './CallFrame';
import { useCallScreen } from './useCallScreen';
import { useCallStatus } from './useCallStatus';

const NO_ANSWER_MS = 60_000;
const MEET_MS = 3000;

/** Waits until the colleague answers. */
export function OutgoingCallScreen({ route }: ScreenProps<'OutgoingCall'>) {
  const { t } = useTranslation();
  const call = useCallScreen(() => {
    // An active call is spared, since moving on to `ActiveCall` leaves this screen too.
    if (['outgoing', 'incoming'].includes(getView().callState)) void endCall();
  });
  const { callState, currentCall, remoteName, getView, endCall, setError, replaceWith } = call;
  const [answered, setAnswered] = useState(false);
  // Becomes undefined as soon as the colleague accepts, even though the state is still `outgoing`
  // while the connection is set up.
  const waitsFor =
    callState === 'outgoing' && currentCall?.isCaller && !answered
      ? route.params.callId
      : undefined;

  useCallStatus(waitsFor, (status) => {
    if (status !== 'accepted') return void endCall();
    setAnswered(true);
    call.establishCallerPeer().catch(() => toastError(getView().error ?? ''));
  });
  usePoll(call.answerEachOther, MEET_MS, { enabled: Boolean(waitsFor) });
  useEffect(() => {
    if (callState === 'active') replaceWith('ActiveCall');
  }, [callState, replaceWith]);

  useEffect(() => {
    if (!waitsFor) return;
    const timer = setTimeout(() => {
      void endCall();
      setError(t('call.noAnswer'));
    }, NO_ANSWER_MS);
    // An answer after 50 seconds clears `waitsFor`, and this cleanup then stops the timer before
    // it ends the call at 60.
    return () => clearTimeout(timer);
  }, [waitsFor, endCall, setError, t]);

  return (
    <CallFrame
      name={remoteName}
      status={
        <>
          <CallStatus>{t('call.calling')}</CallStatus>
          <ActivityIndicator color={colors.systemGreen} accessibilityLabel={t('call.calling')} />
        </>
      }
    >
      <Controls>
        <ControlButton
          icon="call"
          color={colors.systemRed}
          label={t('call.hangUp')}
          onPress={() => void endCall()}
        />
      </Controls>
    </CallFrame>
  );
}
