/*
 * Builds what the detail screen shows of an inspection, a contract, a tonnage product or a pond.
 * The function for the record's kind finds it in the farm already loaded, without a request of its
 * own, and returns a title, an icon and rows of label and value, or undefined when nothing
 * matches. Texts are translated while the view is built, so it belongs to the language of that
 * moment. A contract is shown through the round it belongs to, and a tonnage record is one product
 * line of an estimate.
 */
import { formatDateJalali } from '../../../core/dates';
import { toPersianDigits } from '../../../core/digits';
import { i18n, type TextFamily, type TextKey } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import type { Destination, MainRoutes } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { fromLeft } from '../../../core/twoScripts';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { IconName } from '../../../platform/Icon';
import { mayEditAssets, type FisheriesRights } from '../../domain/access';
import { groupContractRounds } from '../../domain/contracts';
import { formatGroupedNumber } from '../../domain/numbers';
import { tonnageProductsFromEstimates } from '../../domain/tonnage';
import type { KvItem } from '../../kit/kvRows';
import { speciesLabel } from '../../kit/speciesLabel';
import { inTomanPerKg, inTons, inWeightRange } from '../../kit/units';
import { contractPill, fishTypeText, totalPriceText } from '../contracts/contractTexts';
import {
  inspectionTitle,
  kindLabel,
  productLabel,
  reviewPill,
} from '../inspections/inspectionTexts';

/**
 * Taken from the route, so the lookups below have to cope with what a route carries: a pond's
 * index may be a number or a text, and a line's index may be absent.
 */
type RecordParameters = MainRoutes['FisheriesRecordDetail'];

/** What the detail screen shows of one record. */
export interface RecordDetailView {
  title: string;
  icon: IconName;
  /**
   * Absent for tonnage products and ponds, which have no status to show.
   */
  pill?: { label: string; color: string };
  /**
   * In the order of display. Values may be empty or undefined, as the record's fields are passed
   * on without a check.
   */
  items: KvItem[];
  /** The record's form, for those who may change it. */
  edit?: { label: string; to: Destination };
}

/** The screen's title, also while the farm loads. */
export const LEAD_TITLES: Readonly<Partial<Record<string, TextKey>>> = {
  inspection: 'fisheries.inspectionRound.detailTitle',
  contract: 'fisheries.contractRound.detailTitle',
  tonnage: 'fisheries.tonnage.detailTitle',
  pond: 'fisheries.pondDetailTitle',
};

/** Nothing for a record that isn't there. */
export function recordView(
  farm: FarmRecord,
  record: RecordParameters,
  rights: FisheriesRights,
): RecordDetailView | undefined {
  // There is no default: an unknown kind, such as 'truck', matches no case and gives undefined,
  // which the screen shows as a record not found.
  switch (record.kind) {
    case 'inspection':
      return inspectionView(farm, idOf(record.recordId));
    case 'contract':
      return contractView(farm, idOf(record.recordId), rights);
    case 'tonnage':
      return tonnageView(farm, record);
    case 'pond':
      return pondView(farm, record.pondIndex, rights);
  }
}

/**
 * A missing or empty value gives an empty text before any lookup. The value is also handed over as
 * the last argument, next to being the one looked up.
 */
const labelOf = (family: TextFamily, value: string | undefined) =>
  value ? i18n.tValue(family, value, value) : '';

/**
 * Several rows have a second source: the creator's name gives way to the id, roadAccess to
 * roadType, and provinceCity to the farm's own city and province. Counts of 0 ponds or samples
 * become an empty text, so they don't read as a figure.
 */
function inspectionView(farm: FarmRecord, recordId: string): RecordDetailView | undefined {
  const { t } = i18n;
  const inspection = listOf(farm.inspections).find(({ _id }) => isSameId(_id, recordId));
  if (!inspection) return undefined;
  const { location } = inspection;
  // Compares with the empty text instead of testing for truth, because 0 is a valid coordinate.
  // The GPS row needs both parts: a latitude of 0 with a longitude of 51 is shown, a latitude
  // alone leaves the row empty.
  const place = [location?.lat, location?.lng].filter((part) => (part ?? '') !== '');
  // Built once, so the pill in the head and the status row can't differ.
  const pill = reviewPill(inspection);
  return {
    title: inspectionTitle(inspection) || t('fisheries.insp.formTitle'),
    icon: 'clipboard-outline',
    pill,
    edit: {
      label: t('fisheries.editInspection'),
      to: {
        name: 'FisheriesInspectionForm',
        params: { farmId: farm._id, inspectionId: recordId },
      },
    },
    items: [
      {
        label: t('fisheries.fields.farmCreator'),
        value: farm.createdByName || idOf(farm.createdBy),
      },
      { label: t('fisheries.fields.createdBy'), value: inspection.createdByName },
      { label: t('fisheries.plan.inspector'), value: inspection.inspectorName },
      { label: t('fisheries.fields.filledBy'), value: inspection.filledByName },
      { label: t('fisheries.inspectionKindLabel'), value: kindLabel(inspection.inspectionKind) },
      { label: t('fisheries.fields.date'), value: formatDateJalali(inspection.inspectedAt) },
      { label: t('fisheries.insp.hour'), value: toPersianDigits(inspection.inspectionHour) },
      { label: t('fisheries.insp.productSpecies'), value: productLabel(inspection) },
      { label: t('fisheries.tonnage.estimatedTons'), value: inTons(inspection.estimatedTons) },
      { label: t('fisheries.tonnage.weightRange'), value: inWeightRange(inspection) },
      { label: t('fisheries.insp.waterTempC'), value: inspection.waterTempC },
      {
        label: t('fisheries.insp.smell'),
        value: labelOf('fisheries.fishSmell.', inspection.smell),
      },
      {
        label: t('fisheries.insp.diseaseStatus'),
        value: labelOf('fisheries.diseaseStatus.', inspection.diseaseStatus),
      },
      {
        label: t('fisheries.insp.labSent'),
        value: labelOf('fisheries.labSent.', inspection.labSent),
      },
      {
        label: t('fisheries.insp.roadAccess'),
        value: labelOf('fisheries.roadAccess.', inspection.roadAccess || inspection.roadType),
      },
      { label: t('fisheries.insp.farmerName'), value: inspection.farmerName },
      { label: t('fisheries.insp.farmerContact'), value: inspection.farmerContact },
      {
        label: t('fisheries.fields.provinceCity'),
        value: inspection.provinceCity || [farm.city, farm.province].filter(Boolean).join(' / '),
      },
      {
        label: t('fisheries.fields.gps'),
        value: place.length === 2 ? fromLeft(place.join(', ')) : '',
      },
      { label: t('fisheries.fields.ponds'), value: listOf(inspection.ponds).length || '' },
      { label: t('fisheries.insp.samples'), value: listOf(inspection.dissections).length || '' },
      { label: t('fisheries.fields.status'), value: pill.label },
      {
        label: t('fisheries.insp.inspectorOpinion'),
        value: inspection.inspectorOpinion,
        wide: true,
      },
      { label: t('fisheries.notes'), value: inspection.notes, wide: true },
    ],
  };
}

/**
 * Shows the round as a whole, while the creator and the notes come from its head contract alone.
 */
function contractView(
  farm: FarmRecord,
  recordId: string,
  rights: FisheriesRights,
): RecordDetailView | undefined {
  const { t } = i18n;
  const rounds = groupContractRounds(farm.contracts);
  // The id may be that of any contract in a round. Heads are tried first, across all rounds, and
  // then the other items. With contracts 'draft' and 'head' in one round led by 'head', the id
  // 'draft' matches no head and is found among the items, so both ids open the same view.
  const round =
    rounds.find(({ head }) => isSameId(head._id, recordId)) ??
    rounds.find(({ items }) => items.some(({ _id }) => isSameId(_id, recordId)));
  if (!round) return undefined;
  const { head } = round;
  const detailTitle = t('fisheries.contractRound.detailTitle');
  const pill = contractPill(round);
  // Takes both the right to write contracts and a round that isn't signed as a whole. One signed
  // contract out of two leaves the round open to changes.
  const mayEdit = rights.can('contract_write') && round.status !== 'signed';
  // The edit passes on the head's id, not the one asked for, so the form opens on the same
  // contract whichever one of the round was pressed.
  return {
    title: round.contractCode || detailTitle,
    icon: 'document-text-outline',
    pill,
    edit: mayEdit
      ? {
          label: t('fisheries.contractRound.edit'),
          to: {
            name: 'FisheriesContractForm',
            params: { farmId: farm._id, contractId: idOf(head._id) },
          },
        }
      : undefined,
    items: [
      { label: t('fisheries.contractRound.contractCode'), value: round.contractCode },
      { label: t('fisheries.fields.status'), value: pill.label },
      { label: t('fisheries.contractRound.totalPrice'), value: totalPriceText(round) },
      {
        label: t('fisheries.tonnage.estimatedTons'),
        value: inTons(formatGroupedNumber(round.agreedTons)),
      },
      {
        label: t('fisheries.contractRound.fishType'),
        value: fishTypeText(round.fishType),
      },
      { label: t('fisheries.contractRound.startedAt'), value: formatDateJalali(round.startedAt) },
      { label: t('fisheries.contractRound.expiresAt'), value: formatDateJalali(round.expiresAt) },
      { label: t('fisheries.fields.createdBy'), value: head.createdByName },
      { label: t('fisheries.notes'), value: head.notes, wide: true },
    ],
  };
}

/**
 * The product picks the rows, but the edit leads to the whole estimate, since the form is given no
 * line.
 */
function tonnageView(
  farm: FarmRecord,
  { recordId, lineIndex }: RecordParameters,
): RecordDetailView | undefined {
  const { t } = i18n;
  // Without a lineIndex the first product of the estimate is taken. The test is for undefined
  // because 0 is a real line: with sturgeon and shrimp as lines, 0 gives sturgeon, 1 gives shrimp,
  // and a line that isn't there gives nothing.
  const product = tonnageProductsFromEstimates(farm.tonnageEstimates).find(
    (one) =>
      isSameId(one.estimateId, recordId) &&
      (lineIndex === undefined || one.lineIndex === lineIndex),
  );
  if (!product) return undefined;
  const species = speciesLabel(product.species);
  return {
    title: species,
    icon: 'scale-outline',
    edit: {
      label: t('fisheries.tonnage.editPhone'),
      to: {
        name: 'FisheriesTonnageForm',
        params: { farmId: farm._id, estimateId: idOf(recordId) },
      },
    },
    items: [
      { label: t('fisheries.insp.productSpecies'), value: species },
      { label: t('fisheries.tonnage.estimatedTons'), value: inTons(product.estimatedTons) },
      {
        label: t('fisheries.tonnage.pricePerKg'),
        value: inTomanPerKg(product.pricePerKg),
        wide: true,
      },
      { label: t('fisheries.tonnage.weightRange'), value: inWeightRange(product) },
      { label: t('fisheries.notes'), value: product.notes, wide: true },
    ],
  };
}

/**
 * Ponds are found by their place in the farm's list, not by an id, so the index holds only for as
 * long as that order does.
 */
function pondView(
  farm: FarmRecord,
  pondIndex: RecordParameters['pondIndex'],
  rights: FisheriesRights,
): RecordDetailView | undefined {
  const { t } = i18n;
  // Number('') is 0 and would open the first pond when no place was given. NaN matches no entry,
  // so that case ends as not found. The text '1' becomes 1, the second pond.
  const index = (pondIndex ?? '') === '' ? NaN : Number(pondIndex);
  const pond = listOf(farm.ponds)[index];
  // Also catches an index beyond the end, such as 2 in a farm with two ponds.
  if (!pond) return undefined;
  // A name of spaces counts as none. The number shown starts at 1 while the index starts at 0, so
  // an unnamed pond at index 1 is "Pond 2" in English.
  const title = pond.name?.trim() || t('fisheries.pondN', { n: index + 1 });
  // The form receives the converted index, always a number here, even if the route carried a text.
  return {
    title,
    icon: 'water-outline',
    edit: mayEditAssets(farm, rights)
      ? {
          label: t('fisheries.editPond'),
          to: { name: 'FisheriesPondForm', params: { farmId: farm._id, pondIndex: index } },
        }
      : undefined,
    items: [
      { label: t('fisheries.pondName'), value: title },
      { label: t('fisheries.insp.productSpecies'), value: speciesLabel(pond.species) },
      { label: t('fisheries.fields.kind'), value: labelOf('fisheries.kind.', pond.kind) },
      { label: t('fisheries.fishColorScale'), value: pond.colorScale },
      {
        label: t('fisheries.fields.volumeM3'),
        value: pond.volumeM3 ? ownWords(`${pond.volumeM3} m³`) : '',
      },
      { label: t('fisheries.tonnage.weightRange'), value: inWeightRange(pond) },
      { label: t('fisheries.notes'), value: pond.notes, wide: true },
    ],
  };
}
