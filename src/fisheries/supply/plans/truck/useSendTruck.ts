/*
 * Asks whether a truck should be sent to processing and, once confirmed, sends it and shows it as
 * sent. `ask` is the way in: it refuses a truck without a factory, then lets one question through
 * at a time. The truck is addressed by its position in the plan, so the proof of a send compares
 * the truck found there with the one that was meant.
 */
import { useRef } from 'react';
import { useTranslation } from '../../../../core/i18n';
import { listOf } from '../../../../core/listOf';
import { decided } from '../../../../core/proofs';
import { toastError } from '../../../../core/toast';
import type { Loaded } from '../../../../core/useLoad';
import { useWrite } from '../../../../core/useWrite';
import { api } from '../../../../gateway/api';
import type {
  FarmRecord,
  HarvestPlan,
  PlanTruck,
} from '../../../../gateway/endpoints/fisheryRecords';
import { showAlert } from '../../../../platform/alert';
import { wasSent } from '../../../domain/trucks';
import { isSameTruck, planOf, withPlan } from '../planRecords';

interface TruckPlace {
  plan: HarvestPlan;
  truckIndex: number;
}

/** Hands a truck over to its factory, after a question. */
export function useSendTruck(loaded: Loaded<FarmRecord>) {
  const { t } = useTranslation();
  const { busy, write } = useWrite('plan truck', loaded);
  // A double press would ask twice, and both answers would send.
  const asking = useRef(false);

  const sendTruck = (
    { plan, truckIndex }: TruckPlace,
    truck: PlanTruck,
    processingFactoryId: string,
  ) =>
    write({
      key: `${plan._id} ${truckIndex}`,
      onNewest: true,
      request: () =>
        api.sendFisheriesTruckToProcessing(plan._id, truckIndex, { processingFactoryId }),
      proof: decided((farm) => {
        const now = listOf(planOf(farm, plan._id)?.trucks)[truckIndex];
        // Somebody may have removed a truck, and another one taken its place.
        return isSameTruck(truck, now) ? now : undefined;
      }, wasSent),
      done: t('fisheries.plan.sentToProcessing'),
      // Only the truck at `truckIndex` gets a time, taken from the device's clock; the others stay
      // the same objects.
      show: (farm) =>
        withPlan(farm, plan._id, {
          trucks: listOf(plan.trucks).map((one, at) =>
            at === truckIndex ? { ...one, sentToFactoryAt: new Date().toISOString() } : one,
          ),
        }),
    });

  const ask = (place: TruckPlace, truck: PlanTruck) => {
    const { processingFactoryId } = truck;
    if (!processingFactoryId) {
      toastError(t('fisheries.plan.processingFactoryRequired'));
      return;
    }
    // A ref changes at once, while a state would still hold its old value for a second press
    // before the next render.
    if (asking.current) return;
    asking.current = true;
    // Both buttons go through this, so the flag is cleared whichever is pressed. If it stayed set,
    // no further question could be asked.
    const answer = (then?: () => void) => () => {
      asking.current = false;
      then?.();
    };
    showAlert(
      t('common.confirm'),
      t('fisheries.plan.sendToProcessingConfirm'),
      [
        { text: t('common.cancel'), style: 'cancel', onPress: answer() },
        {
          text: t('fisheries.plan.sendToProcessing'),
          onPress: answer(() => void sendTruck(place, truck, processingFactoryId)),
        },
      ],
      // The second press of a double press lands beside it.
      { cancelable: false },
    );
  };

  return { busy, ask };
}
