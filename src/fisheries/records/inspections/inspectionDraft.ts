import { tehranDayAndClock } from '../../../core/dates';
import { i18n, type TextKey } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import type { Problems } from '../../../core/useDraft';
import type { FarmRecord, InspectionBody } from '../../../gateway/endpoints/fisheryRecords';
import type { InspectionForm, PurchaseSampleForm } from '../../domain/inspections';
import { isMistypedNumber, parseLooseNumber } from '../../domain/numbers';
import { CREATABLE_INSPECTION_KINDS } from '../../domain/options';
import { phoneTonsForSpecies } from '../../domain/tonnage';
import { numberProblem } from '../../kit/numberProblem';
import { isIranCoord } from '../../maps/coordinates';

export const SAMPLE_WEIGHTS = [
  ['totalWeightGrams', 'fisheries.insp.bodyWeightGrams'],
  ['headWeightGrams', 'fisheries.insp.headWeightGrams'],
  ['visceraWeightGrams', 'fisheries.insp.visceraWeightGrams'],
  ['caviarWeightGrams', 'fisheries.insp.caviarWeightGrams'],
  ['filletWeightGrams', 'fisheries.insp.filletWeightGrams'],
] as const satisfies readonly (readonly [keyof PurchaseSampleForm, TextKey])[];

/** The first weight that is no number. */
export function unreadableWeight(samples: readonly PurchaseSampleForm[]) {
  for (const sample of samples) {
    const weight = SAMPLE_WEIGHTS.find(([name]) => isMistypedNumber(sample[name]));
    if (weight)
      return { key: sample.key, name: weight[0], label: weight[1], typed: sample[weight[0]] };
  }
  return undefined;
}

interface Asked {
  /** Only new inspections need a place and an inspector. */
  isNew: boolean;
  hasPool: boolean;
}

export function inspectionProblems(
  form: InspectionForm,
  { isNew, hasPool }: Asked,
): Problems<InspectionForm> {
  if (!CREATABLE_INSPECTION_KINDS.some((kind) => kind === form.inspectionKind)) {
    return { inspectionKind: 'fisheries.insp.kindNotReady' };
  }
  const weight = unreadableWeight(form.dissections);
  return {
    species: !form.species.trim() && 'fisheries.insp.productRequired',
    location:
      isNew && !isIranCoord(form.location?.lat, form.location?.lng) && 'fisheries.locationRequired',
    inspectorId: isNew && hasPool && !form.inspectorId.trim() && 'fisheries.insp.inspectorRequired',
    estimatedTons: numberProblem(form.estimatedTons, i18n.t('fisheries.insp.estimatedTons')),
    waterTempC: numberProblem(form.waterTempC, i18n.t('fisheries.insp.waterTempC')),
    dissections: weight && numberProblem(weight.typed, i18n.t(weight.label)),
  };
}

/** Another product brings its own tonnage along, unless the user has typed one. */
export function withProduct(
  farm: FarmRecord,
  { species: former, estimatedTons }: Pick<InspectionForm, 'species' | 'estimatedTons'>,
  species: string,
): Pick<InspectionForm, 'species' | 'estimatedTons'> {
  const isTyped = estimatedTons !== '' && estimatedTons !== phoneTonsForSpecies(farm, former);
  return { species, estimatedTons: isTyped ? estimatedTons : phoneTonsForSpecies(farm, species) };
}

/** When a new inspection is recorded: the moment in which it is sent. */
export function recordedNow(): Pick<InspectionBody, 'inspectedAt' | 'inspectionHour'> {
  const now = tehranDayAndClock(new Date());
  return { inspectedAt: now?.day, inspectionHour: now?.clock };
}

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
