import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { removed } from '../../core/proofs';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { FoodOrderRecord } from '../../gateway/endpoints/food';
import { showAlert } from '../../platform/alert';
import { foodErrorMessage } from './errorMessage';

export interface OwnOrders {
  orders: readonly FoodOrderRecord[];
  /** The employee may not order for now. */
  blocked: boolean;
  maxDailyOrders: number;
}

export async function readOwnOrders(days: { from: string; to: string }): Promise<OwnOrders> {
  const { data, meta } = await api.getMyFoodOrders(days);
  return {
    orders: listOf(data),
    blocked: Boolean(meta?.blocked),
    maxDailyOrders: Number(meta?.maxDailyOrders) || 1,
  };
}

/** Asks whether an order shall go, and takes it back; one at a time. */
export function useCancelOrder(own: Loaded<OwnOrders>, onCancelled: (id: string) => void) {
  const { t } = useTranslation();
  const { busy, busyKey, write } = useWrite('lunch to cancel', own);

  const cancel = (id: string) => {
    if (!id || busy) return;
    const isThisOne = (order: FoodOrderRecord) => idOf(order) === id;
    const cancelNow = async () => {
      const cancelled = await write({
        key: id,
        request: () => api.cancelFoodOrder(id),
        proof: removed(({ orders }) => orders.find(isThisOne)),
        done: t('food.cancelOrderSuccess'),
        failed: (failure) => foodErrorMessage(t, failure, 'food.cancelOrderError'),
        show: (now) => ({ ...now, orders: now.orders.filter((order) => !isThisOne(order)) }),
      });
      if (cancelled) onCancelled(id);
    };
    showAlert(t('food.cancelOrderTitle'), t('food.cancelOrderConfirm'), [
      { text: t('common.back'), style: 'cancel' },
      { text: t('food.cancelOrder'), style: 'destructive', onPress: () => void cancelNow() },
    ]);
  };

  return { busy, busyId: busyKey, cancel };
}
