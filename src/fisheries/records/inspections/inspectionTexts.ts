/*
 * Turns the raw fields of an inspection record into the words and colours shown for it, with
 * fallbacks for records that leave fields out.
 */
import { i18n } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import type { InspectionRecord } from '../../../gateway/endpoints/fisheryRecords';
import { speciesLabel } from '../../kit/speciesLabel';
import { statusColor } from '../../kit/statusColor';

export const kindLabel = (kind: string | undefined): string =>
  kind ? i18n.tValue('fisheries.inspectionKind.', kind, kind) : '';

/**
 * An empty species falls through to the fish type, just as a missing one does.
 */
export const productLabel = ({ species, fishType }: InspectionRecord): string =>
  speciesLabel(species || fishType);

/** Empty for the oldest ones, which say neither their kind nor the fish. */
export const inspectionTitle = (inspection: InspectionRecord): string =>
  joinFacts(kindLabel(inspection.inspectionKind), productLabel(inspection));

/**
 * A record without a status, or with an empty one, counts as 'pending', so the pill has a status
 * to name and colour.
 */
export const reviewStatusOf = ({ reviewStatus }: InspectionRecord) => reviewStatus || 'pending';

export function reviewPill(inspection: InspectionRecord) {
  const status = reviewStatusOf(inspection);
  return {
    label: i18n.tValue('fisheries.workflow.verifyStatus.', status, status),
    color: statusColor(status),
  };
}
