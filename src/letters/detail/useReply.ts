import { AppEvent, emitAppEvent } from '../../core/events';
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

  const open = async () => {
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
    if (!draft) return;
    form.reset({ body: draft.answer?.data?.body ?? '', draftId: draft.id });
  };

  const send = async () => {
    if (!form.check()) return;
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

export type Reply = ReturnType<typeof useReply>;
