import { useTranslation } from '../../core/i18n';
import { useSend } from '../../core/useSend';

/**
 * Saves one thing at a time and tells how it went; true when it has arrived. With `reload`, the
 * buttons stay shut until the screen shows what has become of it.
 */
export function useFarmWrite(reload?: () => Promise<void>) {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();

  /** `key` names the row that writes. Work that found nothing to save gives false. */
  const write = (work: () => Promise<unknown>, key?: string): Promise<boolean> =>
    send(
      async () => {
        const written = await work();
        await reload?.();
        return written !== false;
      },
      {
        key,
        done: (written) => (written ? t('fisheries.saved') : ''),
        failed: t('fisheries.saveError'),
      },
    );

  return { busy, busyKey, write };
}
