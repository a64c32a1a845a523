/*
 * Shows the receipt form of one inbound truck and saves it. The stored record becomes a draft of
 * texts, `useTyped` lays what was typed over it, and that one draft feeds the inputs, the check
 * and the body that is sent. A save checks first, then hands `useWrite` an edit made of three
 * receipts in the same shape: the one on the card, the typed one and the one picked out of a
 * session. The typed texts are dropped only after the write succeeds.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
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
import { spacing } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type {
  InboundTruck,
  ProcessingSessionDetail,
} from '../../../gateway/endpoints/processingRecords';
import { receiptDraftFromTruck, truckKey } from '../../domain/processing';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { BASKET_COUNTS, RECEIPT_STEPS, receiptBody, receiptProblems } from './receipts';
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
  // Derived anew on each render, so a changed truck shows at once in the fields where nothing was
  // typed.
  const stored = receiptDraftFromTruck(truck);
  const { draft, field, check, forget } = useTyped(stored, (typed) =>
    receiptProblems(typed, stored),
  );
  const editOf = useEdit();
  // Half a card just holds a date in the phone's usual size of text.
  const isGrown = useWindowDimensions().fontScale > 1;
  const { busy, write } = useWrite('receipt', loaded);

  const save = async () => {
    if (!check()) return;
    const { harvestPlanId, truckIndex } = truck;
    // Compared by key, because a session that is loaded again holds new objects for the same
    // trucks.
    const isThis = (inbound: InboundTruck) => truckKey(inbound) === truckKey(truck);
    const edit = editOf({
      opened: receiptOf(truck),
      edited: receiptBody(draft, stored),
      // The gate and the halls may fill it in at the same time.
      pick: ({ inboundTrucks }: ProcessingSessionDetail) => {
        // A truck that is no longer in the session gives undefined here, not an empty receipt.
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
      // Only the matching truck changes. The edit is put over the receipt which that truck has in
      // the session passed in, and the spread keeps the truck's other fields, such as its driver.
      show: (now) => ({
        ...now,
        inboundTrucks: listOf(now.inboundTrucks).map((inbound) =>
          isThis(inbound) ? { ...inbound, ...edit.put(receiptOf(inbound)) } : inbound,
        ),
      }),
    });
    // After a failed save the typed text stays in the fields, ready to be sent again.
    if (saved) forget();
  };

  // Gives the two inputs of one step. `flatMap` lays all steps out in a single list, so each input
  // takes its own draft name as key. In the time field, `onChange` has to stand after the spread:
  // it replaces the plain handler, so that digits are turned into Latin ones before the text is
  // kept.
  const stepFields = ({ label, date, time }: (typeof RECEIPT_STEPS)[number]) => [
    <DateField
      key={date}
      jalali
      label={joinFacts(t(label), t('processing.fields.date'))}
      placeholder={t('processing.pickDate')}
      {...field(date)}
    />,
    <FormField
      key={time}
      // A time without its day would not be kept.
      disabled={!draft[date]}
      label={joinFacts(t(label), t('processing.fields.time'))}
      placeholder="HH:MM"
      keyboardType="numbers-and-punctuation"
      {...field(time)}
      onChange={(text) => field(time).onChange(toLatinDigits(text))}
    />,
  ];

  return (
    <FCard style={styles.card}>
      <TruckHeading truck={truck} />
      <FormFocusProvider>
        <FormField label={t('processing.sealNo')} {...field('sealNo')} />
        <FieldPairs>
          {BASKET_COUNTS.map((name) => (
            <TypedNumberField
              key={name}
              whole
              stored={stored[name]}
              label={t(`processing.${name}`)}
              {...field(name)}
            />
          ))}
        </FieldPairs>
        {isGrown ? (
          RECEIPT_STEPS.flatMap(stepFields)
        ) : (
          <FieldPairs>{RECEIPT_STEPS.flatMap(stepFields)}</FieldPairs>
        )}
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

/**
 * The receipt as the record has it, built by the same `receiptBody` that converts typed text. An
 * untouched field therefore comes out equal on both sides of the edit; comparing raw record values
 * with converted ones could make it look changed.
 */
function receiptOf(truck: InboundTruck) {
  const stored = receiptDraftFromTruck(truck);
  return receiptBody(stored, stored);
}

const styles = StyleSheet.create({ card: { gap: spacing.sm } });
