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
import { changed, decided } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import type {
  ExportParty,
  ExportShipment,
  VetLicense,
} from '../../../gateway/endpoints/processingRecords';
import type { Answer } from '../../../gateway/service';
import { Icon } from '../../../platform/Icon';
import { Heading } from './Heading';
import { packingFacts, truckFacts } from './packingFacts';
import { byId, EXPORT_PARTIES, type Writing } from './shipments';

export interface ShipmentStepsProps {
  shipment: ExportShipment;
  writing: Writing;
  sealNumber: string;
  onSealNumber: (text: string) => void;
}

interface Step {
  label: string;
  /** Where several have one label, and whose step it is. */
  key?: string;
  subject?: string;
  request: () => Promise<Answer<ExportShipment>>;
  /** What the step changes in the record, and how it is then. */
  valueOf: (shipment: ExportShipment) => string | undefined;
  isDone: (value: string) => boolean;
  proofBy?: typeof decided;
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
}: ShipmentStepsProps) {
  const { t, i18n } = useTranslation();
  const { _id, vetLicense, sealedAt } = shipment;

  const stepButton = ({
    label,
    key = label,
    subject,
    request,
    valueOf,
    isDone,
    proofBy = decided,
  }: Step) => (
    <Button
      key={key}
      kind="tinted"
      accent={F_ACCENT}
      label={label}
      subject={subject}
      busy={busyKey === `${_id} ${key}`}
      disabled={busy}
      onPress={() =>
        void write({
          key: `${_id} ${key}`,
          request,
          proof: proofBy((all) => {
            const stored = all.find(byId(_id));
            return stored && (valueOf(stored) ?? '');
          }, isDone),
          done: t('fisheries.saved'),
          failed: t('fisheries.saveError'),
          show: (all, answer) =>
            all.map((one) => (isSameId(one._id, _id) ? { ...one, ...answer?.data } : one)),
        })
      }
    />
  );
  const licenceStep = (label: string, changesOf: () => VetLicense & { status: string }) =>
    stepButton({
      label,
      request: () => api.updateFisheriesExport(_id, { vetLicense: changesOf() }),
      valueOf: ({ vetLicense: licence }) => licence?.status,
      isDone: (status) => status === changesOf().status,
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
          : stepButton({
              label: t('fisheries.workflow.verify'),
              key: party,
              subject: name,
              request: () => api.approveFisheriesExport(_id, party, { status: 'approved' }),
              valueOf: ({ approvals }) => approvals?.[party]?.status,
              isDone: (now) => now === 'approved',
            })}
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
        {licenceStep(t('fisheries.export.vetRequest'), () => ({ status: 'requested' }))}
        {licenceStep(t('fisheries.export.vetIssued'), () => ({
          status: 'issued',
          issuedAt: now(),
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
        {stepButton({
          label: t('fisheries.export.markLoaded'),
          request: () => api.updateFisheriesExport(_id, { markLoaded: true }),
          valueOf: ({ status }) => status,
          isDone: (status) => status === 'loading',
        })}
        {stepButton({
          label: t('fisheries.export.markSealed'),
          request: () => api.updateFisheriesExport(_id, { markSealed: true, sealNumber }),
          // A list may leave the number out, and then it doesn't tell of a correction.
          proofBy: changed,
          valueOf: (stored) => `${stored.status} ${stored.sealNumber}`,
          isDone: (sealed) => sealed === `sealed ${sealNumber}`,
        })}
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
        {CUSTOMS_STEPS.map(({ time, label }) =>
          stepButton({
            label: t(label),
            request: () => api.updateFisheriesExport(_id, { [time]: now() }),
            valueOf: (stored) => stored[time],
            isDone: (value) => value > (shipment[time] ?? ''),
          }),
        )}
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
