/*
 * Shows punches that were refused and the number still waiting to be sent. Both come from
 * subscriptions, so the actions here never edit the state themselves: seeing a refusal or sending
 * the queue changes the banners only when the subscription reports it.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from '../core/i18n';
import { SoftBanner } from '../core/SoftBanner';
import { colors } from '../core/theme';
import { toastInfo, toastWhile } from '../core/toast';
import { requestFaceSessionLock } from '../session/faceLock';
import { sendWaitingPunches } from './offlinePunches';
import { subscribePendingPunchCount } from './punchQueue';
import { queuedText } from './punchTexts';
import {
  forgetRefusal,
  refusalText,
  subscribeRefusedPunches,
  type RefusedPunch,
} from './refusedPunches';

/** Punches that today's status doesn't hold: refused ones until they are seen, and waiting ones. */
export function PunchNews() {
  const { t } = useTranslation();
  const [refused, setRefused] = useState<RefusedPunch[]>([]);
  const [waiting, setWaiting] = useState(0);
  // The subscribe call's return value becomes the effect's cleanup, which ends the subscription on
  // unmount.
  useEffect(() => subscribeRefusedPunches(setRefused), []);
  useEffect(() => subscribePendingPunchCount(setWaiting), []);

  const send = async () => {
    // An error is turned into a result with nothing remaining, so no follow-up message appears;
    // the waiting banner still depends on the real count.
    const sending = sendWaitingPunches().catch(() => ({ remaining: 0, waitsOn: undefined }));
    const { remaining, waitsOn } = await toastWhile(sending, t('attendance.sending'));
    if (waitsOn === 'face') {
      // The lock is requested before the message that explains it. Nothing is sent again from here
      // afterwards.
      requestFaceSessionLock();
      toastInfo(t('attendance.faceThenSend'));
    } else if (remaining > 0) {
      // Any reason other than a lock, including none given, is worded as a network problem.
      toastInfo(queuedText(waitsOn === 'locked' ? 'locked' : 'network'));
    }
  };

  return (
    <>
      {refused.map((punch) => (
        <SoftBanner
          key={punch.id}
          icon="alert-circle-outline"
          color={colors.systemRed}
          text={refusalText(punch)}
          action={{
            label: t('attendance.refusalSeen'),
            onPress: () => void forgetRefusal(punch.id),
          }}
        />
      ))}
      {waiting > 0 && (
        <SoftBanner
          icon="cloud-upload-outline"
          color={colors.systemOrange}
          text={t('attendance.pendingPunchSync', { count: waiting })}
          action={{ label: t('attendance.retrySync'), onPress: () => void send() }}
        />
      )}
    </>
  );
}
