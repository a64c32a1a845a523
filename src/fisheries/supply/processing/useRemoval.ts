import { confirmRemoval } from '../../../core/confirm';
import { useTranslation } from '../../../core/i18n';
import { useSend } from '../../../core/useSend';
import { removeOnce } from '../../kit/sendOnce';

interface Removal {
  question: string;
  /** Shown when it is gone. */
  done: string;
  remove: () => Promise<object>;
  /** Asked where the answer was lost. */
  isGone: () => Promise<boolean>;
  /** Lets the screen follow; the button stays shut until then. */
  after: () => unknown;
}

/** Asks first, then removes one thing; each row that can be removed calls this for itself. */
export function useRemoval() {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const ask = ({ question, done, remove, isGone, after }: Removal) =>
    confirmRemoval(question, () =>
      send(
        async () => {
          await removeOnce(remove, isGone);
          await after();
        },
        { done, failed: t('processing.saveError') },
      ),
    );
  return { busy, ask };
}
