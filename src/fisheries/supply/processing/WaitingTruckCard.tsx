/*
 * Shows a waiting truck with a button that assigns it to the session at hand. The press sends the
 * truck's plan and index, together with a proof that tells from a session's two lists where the
 * truck stands now. The same comparison by key serves that proof and the local change that moves
 * the truck from the waiting list to the inbound one.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { decided } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type {
  InboundTruck,
  ProcessingSessionDetail,
} from '../../../gateway/endpoints/processingRecords';
import { truckKey } from '../../domain/processing';
import { TruckHeading } from './TruckHeading';

interface WaitingTruckCardProps {
  sessionId: string;
  truck: InboundTruck;
  loaded: Loaded<ProcessingSessionDetail>;
}

/** A truck that was sent to the factory and belongs to no session yet. */
export function WaitingTruckCard({ sessionId, truck, loaded }: WaitingTruckCardProps) {
  const { t } = useTranslation();
  // The truck's key is the same whichever session it is offered to, so the session's id goes into
  // the name of the write.
  const { busy, write } = useWrite(`session ${sessionId} takes`, loaded);
  const { harvestPlanId, truckIndex } = truck;

  const isThis = (other: InboundTruck) => truckKey(other) === truckKey(truck);

  // The proof looks at the inbound list first, so a truck found in both lists counts as taken in.
  // In neither list it gives undefined, which is not the same as still waiting.
  const takeIn = () =>
    write({
      key: truckKey(truck),
      request: () => api.assignProcessingInboundTruck(sessionId, { harvestPlanId, truckIndex }),
      // A colleague may take it into another session, where this one doesn't see it.
      proof: decided(
        ({ inboundTrucks, waitingTrucks }) =>
          listOf(inboundTrucks).some(isThis)
            ? 'inbound'
            : listOf(waitingTrucks).some(isThis)
              ? 'waiting'
              : undefined,
        (place) => place === 'inbound',
      ),
      done: t('processing.truckAdded'),
      failed: t('processing.saveError'),
      // The truck is filtered out before it is appended, so a session that has it already ends up
      // with one entry, not two.
      show: (now) => ({
        ...now,
        inboundTrucks: [...listOf(now.inboundTrucks).filter((one) => !isThis(one)), truck],
        waitingTrucks: listOf(now.waitingTrucks).filter((one) => !isThis(one)),
      }),
    });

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
        onPress={() => void takeIn()}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
