import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { DateField } from '../../../core/DateField';
import { toLatinDigits } from '../../../core/digits';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { NumberField } from '../../../core/NumberField';
import { Row } from '../../../core/Row';
import { spacing } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { InboundTruck } from '../../../gateway/endpoints/processingRecords';
import { receiptDraftFromTruck, truckKey } from '../../domain/processing';
import type { ChangeSession } from './processingRecords';
import { hasWrongTime, RECEIPT_STEPS, receiptBody, receiptProblem } from './receipts';
import { TruckHeading } from './TruckHeading';
import { useTyped } from './useTyped';

interface TruckReceiptCardProps {
  factoryId: string;
  truck: InboundTruck;
  changeSession: ChangeSession;
}

/** What the factory writes down of a truck that it took in. */
export function TruckReceiptCard({ factoryId, truck, changeSession }: TruckReceiptCardProps) {
  const { t } = useTranslation();
  const { draft, change, forget } = useTyped(receiptDraftFromTruck(truck));
  const [checked, setChecked] = useState(false);
  const { busy, send } = useSend();

  const save = async () => {
    const problem = receiptProblem(draft);
    setChecked(problem !== undefined);
    if (problem) {
      toastError(t(problem));
      return;
    }
    const { harvestPlanId, truckIndex } = truck;
    const receipt = receiptBody(draft);
    const work = async () => {
      await api.updateProcessingFactoryInboundTruck(factoryId, harvestPlanId, truckIndex, receipt);
      await changeSession(({ inboundTrucks }) => ({
        inboundTrucks: listOf(inboundTrucks).map((inbound) =>
          truckKey(inbound) === truckKey(truck) ? { ...inbound, ...receipt } : inbound,
        ),
      }));
    };
    const options = { done: t('processing.receiptSaved'), failed: t('processing.saveError') };
    if (await send(work, options)) forget();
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
        <Row style={styles.pair}>
          {(['fullBasketCount', 'emptyBasketCount'] as const).map((name) => (
            <View key={name} style={styles.half}>
              <NumberField
                label={t(`processing.${name}`)}
                value={draft[name]}
                onChange={(text) => change({ [name]: text })}
              />
            </View>
          ))}
        </Row>
        {RECEIPT_STEPS.map((step) => (
          <Row key={step.date} style={styles.pair}>
            <View style={styles.half}>
              <DateField
                jalali
                label={joinFacts(t(step.label), t('processing.fields.date'))}
                placeholder={t('processing.pickDate')}
                value={draft[step.date]}
                onChange={(day) => change({ [step.date]: day })}
              />
            </View>
            <View style={styles.half}>
              <FormField
                // A time without its day would not be kept.
                disabled={!draft[step.date]}
                label={joinFacts(t(step.label), t('processing.fields.time'))}
                placeholder="HH:MM"
                keyboardType="numbers-and-punctuation"
                value={draft[step.time]}
                onChange={(text) => change({ [step.time]: toLatinDigits(text) })}
                error={
                  checked && hasWrongTime(draft, step) ? t('processing.invalidTime') : undefined
                }
              />
            </View>
          </Row>
        ))}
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

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  pair: { alignItems: 'flex-end', gap: spacing.sm },
  half: { flex: 1 },
});
