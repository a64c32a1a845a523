import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { Fact } from '../../../core/Fact';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type {
  ExportChanges,
  ExportParty,
  ExportShipment,
} from '../../../gateway/endpoints/processingRecords';
import { Icon } from '../../../platform/Icon';
import { holds, sendOnce } from '../../kit/sendOnce';
import { Heading } from './Heading';
import { packingFacts, truckFacts } from './packingFacts';
import {
  EXPORT_PARTIES,
  outcomeOf,
  readShipment,
  type StepOutcome,
  type Writing,
} from './shipments';

export interface ShipmentStepsProps {
  shipment: ExportShipment;
  writing: Writing;
  sealNumber: string;
  onSealNumber: (text: string) => void;
  /** Called once the step is taken. */
  onStep: (outcome: StepOutcome) => void;
}

interface Step {
  send: () => Promise<object>;
  outcome: StepOutcome;
}

/** In the order in which customs sees them. */
const CUSTOMS_STEPS = [
  { time: 'customsArrivedAt', label: 'fisheries.export.customsArrived' },
  { time: 'customsExitedAt', label: 'fisheries.export.customsExited' },
  { time: 'russiaArrivedAt', label: 'fisheries.export.russiaArrived' },
] as const;

const now = () => new Date().toISOString();

/** What a shipment carries, and the steps that it takes; the service judges who may take them. */
export function ShipmentSteps({
  shipment,
  writing: { busy, busyKey, write },
  sealNumber,
  onSealNumber,
  onStep,
}: ShipmentStepsProps) {
  const { t, i18n } = useTranslation();
  const { _id, vetLicense, sealedAt } = shipment;

  const stepButton = (
    label: string,
    step: () => Step,
    { key = label, subject }: { key?: string; subject?: string } = {},
  ) => (
    <Button
      key={key}
      kind="tinted"
      accent={F_ACCENT}
      label={label}
      subject={subject}
      busy={busyKey === `${_id} ${key}`}
      disabled={busy}
      onPress={() =>
        void write(async () => {
          const { send, outcome } = step();
          await sendOnce(send, async () => holds(await readShipment(_id), outcome));
          onStep(outcome);
        }, `${_id} ${key}`)
      }
    />
  );
  const update = (label: string, changesOf: () => ExportChanges) =>
    stepButton(label, () => {
      const changes = changesOf();
      return {
        send: () => api.updateFisheriesExport(_id, changes),
        outcome: outcomeOf(changes),
      };
    });

  const approval = (party: ExportParty) => {
    const { status, byName } = shipment.approvals?.[party] ?? {};
    const approved = status === 'approved';
    const name = i18n.tValue('fisheries.export.party.', party);
    return (
      <Row key={party} style={styles.approval}>
        <View style={[styles.mark, { backgroundColor: approved ? F_ACCENT : colors.fill }]}>
          <Icon name={approved ? 'checkmark' : 'time-outline'} size={16} color="#fff" />
        </View>
        <AppText style={styles.party}>{joinFacts(name, ownWords(byName))}</AppText>
        {approved
          ? null
          : stepButton(
              t('fisheries.workflow.verify'),
              () => ({
                send: () => api.approveFisheriesExport(_id, party, { status: 'approved' }),
                outcome: { approvals: { [party]: { status: 'approved' } } },
              }),
              { key: party, subject: name },
            )}
      </Row>
    );
  };

  return (
    <View style={styles.steps}>
      <Heading icon="cube-outline" title={t('fisheries.export.packingData')} />
      {[
        ...listOf(shipment.packingRows).map(packingFacts),
        ...listOf(shipment.trucks).map(truckFacts),
      ].map((facts, index) => (
        <AppText key={index} style={styles.line}>
          {facts}
        </AppText>
      ))}

      <Heading icon="checkmark-done-outline" title={t('fisheries.export.approvals')} />
      {EXPORT_PARTIES.map(approval)}

      <Heading icon="medkit-outline" title={t('fisheries.export.vetLicense')} />
      <AppText style={styles.line}>
        {joinFacts(
          i18n.tValue('fisheries.export.vetStatus.', vetLicense?.status || 'pending'),
          ownWords(vetLicense?.number),
        )}
      </AppText>
      <Row style={styles.buttons}>
        {update(t('fisheries.export.vetRequest'), () => ({ vetLicense: { status: 'requested' } }))}
        {update(t('fisheries.export.vetIssued'), () => ({
          vetLicense: { status: 'issued', issuedAt: now() },
        }))}
      </Row>

      <Heading icon="lock-closed-outline" title={t('fisheries.export.loading')} />
      <FormField
        label={t('fisheries.export.sealNumber')}
        placeholder="—"
        value={sealNumber}
        onChange={onSealNumber}
      />
      <Row style={styles.buttons}>
        {update(t('fisheries.export.markLoaded'), () => ({ markLoaded: true }))}
        {update(t('fisheries.export.markSealed'), () => ({ markSealed: true, sealNumber }))}
      </Row>
      {sealedAt ? (
        <Fact
          label={t('fisheries.export.sealedAt')}
          value={joinFacts(formatDateTimeJalali(sealedAt) || '—', ownWords(shipment.qcByName))}
        />
      ) : null}

      <Heading icon="airplane-outline" title={t('fisheries.export.customs')} />
      {CUSTOMS_STEPS.map(({ time, label }) => (
        <Fact key={time} label={t(label)} value={formatDateTimeJalali(shipment[time]) || '—'} />
      ))}
      <Row style={styles.buttons}>
        {CUSTOMS_STEPS.map(({ time, label }) => update(t(label), () => ({ [time]: now() })))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: spacing.sm },
  line: { ...typography.footnote, color: colors.secondaryLabel },
  approval: { gap: spacing.sm, minHeight: 52 },
  mark: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  party: { ...typography.subhead, flex: 1 },
  buttons: { flexWrap: 'wrap', gap: spacing.xs },
});
