import { formatNumber } from '../../../core/amounts';
import type { Translate } from '../../../core/i18n';
import type { MissionRecord } from '../../../gateway/endpoints/missions';

interface PaymentProposal {
  /** What this mission gives the traveller. */
  entitled: number;
  /** What the traveller still owes from earlier ones. */
  debt: number;
  suggested: number;
}

/** Whole toman: an amount field would read a fraction's digits as further ones of the amount. */
const toman = (value: unknown): number => {
  const amount = Math.round(Number(value ?? 0));
  return amount > 0 ? amount : 0;
};

export function proposePayment({
  settlementSummary,
  travelerMissionAccount,
}: MissionRecord): PaymentProposal {
  const entitled = Math.max(
    toman(settlementSummary?.entitledAmount),
    toman(settlementSummary?.estimatedBudget),
  );
  const debt = toman(travelerMissionAccount?.employeeOwes);
  return { entitled, debt, suggested: Math.max(0, entitled - debt) };
}

/** Tells where the suggested amount comes from. */
export function paymentHint({ entitled, debt, suggested }: PaymentProposal, t: Translate): string {
  const lines = [
    entitled > 0 && t('missionDetail.paymentEntitledHint', { amount: formatNumber(entitled) }),
    debt > 0 &&
      t('missionDetail.paymentPriorDebtHint', {
        amount: formatNumber(debt),
        suggested: formatNumber(suggested),
      }),
  ];
  return lines.filter(Boolean).join('\n');
}
