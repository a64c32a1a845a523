import { useState } from 'react';
import { AppEvent, emitAppEvent } from '../../core/events';
import { idOf, isSameId } from '../../core/idOf';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import type { Problems } from '../../core/useDraft';
import { useLastingDraft } from '../../core/useLastingDraft';
import { listOf } from '../../core/listOf';
import { added } from '../../core/proofs';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { isDraft } from '../letter';
import { useOutgoingLetter } from '../useOutgoingLetter';

interface ReplyDraft {
  body: string;
  /** None until the gateway has made it. */
  draftId?: string;
}

const problemsOf = ({ body }: ReplyDraft): Problems<ReplyDraft> => ({
  body: !body.trim() && 'correspondence.bodyRequired',
});

/** The answer to one letter. The gateway makes its draft, and knows whom it goes to. */
export function useReply(letterId: string, { data, read, newest }: Loaded<LetterRecord>) {
  const { goBack } = useLeaveScreen();
  const form = useLastingDraft<ReplyDraft>(`reply to ${letterId}`, { body: '' }, problemsOf);
  const { draftId } = form.draft;
  // The letter isn't loaded again after it: the conversation would show the empty draft.
  const { write, busy: preparing } = useWrite(`reply to ${letterId}`, { data, read, newest });
  const outgoing = useOutgoingLetter(form.tries, draftId, `answer to ${letterId}`);
  const ownId = sessionUserId(useAuth().user);
  /** As the gateway made it, until it is sent: a reply that was given up is begun again with it. */
  const [begun, setBegun] = useState(() => emptyReplyIn(data, ownId));

  const begin = async (): Promise<ReplyDraft | undefined> => {
    const draft = await write({
      request: async () => {
        const answer = await api.replyCorrespondenceLetter(letterId);
        if (!answer.data?._id) throw new WordlessFailure();
        return answer;
      },
      proof: added(
        ({ thread }) => listOf(thread).filter(isDraft),
        letterId,
        ({ parentLetterId }, parent) => String(parentLetterId) === parent,
      ),
    });
    return draft && { body: draft.answer?.data?.body ?? '', draftId: draft.id };
  };
  const open = async () => {
    const reply = begun ?? (await begin());
    if (!reply) return;
    setBegun(reply);
    form.reset(reply);
  };

  const send = async () => {
    if (!form.check()) return;
    setBegun(undefined);
    const sent = await outgoing.send({ body: form.draft.body.trim() });
    if (!sent) return;
    emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'reply', id: sent.id });
    goBack();
  };

  return {
    isOpen: preparing || draftId !== undefined,
    preparing,
    sending: outgoing.busy,
    body: form.field('body'),
    open,
    close: () => form.reset(),
    send,
  };
}

/** What the employee began on an earlier visit and never wrote. */
function emptyReplyIn(letter: LetterRecord | undefined, ownId: string): ReplyDraft | undefined {
  const draft = listOf(letter?.thread).find(
    (one) =>
      isDraft(one) &&
      !one.body &&
      isSameId(one.parentLetterId, letter?._id) &&
      isSameId(one.fromUserId, ownId),
  );
  return draft && { body: '', draftId: idOf(draft) };
}

export type Reply = ReturnType<typeof useReply>;
