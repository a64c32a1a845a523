import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { colors, typography } from '../../core/theme';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { CallFrame, CallStatus, ControlButton, Controls } from './CallFrame';
import { joinGroupCall, MAX_GROUP_CALL_PARTICIPANTS, type GroupCallStatus } from './groupCall';

/** The call of a group: the user talks for as long as the screen is open. */
export function GroupCallScreen({ route }: ScreenProps<'GroupCall'>) {
  const { groupCallId, title } = route.params;
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const ownId = sessionUserId(useAuth().user);
  const [status, setStatus] = useState<GroupCallStatus>('connecting');

  useEffect(() => {
    // Without it the phone would call itself.
    if (ownId) return joinGroupCall(groupCallId, ownId, setStatus);
  }, [groupCallId, ownId]);
  useEffect(() => {
    if (status === 'ended') goBack();
  }, [status, goBack]);

  const hangUp = () => {
    unawaited(() => api.messagingEndGroupCall(groupCallId));
    goBack();
  };
  return (
    <CallFrame
      name={title || t('chat.groupCall')}
      icon="people"
      status={
        <>
          <CallStatus dot={status === 'active' ? colors.systemGreen : colors.tertiaryLabel}>
            {t(`chat.groupCallStatus.${status}`)}
          </CallStatus>
          <View>
            <AppText style={styles.hint}>{t('call.audioOnlyHint')}</AppText>
            <AppText style={styles.hint}>
              {t('call.groupLimitHint', { max: MAX_GROUP_CALL_PARTICIPANTS })}
            </AppText>
          </View>
        </>
      }
    >
      <Controls>
        <ControlButton
          icon="call"
          color={colors.systemRed}
          label={t('call.hangUp')}
          onPress={hangUp}
        />
      </Controls>
    </CallFrame>
  );
}

const styles = StyleSheet.create({
  hint: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
});
