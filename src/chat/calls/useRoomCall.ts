import { failureMessage, failureText } from '../../core/failureText';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { retryTransient } from '../../core/retry';
import { toastError } from '../../core/toast';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { ConversationRecord } from '../../gateway/endpoints/messaging';
import { fullAnswer } from '../../gateway/failures';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { MAX_GROUP_CALL_PARTICIPANTS } from './groupCall';
import { useStartCall } from './useStartCall';

const TOO_LARGE = /up to \d+ people|GROUP_CALL_TOO_LARGE/i;

/** Calls the people of a conversation; undefined while that can't be done. */
export function useRoomCall(
  conversationId: string,
  record: ConversationRecord | undefined,
  isGroup: boolean,
  title: string,
): (() => void) | undefined {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const { canRing, ring } = useStartCall(toastError);
  const { send } = useSend();
  if (!record || !canRing) return undefined;

  const { peerUserId, memberCount, memberIds = [] } = record;
  if (!isGroup) {
    return peerUserId
      ? () => void ring({ userId: String(peerUserId), name: title }, conversationId)
      : undefined;
  }

  const tooLarge = t('call.groupTooLarge', { max: MAX_GROUP_CALL_PARTICIPANTS });
  const start = async () => {
    // Asked once more, the gateway gives the call that it has begun.
    const { data } = await retryTransient(
      () => fullAnswer(api.messagingStartGroupCall(conversationId, 'audio')),
      { attempts: 2 },
    );
    if (!data?.id) throw new WordlessFailure();
    if (!navigation.isFocused()) return;
    // Back to the screen of a call that goes on beneath: a second one would join it once more.
    navigation.navigate('GroupCall', { groupCallId: String(data.id), title }, { pop: true });
  };
  return () => {
    if ((memberCount ?? memberIds.length) > MAX_GROUP_CALL_PARTICIPANTS) toastError(tooLarge);
    else {
      void send(start, {
        failed: (failure) =>
          TOO_LARGE.test(failureMessage(failure))
            ? tooLarge
            : failureText(failure, t('call.groupStartFailed')),
      });
    }
  };
}
