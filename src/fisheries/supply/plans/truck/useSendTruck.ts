import { useRef } from 'react';
import { delivery } from '../../../../core/delivery';
import { useTranslation } from '../../../../core/i18n';
import { listOf } from '../../../../core/listOf';
import { toastError } from '../../../../core/toast';
import type { Loaded } from '../../../../core/useLoad';
import { useSend } from '../../../../core/useSend';
import { api } from '../../../../gateway/api';
import type {
  FarmRecord,
  HarvestPlan,
  PlanTruck,
} from '../../../../gateway/endpoints/fisheryRecords';
import { answered } from '../../../../gateway/failures';
import { showAlert } from '../../../../platform/alert';
import { readFarm } from '../../../domain/farms';
import { wasSent } from '../../../domain/trucks';
import { isSameTruck, planOf, withPlan } from '../planRecords';

interface TruckPlace {
  plan: HarvestPlan;
  truckIndex: number;
}

/** Hands a truck over to its factory, after a question. */
export function useSendTruck(farmId: string, loaded: Loaded<FarmRecord>) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  // A double press would ask twice, and both answers would send.
  const asking = useRef(false);

  const sendTruck = async (
    { plan, truckIndex }: TruckPlace,
    truck: PlanTruck,
    processingFactoryId: string,
  ) => {
    const readTruck = async () =>
      listOf(planOf(await readFarm(farmId), plan._id)?.trucks)[truckIndex];
    const isSent = await send(
      async () => {
        const now = await readTruck();
        // Somebody may have removed a truck, and another one taken its place.
        if (!isSameTruck(truck, now)) throw new Error();
        if (now && wasSent(now)) throw new Error(t('fisheries.plan.alreadySentToProcessing'));
        await delivery()(
          () =>
            answered(
              api.sendFisheriesTruckToProcessing(plan._id, truckIndex, { processingFactoryId }),
            ),
          async () => wasSent((await readTruck()) ?? {}),
        );
      },
      { done: t('fisheries.plan.sentToProcessing') },
    );
    if (isSent) {
      const sentToFactoryAt = new Date().toISOString();
      loaded.setData((farm) =>
        withPlan(farm, plan._id, {
          trucks: listOf(plan.trucks).map((one, at) =>
            at === truckIndex ? { ...one, sentToFactoryAt } : one,
          ),
        }),
      );
    }
    // Also after a failure: a colleague may have sent it.
    void loaded.reload();
  };

  const ask = (place: TruckPlace, truck: PlanTruck) => {
    const { processingFactoryId } = truck;
    if (!processingFactoryId) {
      toastError(t('fisheries.plan.processingFactoryRequired'));
      return;
    }
    if (asking.current) return;
    asking.current = true;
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
