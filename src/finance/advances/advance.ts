import { formatNumber } from '../../core/amounts';
import type { TextKey, Translate } from '../../core/i18n';
import { colors } from '../../core/theme';
import type { AdvancePerson, AdvanceRequest, AdvanceStatus } from '../../gateway/endpoints/finance';

interface StatusLook {
  label: TextKey;
  color: string;
}

const EXPERT: StatusLook = { label: 'finance.statusPendingExpert', color: colors.systemBlue };
const LOOKS: Record<AdvanceStatus, StatusLook> = {
  pending_manager: { label: 'finance.statusPendingManager', color: colors.systemOrange },
  pending_ceo: { label: 'finance.statusPendingCeo', color: colors.systemIndigo },
  pending_expert: EXPERT,
  pending_hr: EXPERT,
  approved: { label: 'finance.statusApproved', color: colors.systemGreen },
  paid: { label: 'finance.statusPaid', color: colors.systemGreen },
  settled: { label: 'finance.statusSettled', color: colors.systemGreen },
  rejected: { label: 'finance.statusRejected', color: colors.systemRed },
};
const UNKNOWN: StatusLook = { label: 'finance.statusUnknown', color: colors.systemOrange };

export const statusLook = (status: AdvanceStatus | undefined): StatusLook =>
  (status && LOOKS[status]) ?? UNKNOWN;

const PENDING = new Set<AdvanceStatus>([
  'pending_manager',
  'pending_ceo',
  'pending_expert',
  'pending_hr',
]);

export const isPending = ({ status }: AdvanceRequest): boolean =>
  status !== undefined && PENDING.has(status);

/** Whether an advance has been approved at the step at which it stood before. */
export const hasPassed = (before: AdvanceRequest, { status }: AdvanceRequest): boolean =>
  status !== undefined && status !== before.status && status !== 'rejected';

export const isAtExpert = ({ status }: AdvanceRequest): boolean =>
  status === 'pending_expert' || status === 'pending_hr';

/** A count or an amount, in Persian digits whatever the language. */
export const figure = (value: number | null | undefined): string =>
  formatNumber(Number(value) || 0);

export const toman = (amount: number | null | undefined, t: Translate): string =>
  `${figure(amount)} ${t('finance.rialUnit')}`;

export const nameOf = (person: AdvancePerson | undefined): string | undefined =>
  person?.name || person?.email || person?.phone;

/** The requester, where the gateway gives more than the id. */
export const requesterOf = ({ userId }: AdvanceRequest): AdvancePerson | undefined =>
  typeof userId === 'object' ? userId : undefined;

export interface Standing {
  count: number;
  pendingCount: number;
  pendingAmount: number;
  approvedAmount: number;
}

const sumOf = (advances: readonly AdvanceRequest[]): number =>
  advances.reduce((sum, { amount }) => sum + (Number(amount) || 0), 0);

/** How an employee stands with the own advances. What is paid out already no longer counts. */
export function standingOf(advances: readonly AdvanceRequest[]): Standing {
  const pending = advances.filter(isPending);
  return {
    count: advances.length,
    pendingCount: pending.length,
    pendingAmount: sumOf(pending),
    approvedAmount: sumOf(advances.filter(({ status }) => status === 'approved')),
  };
}
