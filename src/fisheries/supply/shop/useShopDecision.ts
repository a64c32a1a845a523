/*
 * Turns a chosen decision into a confirmation and, once confirmed, into a write on the shared
 * shipment list.
 */
import { confirmAction } from '../../../core/confirm';
import { useTranslation } from '../../../core/i18n';
import { decided } from '../../../core/proofs';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ShopDecision, ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { DECISIONS, keyOf } from './shipments';

/** Asks before it decides on a shipment. */
export function useShopDecision(
  shipment: ShopHubShipment,
  shipments: Loaded<readonly ShopHubShipment[]>,
) {
  const { t } = useTranslation();
  const { farmId, id } = shipment;
  const { busy, busyKey, write } = useWrite(`shop ${keyOf(shipment)}`, shipments);
  // Compares farm and id together, because an id is unique only within its farm.
  const isThis = (one: ShopHubShipment) => keyOf(one) === keyOf(shipment);

  const decide = (decision: ShopDecision) =>
    write({
      key: decision,
      // Any decision can be changed, but a colleague's not unseen.
      onNewest: true,
      // The proof below reads '' for an undecided shipment but undefined for one that is gone from
      // the list.
      request: () => api.setFisheriesShopShipmentDecision(farmId, id, decision),
      proof: decided(
        (all) => all.find(isThis) && (all.find(isThis)?.decision ?? ''),
        (now) => now === decision,
      ),
      done: t('fisheries.shops.decisionSaved'),
      failed: t('fisheries.saveError'),
      // The chosen decision is spread last, so it wins over the answer's data. Other rows keep
      // their identity.
      show: (all, answer) =>
        all.map((one) => (isThis(one) ? { ...one, ...answer?.data, decision } : one)),
    });

  const ask = (decision: ShopDecision) => {
    const { label, question, tone } = DECISIONS[decision];
    confirmAction({
      title: t('fisheries.shops.confirmTitle'),
      message: t(question),
      cancelLabel: t('common.cancel'),
      confirmLabel: t(label),
      readyHint: t('fisheries.shops.confirmReady'),
      tone,
      // The write starts only here; cancelling leaves the shipment untouched.
      onConfirm: () => decide(decision),
    });
  };

  return { busy, busyKey, ask };
}
