import { useState } from 'react';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { useDraft, type Problems } from '../../core/useDraft';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import { outgoingLetter } from '../outgoingLetter';

interface ReplyDraft {
  body: string;
}

const problemsOf = ({ body }: ReplyDraft): Problems<ReplyDraft> => ({
  body: !body.trim() && 'correspondence.bodyRequired',
});

/** The answer to one letter. The gateway makes its draft, and knows whom it goes to. */
export function useReply(letterId: string) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const preparation = useSend();
  const delivery = useSend();
  const [outgoing, setOutgoing] = useState<ReturnType<typeof outgoingLetter>>();
  const form = useDraft<ReplyDraft>({ body: '' }, problemsOf);

  const open = () =>
    preparation.send(async () => {
      const { data } = await api.replyCorrespondenceLetter(letterId);
      if (!data?._id) throw new Error();
      form.reset({ body: data.body ?? '' });
      setOutgoing(outgoingLetter(String(data._id)));
    });

  const send = async () => {
    if (!outgoing || !form.check()) return;
    const deliver = async () => {
      const id = await outgoing.send({ body: form.draft.body.trim() });
      emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'reply', id });
    };
    if (await delivery.send(deliver, { done: t('correspondence.sentMessage') })) goBack();
  };

  return {
    isOpen: preparation.busy || outgoing !== undefined,
    preparing: preparation.busy,
    sending: delivery.busy,
    body: form.field('body'),
    open,
    close: () => setOutgoing(undefined),
    send,
  };
}

export type Reply = ReturnType<typeof useReply>;
