import type { DateInput } from '../../core/dates';
import { i18n } from '../../core/i18n';
import { isSameId } from '../../core/idOf';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import type { FarmRecord, InspectionRecord } from '../../gateway/endpoints/fisheryRecords';
import { isPurchaseInspection } from '../domain/inspections';
import { productLabel } from './inspections/inspectionTexts';

type DateText = (date: DateInput) => string | null;

export const purchaseInspectionsOf = (farm: FarmRecord): InspectionRecord[] =>
  listOf(farm.inspections).filter(isPurchaseInspection);

/** What fish a purchase is about, and when it was inspected. */
export const purchaseText = (inspection: InspectionRecord, fmtD: DateText): string =>
  joinFacts(productLabel(inspection), fmtD(inspection.inspectedAt) ?? '');

/** Which purchase a round of contracts or tests belongs to. Dates are left out without `fmtD`. */
export function linkedPurchaseText(
  farm: FarmRecord,
  inspectionId: string,
  rounds: 'labRound' | 'contractRound',
  fmtD: DateText = () => null,
): string {
  if (!inspectionId) return i18n.t(`fisheries.${rounds}.unlinkedRound`);
  const inspection = purchaseInspectionsOf(farm).find(({ _id }) => isSameId(_id, inspectionId));
  return joinFacts(
    i18n.t(`fisheries.${rounds}.linkedPurchase`),
    inspection && purchaseText(inspection, fmtD),
  );
}
