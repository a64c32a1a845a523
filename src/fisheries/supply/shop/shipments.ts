import type { TextKey } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { colors } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { ShopDecision, ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { timeOf } from '../../domain/days';
import { countedNumber } from '../../domain/numbers';

export const readShipments = async (): Promise<readonly ShopHubShipment[]> =>
  listOf((await api.listFisheriesShopShipments()).data);

/** A shipment's id is its farm's. */
export const keyOf = ({ farmId, id }: Pick<ShopHubShipment, 'farmId' | 'id'>): string =>
  `${farmId} ${id}`;

interface DecisionLook {
  /** On the pill and on the button. */
  label: TextKey;
  color: string;
  question: TextKey;
  tone: 'success' | 'warning' | 'danger';
}

/** In the order of their buttons. */
export const DECISIONS: Readonly<Record<ShopDecision, DecisionLook>> = {
  approved: {
    label: 'fisheries.shops.decision.approved',
    color: colors.systemGreen,
    question: 'fisheries.shops.confirmApproved',
    tone: 'success',
  },
  hold: {
    label: 'fisheries.shops.decision.hold',
    color: colors.systemOrange,
    question: 'fisheries.shops.confirmHold',
    tone: 'warning',
  },
  rejected: {
    label: 'fisheries.shops.decision.rejected',
    color: colors.systemRed,
    question: 'fisheries.shops.confirmRejected',
    tone: 'danger',
  },
};

const UNDECIDED = {
  label: 'fisheries.shops.decision.none',
  color: colors.tertiaryLabel,
} as const satisfies Partial<DecisionLook>;

type Decided = Pick<ShopHubShipment, 'decision'>;

export const lookOf = ({ decision }: Decided): Pick<DecisionLook, 'label' | 'color'> =>
  // Another client may know more of them.
  (decision && (DECISIONS as Partial<typeof DECISIONS>)[decision]) || UNDECIDED;

/** What is still to choose for a shipment that is on hold, or for one without a decision. */
export const openDecisions = ({ decision }: Decided): readonly ShopDecision[] =>
  decision === 'hold' ? ['approved', 'rejected'] : ['approved', 'hold', 'rejected'];

/** The list offers decisions only where one is missing. */
export const quickDecisions = ({ decision }: Decided): readonly ShopDecision[] =>
  !decision || decision === 'hold' ? openDecisions({ decision }) : [];

export const SORTS = [
  { id: 'sent_desc', labelKey: 'fisheries.shops.sortSentDesc' },
  { id: 'sent_asc', labelKey: 'fisheries.shops.sortSentAsc' },
  { id: 'tons_desc', labelKey: 'fisheries.shops.sortTonsDesc' },
  { id: 'tons_asc', labelKey: 'fisheries.shops.sortTonsAsc' },
] as const;

/** For the province and the fish type. */
export const ALL = 'all';

export interface ShopFilter {
  sort: (typeof SORTS)[number]['id'];
  province: string;
  fishType: string;
}

export const NO_FILTER: ShopFilter = { sort: 'sent_desc', province: ALL, fishType: ALL };

const provinceOf = ({ province }: ShopHubShipment) => (province ?? '').trim();

export const provincesOf = (shipments: readonly ShopHubShipment[]): string[] =>
  [...new Set(shipments.map(provinceOf))].filter(Boolean).sort((a, b) => a.localeCompare(b, 'fa'));

/** Those of equal rank stay in the gateway's order. */
export function shownShipments(
  shipments: readonly ShopHubShipment[],
  { sort, province, fishType }: ShopFilter,
): ShopHubShipment[] {
  const rank = ({ sentAt, amountTons }: ShopHubShipment) =>
    sort.startsWith('sent') ? timeOf(sentAt) : countedNumber(amountTons);
  const way = sort.endsWith('desc') ? -1 : 1;
  return shipments
    .filter(
      (shipment) =>
        (province === ALL || provinceOf(shipment) === province) &&
        (fishType === ALL || (shipment.fishType ?? '') === fishType),
    )
    .sort((a, b) => way * (rank(a) - rank(b)));
}
