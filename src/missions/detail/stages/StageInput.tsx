import { AmountField } from '../../../core/NumberField';
import { formatAmountInput } from '../../../core/amounts';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { colors, spacing } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { paymentHint, proposePayment } from './payment';
import type { StageActions, StageBoxKind } from './useStageActions';

interface BoxTexts {
  label: TextKey;
  placeholder: TextKey;
  confirm: TextKey;
}

const TEXTS: Record<StageBoxKind, BoxTexts> = {
  reject: {
    label: 'missionDetail.rejectReasonLabel',
    placeholder: 'missionDetail.rejectReasonPlaceholder',
    confirm: 'missionDetail.rejectButton',
  },
  complete: {
    label: 'missionDetail.completionReportLabel',
    placeholder: 'missionDetail.completionReportPlaceholder',
    confirm: 'missionDetail.completeByCreatorButton',
  },
  return: {
    label: 'missionDetail.returnReasonLabel',
    placeholder: 'missionDetail.returnReasonPlaceholder',
    confirm: 'missionDetail.requestReturnButton',
  },
  payment: {
    label: 'missionDetail.paymentAmountLabel',
    placeholder: 'missionDetail.paymentAmountPlaceholder',
    confirm: 'missionDetail.paymentButton',
  },
};

const HANDLERS = {
  reject: 'confirmReject',
  complete: 'handleCompleteMission',
  return: 'handleRequestReturn',
  payment: 'handleConfirmPayment',
} as const satisfies Record<StageBoxKind, keyof StageActions>;

interface StageInputProps {
  box: StageBoxKind;
  mission: MissionRecord;
  actions: StageActions;
  busy: boolean;
}

/** Takes the place of the actions while one of them asks for words or an amount. */
export function StageInput({ box: kind, mission, actions, busy }: StageInputProps) {
  const { t } = useTranslation();
  const { label, placeholder, confirm } = TEXTS[kind];
  const field = {
    label: t(label),
    placeholder: t(placeholder),
    disabled: busy,
    ...actions.field,
  };
  return (
    <FCard style={{ gap: spacing.sm }}>
      {kind === 'payment' ? (
        <AmountField
          {...field}
          hint={paymentHint(proposePayment(mission), t)}
          note={
            field.value
              ? `${formatAmountInput(field.value)} ${t('missionDetail.tomanUnit')}`
              : undefined
          }
        />
      ) : (
        <FormField multiline {...field} />
      )}
      <Button
        label={t(confirm)}
        accent={kind === 'complete' ? colors.systemGreen : colors.systemRed}
        busy={busy}
        busyLabel={kind === 'payment' ? '…' : undefined}
        onPress={() => void actions[HANDLERS[kind]]()}
      />
      <Button kind="plain" label={t('missionDetail.cancel')} onPress={actions.closeBox} />
    </FCard>
  );
}
