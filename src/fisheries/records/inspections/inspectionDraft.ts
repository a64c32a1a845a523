/*
 * Holds the rules around an inspection form and the record made from it. One check turns the form
 * into a problem per field; another step keeps the tonnage in line with the chosen product; the
 * rest stamps the time of sending and decides whether two inspection bodies say the same thing.
 * The functions share no state and leave their arguments as they were, so the caller has to put
 * the returned fields into its own form or body.
 */
import { tehranDayAndClock } from '../../../core/dates';
import { i18n } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import type { Problems } from '../../../core/useDraft';
import type { FarmRecord, InspectionBody } from '../../../gateway/endpoints/fisheryRecords';
import type { InspectionForm, PurchaseSampleForm } from '../../domain/inspections';
import { parseLooseNumber } from '../../domain/numbers';
import { CREATABLE_INSPECTION_KINDS } from '../../domain/options';
import { phoneTonsForSpecies } from '../../domain/tonnage';
import { numberProblem } from '../../kit/numberProblem';
import { unreadNumber, type RowNumber } from '../../kit/rowProblem';
import { isIranCoord } from '../../maps/coordinates';

/**
 * The names keep their literal types and are still checked against the sample form, so a field
 * renamed there stops the build here.
 */
export const SAMPLE_WEIGHTS = [
  { name: 'totalWeightGrams', label: 'fisheries.insp.bodyWeightGrams' },
  { name: 'headWeightGrams', label: 'fisheries.insp.headWeightGrams' },
  { name: 'visceraWeightGrams', label: 'fisheries.insp.visceraWeightGrams' },
  { name: 'caviarWeightGrams', label: 'fisheries.insp.caviarWeightGrams' },
  { name: 'filletWeightGrams', label: 'fisheries.insp.filletWeightGrams' },
] as const satisfies readonly RowNumber<keyof PurchaseSampleForm>[];

interface Asked {
  /** Only new inspections need a place and an inspector. */
  isNew: boolean;
  /**
   * Whether a new inspection has to name an inspector; when false, the field may stay empty.
   */
  hasPool: boolean;
}

export function inspectionProblems(
  form: InspectionForm,
  { isNew, hasPool }: Asked,
): Problems<InspectionForm> {
  // A kind outside the creatable ones ends the check at once, so its message stands alone and the
  // other fields aren't judged yet.
  if (!CREATABLE_INSPECTION_KINDS.some((kind) => kind === form.inspectionKind)) {
    return { inspectionKind: 'fisheries.insp.kindNotReady' };
  }
  // Each key is present even when its field is fine: a filled species gives false, not a missing
  // key. Callers must look at the values.
  return {
    species: !form.species.trim() && 'fisheries.insp.productRequired',
    location:
      isNew && !isIranCoord(form.location?.lat, form.location?.lng) && 'fisheries.locationRequired',
    inspectorId: isNew && hasPool && !form.inspectorId.trim() && 'fisheries.insp.inspectorRequired',
    estimatedTons: numberProblem(form.estimatedTons, i18n.t('fisheries.insp.estimatedTons')),
    waterTempC: numberProblem(form.waterTempC, i18n.t('fisheries.insp.waterTempC')),
    dissections: unreadNumber(form.dissections, SAMPLE_WEIGHTS)?.text,
  };
}

/** Another product brings its own tonnage along, unless the user has typed one. */
export function withProduct(
  farm: FarmRecord,
  { species: former, estimatedTons }: Pick<InspectionForm, 'species' | 'estimatedTons'>,
  species: string,
): Pick<InspectionForm, 'species' | 'estimatedTons'> {
  // If the farm gives '12' for the former species and the field still says '12', the figure
  // follows the new species; '15' would stay. An empty field is filled too.
  const isTyped = estimatedTons !== '' && estimatedTons !== phoneTonsForSpecies(farm, former);
  return { species, estimatedTons: isTyped ? estimatedTons : phoneTonsForSpecies(farm, species) };
}

/** When a new inspection is recorded: the moment in which it is sent. */
export function recordedNow(): Pick<InspectionBody, 'inspectedAt' | 'inspectionHour'> {
  // Day and hour come from one reading of the clock, so they can't fall on two sides of midnight.
  // Without a result both are undefined.
  const now = tehranDayAndClock(new Date());
  return { inspectedAt: now?.day, inspectionHour: now?.clock };
}

/**
 * Missing text equals empty text here, and the numbers are compared after parsing. Of the
 * dissections just their count matters, not their weights.
 */
const contentOf = (inspection: InspectionBody) =>
  JSON.stringify([
    inspection.species ?? '',
    idOf(inspection.inspectorId),
    inspection.address ?? '',
    parseLooseNumber(inspection.estimatedTons) ?? null,
    parseLooseNumber(inspection.waterTempC) ?? null,
    inspection.notes ?? '',
    listOf(inspection.dissections).length,
  ]);

/** Whatever the moment in which it was recorded. */
export const isSameInspection = (filed: InspectionBody, sent: InspectionBody): boolean =>
  contentOf(filed) === contentOf(sent);
