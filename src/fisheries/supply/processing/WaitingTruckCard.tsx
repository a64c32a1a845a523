import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { spacing } from '../../../core/theme';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { InboundTruck } from '../../../gateway/endpoints/processingRecords';
import { truckKey } from '../../domain/processing';
import { sendOnce } from '../../kit/sendOnce';
import { readSession, type ChangeSession } from './processingRecords';
import { TruckHeading } from './TruckHeading';

interface WaitingTruckCardProps {
  sessionId: string;
  truck: InboundTruck;
  changeSession: ChangeSession;
}

/** A truck that was sent to the factory and belongs to no session yet. */
export function WaitingTruckCard({ sessionId, truck, changeSession }: WaitingTruckCardProps) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const { harvestPlanId, truckIndex } = truck;

  const isThis = (other: InboundTruck) => truckKey(other) === truckKey(truck);

  const takeIn = async () => {
    await sendOnce(
      () => api.assignProcessingInboundTruck(sessionId, { harvestPlanId, truckIndex }),
      async () => listOf((await readSession(sessionId)).inboundTrucks).some(isThis),
    );
    await changeSession(({ inboundTrucks, waitingTrucks }) => ({
      inboundTrucks: [...listOf(inboundTrucks), truck],
      waitingTrucks: listOf(waitingTrucks).filter((waiting) => !isThis(waiting)),
    }));
  };

  const press = async () => {
    const options = { done: t('processing.truckAdded'), failed: t('processing.saveError') };
    // A colleague may have taken it into another session.
    if (!(await send(takeIn, options))) void changeSession(() => ({}));
  };

  return (
    <FCard style={styles.card}>
      <TruckHeading truck={truck} />
      <Button
        kind="tinted"
        accent={F_ACCENT}
        icon="add"
        label={t('processing.assignTruckToSession')}
        subject={truck.driverName}
        busy={busy}
        onPress={() => void press()}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
