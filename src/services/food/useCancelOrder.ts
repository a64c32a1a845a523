import { delivery } from '../../core/delivery';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import { answered } from '../../gateway/failures';
import { showAlert } from '../../platform/alert';
import { foodErrorMessage } from './errorMessage';

/** Asks whether an order shall go, and takes it back; one at a time. */
export function useCancelOrder(onCancelled: (id: string) => void | Promise<void>) {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();

  const cancel = (id: string, date: string) => {
    if (!id || busy) return;
    const work = async () => {
      await delivery()(
        () => answered(api.cancelFoodOrder(id)),
        async () => {
          const { data } = await answered(api.getMyFoodOrders({ from: date, to: date }));
          return !listOf(data).some((order) => idOf(order) === id);
        },
      );
      await onCancelled(id);
    };
    showAlert(t('food.cancelOrderTitle'), t('food.cancelOrderConfirm'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('food.cancelOrder'),
        style: 'destructive',
        onPress: () =>
          void send(work, {
            key: id,
            done: t('food.cancelOrderSuccess'),
            failed: (failure) => foodErrorMessage(t, failure, 'food.cancelOrderError'),
          }),
      },
    ]);
  };

  return { busy, busyId: busyKey, cancel };
}
