import { useRef, useState } from 'react';
import { currentSession } from '../gateway/currentSession';
import { failureText } from './failureText';
import { useTranslation } from './i18n';
import { toastError, toastSuccess } from './toast';

interface SendOptions<Answer> {
  /** The row that sends, where several can: `busyKey` names it meanwhile. */
  key?: string;
  /** Shown when it has arrived. */
  done?: string | ((answer: Answer) => string);
  /** Shown when it has failed for a reason that says nothing itself; a function's text always. */
  failed?: string | ((failure: unknown) => string);
}

/**
 * Sends one thing at a time, once however often its button is pressed, and tells how it went; true
 * when it has arrived. Rows that may send side by side call this each for itself. After a sign-out
 * it falls silent: the next employee must not read what became of the last one's work, nor send it
 * by a question that the phone still shows.
 */
export function useSend() {
  const { t } = useTranslation();
  const [busyKey, setBusyKey] = useState<string>();
  // Two presses in one frame see the same state.
  const sending = useRef(false);
  const [session] = useState(currentSession);
  /** What was said of the last try, which may stand there longer than the next one takes. */
  const takeDownFailure = useRef(() => {});

  const send = async <Answer>(
    work: () => Promise<Answer>,
    { key = '', done, failed = t('common.error') }: SendOptions<Answer> = {},
  ): Promise<boolean> => {
    if (sending.current || !session.stillMine()) return false;
    sending.current = true;
    setBusyKey(key);
    takeDownFailure.current();
    try {
      const answer = await work();
      if (!session.stillMine()) return false;
      toastSuccess((typeof done === 'function' ? done(answer) : done) ?? '');
      return true;
    } catch (failure) {
      if (!session.stillMine()) return false;
      takeDownFailure.current = toastError(
        typeof failed === 'function' ? failed(failure) : failureText(failure, failed),
      );
      return false;
    } finally {
      sending.current = false;
      setBusyKey(undefined);
    }
  };

  return { busy: busyKey !== undefined, busyKey, send };
}
