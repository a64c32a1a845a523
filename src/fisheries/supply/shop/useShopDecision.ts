import { confirmAction } from '../../../core/confirm';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { ShopDecision, ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { sendOnce } from '../../kit/sendOnce';
import { DECISIONS } from './shipments';

type ShipmentKey = Pick<ShopHubShipment, 'farmId' | 'id'>;

/** Asks before it decides on a shipment; `onDecided` is given what has changed of it. */
export function useShopDecision(
  { farmId, id }: ShipmentKey,
  onDecided: (changes: Partial<ShopHubShipment>) => void,
) {
  const { t } = useTranslation();
  const { busy, busyKey, send } = useSend();

  const decide = (decision: ShopDecision) =>
    send(
      async () => {
        const { data } = await sendOnce(
          () => api.setFisheriesShopShipmentDecision(farmId, id, decision),
          async () =>
            listOf((await api.listFisheriesShopShipments()).data).some(
              (now) => now.farmId === farmId && now.id === id && now.decision === decision,
            ),
        );
        onDecided({ ...data, decision });
      },
      { key: decision, done: t('fisheries.shops.decisionSaved'), failed: t('fisheries.saveError') },
    );

  const ask = (decision: ShopDecision) => {
    const { label, question, tone } = DECISIONS[decision];
    confirmAction({
      title: t('fisheries.shops.confirmTitle'),
      message: t(question),
      cancelLabel: t('common.cancel'),
      confirmLabel: t(label),
      readyHint: t('fisheries.shops.confirmReady'),
      tone,
      onConfirm: () => decide(decision),
    });
  };

  return { busy, busyKey, ask };
}
