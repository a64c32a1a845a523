/*
 * Joins a group's call when the screen opens and leaves it when the screen closes. The joined call
 * reports its status through a callback into state, which drives the texts shown and closes the
 * screen once the call has ended. Route parameters are copied into state, so that opening the same
 * group again doesn't disturb a call that goes on. While a one-to-one call is outgoing or active,
 * the group hears nothing from this phone.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { failureText } from '../../core/failureText';
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { ProblemText } from '../../core/readOut';
import { retryTransient } from '../../core/retry';
import { colors, typography } from '../../core/theme';
import { toastInfo } from '../../core/toast';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { CallFrame, CallStatus, ControlButton, Controls } from './CallFrame';
import { useCall } from './CallProvider';
import {
  joinGroupCall,
  MAX_GROUP_CALL_PARTICIPANTS,
  type GroupCall,
  type GroupCallStatus,
} from './groupCall';

interface ShownCall {
  status: GroupCallStatus;
  failure?: unknown;
}

const CONNECTING: ShownCall = { status: 'connecting' };

/** The call of a group: the user talks for as long as the screen is open. */
export function GroupCallScreen({ route: { params } }: ScreenProps<'GroupCall'>) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const ownId = sessionUserId(useAuth().user);
  const [{ status, failure }, setCall] = useState(CONNECTING);
  // The join effect depends on this object's identity and not just on the group's id, so a new
  // object for the same group joins again after a failure.
  const [visit, setVisit] = useState(params);
  const { groupCallId, title } = visit;
  const [latest, setLatest] = useState(params);
  // A room's button leads back here: a call that goes on is left alone, one that has failed begins
  // anew, and another group's takes its place.
  if (params !== latest) {
    // State is set during rendering here; without remembering the new `params` the condition would
    // hold on every pass and React would render without end. Example: status `active`, same group,
    // new `params` object: `latest` moves on, `visit` stays, and the call isn't joined a second
    // time.
    setLatest(params);
    if (status === 'error' || params.groupCallId !== groupCallId) {
      setVisit(params);
      setCall(CONNECTING);
    }
  }
  const group = useRef<GroupCall>(undefined);
  // A colleague may ring meanwhile, and what the two say isn't for the group.
  const isTalkingElsewhere = ['outgoing', 'active'].includes(useCall().callState);

  useEffect(() => {
    // Without it the phone would call itself.
    if (!ownId) return;
    const joined = joinGroupCall(visit.groupCallId, ownId, (now, reason) =>
      setCall({ status: now, failure: reason }),
    );
    group.current = joined;
    // As the effect's cleanup, this leaves the old group before the next one is joined, and also
    // when the screen closes.
    return joined.leave;
  }, [visit, ownId]);
  // Has to stand after the join effect, as effects run in order and `group.current` must already
  // hold the new call. `visit` and `ownId` are listed so that a freshly joined call is muted as
  // well.
  useEffect(() => {
    group.current?.setMuted(isTalkingElsewhere);
    if (isTalkingElsewhere) toastInfo(t('call.groupMuted'));
  }, [visit, ownId, isTalkingElsewhere, t]);
  useEffect(() => {
    if (status === 'ended') goBack();
  }, [status, goBack]);

  const hangUp = () => {
    // The others would talk on to somebody who has gone.
    unawaited(() => retryTransient(() => api.messagingEndGroupCall(groupCallId)));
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
          <ProblemText style={styles.hint}>
            {failure === undefined ? '' : failureText(failure, t('call.groupStartFailed'))}
          </ProblemText>
          <View>
            {isTalkingElsewhere ? (
              <AppText style={styles.hint}>{t('call.groupMuted')}</AppText>
            ) : null}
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
