import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { DateField } from '../../../core/DateField';
import { toLatinDigits } from '../../../core/digits';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { NumberField } from '../../../core/NumberField';
import { spacing } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type {
  InboundTruck,
  ProcessingSessionDetail,
} from '../../../gateway/endpoints/processingRecords';
import { receiptDraftFromTruck, truckKey } from '../../domain/processing';
import { hasWrongTime, RECEIPT_STEPS, receiptBody, receiptProblem } from './receipts';
import { TruckHeading } from './TruckHeading';
import { useTyped } from './useTyped';
import { useEdit } from '../../kit/useEdit';

interface TruckReceiptCardProps {
  factoryId: string;
  truck: InboundTruck;
  loaded: Loaded<ProcessingSessionDetail>;
}

/** What the factory writes down of a truck that it took in. */
export function TruckReceiptCard({ factoryId, truck, loaded }: TruckReceiptCardProps) {
  const { t } = useTranslation();
  const { draft, change, forget } = useTyped(receiptDraftFromTruck(truck));
  const [attempt, setAttempt] = useState(0);
  const editOf = useEdit();
  const { busy, write } = useWrite('receipt', loaded);

  const save = async () => {
    const problem = receiptProblem(draft);
    setAttempt(problem ? attempt + 1 : 0);
    if (problem) {
      toastError(t(problem));
      return;
    }
    const { harvestPlanId, truckIndex } = truck;
    const isThis = (inbound: InboundTruck) => truckKey(inbound) === truckKey(truck);
    const edit = editOf({
      opened: receiptOf(truck),
      edited: receiptBody(draft),
      // The gate and the halls may fill it in at the same time.
      pick: ({ inboundTrucks }: ProcessingSessionDetail) => {
        const now = listOf(inboundTrucks).find(isThis);
        return now && receiptOf(now);
      },
      send: (receipt) =>
        api.updateProcessingFactoryInboundTruck(factoryId, harvestPlanId, truckIndex, receipt),
    });
    const saved = await write({
      key: truckKey(truck),
      ...edit,
      done: t('processing.receiptSaved'),
      failed: t('processing.saveError'),
      show: (now) => ({
        ...now,
        inboundTrucks: listOf(now.inboundTrucks).map((inbound) =>
          isThis(inbound) ? { ...inbound, ...edit.put(receiptOf(inbound)) } : inbound,
        ),
      }),
    });
    if (saved) forget();
  };

  const firstWrong = attempt ? RECEIPT_STEPS.find((step) => hasWrongTime(draft, step)) : undefined;
  const stepFields = (step: (typeof RECEIPT_STEPS)[number]) => {
    const isWrong = attempt > 0 && hasWrongTime(draft, step);
    return [
      <DateField
        key={step.date}
        jalali
        label={joinFacts(t(step.label), t('processing.fields.date'))}
        placeholder={t('processing.pickDate')}
        value={draft[step.date]}
        onChange={(date) => change({ [step.date]: date })}
      />,
      <FormField
        key={step.time}
        // A time without its day would not be kept.
        disabled={!draft[step.date]}
        label={joinFacts(t(step.label), t('processing.fields.time'))}
        placeholder="HH:MM"
        keyboardType="numbers-and-punctuation"
        value={draft[step.time]}
        onChange={(text) => change({ [step.time]: toLatinDigits(text) })}
        error={isWrong ? t('processing.invalidTime') : undefined}
        reveal={step === firstWrong ? attempt : undefined}
      />,
    ];
  };

  return (
    <FCard style={styles.card}>
      <TruckHeading truck={truck} />
      <FormFocusProvider>
        <FormField
          label={t('processing.sealNo')}
          value={draft.sealNo}
          onChange={(sealNo) => change({ sealNo })}
        />
        <FieldPairs>
          {(['fullBasketCount', 'emptyBasketCount'] as const).map((name) => (
            <NumberField
              key={name}
              label={t(`processing.${name}`)}
              value={draft[name]}
              onChange={(text) => change({ [name]: text })}
            />
          ))}
          {RECEIPT_STEPS.flatMap(stepFields)}
        </FieldPairs>
      </FormFocusProvider>
      <Button
        kind="tinted"
        accent={F_ACCENT}
        label={t('processing.saveReceipt')}
        subject={truck.driverName}
        busy={busy}
        onPress={() => void save()}
      />
    </FCard>
  );
}

const receiptOf = (truck: InboundTruck) => receiptBody(receiptDraftFromTruck(truck));

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
