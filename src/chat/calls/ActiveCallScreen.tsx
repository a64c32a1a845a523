import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { colors, spacing } from '../../core/theme';
import { toastError } from '../../core/toast';
import { showAlert } from '../../platform/alert';
import { Icon } from '../../platform/Icon';
import { CallFrame, CallStatus, ControlButton, Controls } from './CallFrame';
import { useCallScreen } from './useCallScreen';

export function ActiveCallScreen() {
  const { t } = useTranslation();
  const call = useCallScreen();
  const { remoteName, connected, peerAway, muted, speakerOn } = call;
  const seconds = useSeconds();
  const askToEnd = useEndQuestions(call);

  const minimize = t('call.minimize');
  return (
    <CallFrame
      name={remoteName}
      top={
        <Pressable {...buttonA11y(minimize)} style={styles.corner} onPress={call.goBack}>
          <Icon name="chevron-down" size={28} color={colors.label} />
        </Pressable>
      }
      status={
        <CallStatus dot={connected ? colors.systemGreen : undefined}>
          {peerAway ? t('call.peerAway') : connected ? clock(seconds) : t('call.connecting')}
        </CallStatus>
      }
    >
      <Controls>
        <ControlButton
          icon={muted ? 'mic-off' : 'mic'}
          label={t(muted ? 'call.unmute' : 'call.mute')}
          active={muted}
          onPress={() => call.setMuted(!muted)}
        />
        <ControlButton
          icon={speakerOn ? 'volume-high' : 'volume-medium'}
          label={t('call.speaker')}
          active={speakerOn}
          onPress={() => call.setSpeaker(!speakerOn)}
        />
        <ControlButton icon="contract" label={minimize} onPress={call.goBack} />
      </Controls>
      <Button kind="outlined" icon="exit-outline" label={t('call.exit')} onPress={call.leaveCall} />
      <Button accent={colors.systemRed} icon="call" label={t('call.endCall')} onPress={askToEnd} />
    </CallFrame>
  );
}

/** A call ends when both agree: brings up this side's wish, and asks about the other one's. */
function useEndQuestions(call: ReturnType<typeof useCallScreen>) {
  const { t } = useTranslation();
  const { callState, endPending, getView, subscribe, requestEndCall, keepTalking } = call;

  /** A question is over with the call that it belongs to. */
  const show = useCallback<typeof showAlert>(
    (...question) => {
      const { currentCall } = getView();
      const close = showAlert(...question);
      const stopListening = subscribe(() => {
        if (getView().currentCall === currentCall) return;
        stopListening();
        close();
      });
      return close;
    },
    [getView, subscribe],
  );

  const agree = useCallback(async () => {
    const { currentCall } = getView();
    try {
      const ended = await requestEndCall();
      if (!ended && currentCall && getView().currentCall === currentCall)
        show(t('call.endWaitingTitle'), t('call.endWaitingBody'), [{ text: t('common.ok') }]);
    } catch {
      toastError(getView().error ?? '');
    }
  }, [getView, requestEndCall, show, t]);

  const isAsked = useIsFocused() && endPending && callState === 'active';
  useEffect(() => {
    if (!isAsked) return;
    show(
      t('call.endRequestTitle'),
      t('call.endRequestBody'),
      [
        { text: t('call.endReject'), style: 'cancel', onPress: keepTalking },
        { text: t('call.endConfirm'), style: 'destructive', onPress: () => void agree() },
      ],
      // A press beside it would leave the other one without an answer.
      { cancelable: false },
    );
  }, [isAsked, show, keepTalking, agree, t]);

  return () =>
    show(t('call.endTitle'), t('call.endBody'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('call.endConfirm'), style: 'destructive', onPress: () => void agree() },
    ]);
}

function useSeconds(): number {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((before) => before + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return seconds;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Minutes and seconds; an hour has sixty minutes and more. */
const clock = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;

const styles = StyleSheet.create({
  corner: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
