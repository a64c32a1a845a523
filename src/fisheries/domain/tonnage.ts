import { listOf } from '../../core/listOf';
import type {
  FarmRecord,
  TonnageEstimate,
  TonnageLine,
} from '../../gateway/endpoints/fisheryRecords';
import type { Id } from '../../gateway/url';
import { timeOf } from './days';
import { countedNumber, numberText, rounded, withoutNoise } from './numbers';
import { SPECIES } from './options';

/** One species of one phone estimate: what lists show a card of. */
export interface TonnageProduct extends TonnageLine {
  key: string;
  species: string;
  estimateId: string | undefined;
  /** Its place in the estimate, also counting lines without a species. */
  lineIndex: number;
  notes: string;
  reportedAt: string | undefined;
  source: string;
  createdBy: Id;
}

type Estimates = readonly TonnageEstimate[] | null | undefined;
type EstimatedFarm = Pick<FarmRecord, 'tonnageEstimates'> | undefined;

const reportTime = ({ reportedAt, createdAt }: TonnageEstimate) => reportedAt || createdAt;

export function tonnageProductsFromEstimates(estimates: Estimates): TonnageProduct[] {
  return listOf(estimates).flatMap((estimate) => {
    const estimateId = estimate._id || estimate.id;
    return listOf(estimate.lines).flatMap(({ species, ...line }, lineIndex) =>
      species
        ? {
            ...line,
            key: `${estimateId || 'est'}-${lineIndex}-${species}`,
            species,
            estimateId,
            lineIndex,
            notes: estimate.notes || '',
            reportedAt: reportTime(estimate),
            source: estimate.source || 'phone',
            createdBy: estimate.createdBy || '',
          }
        : [],
    );
  });
}

const sumOfTons = (products: readonly TonnageProduct[]): number =>
  withoutNoise(products.reduce((sum, { estimatedTons }) => sum + countedNumber(estimatedTons), 0));

export const tonnageEstimatesTotalTons = (estimates: Estimates): number =>
  sumOfTons(tonnageProductsFromEstimates(estimates));

/** The farm's estimate in one figure; none without a product. */
export const estimatedTotal = (products: readonly TonnageProduct[]): number | undefined =>
  products.length ? rounded(sumOfTons(products), 2) : undefined;

/** What a form for this species begins with. */
export function phoneTonsForSpecies(farm: EstimatedFarm, species: string | undefined): string {
  const products = tonnageProductsFromEstimates(farm?.tonnageEstimates);
  const tons = species ? sumOfTons(products.filter((product) => product.species === species)) : 0;
  return tons > 0 ? numberText(tons) : '';
}

/** The prices of the newest estimate, each once. */
export function latestTonnagePrices(estimates: Estimates): number[] {
  const [newest] = [...listOf(estimates)].sort(
    (a, b) => timeOf(reportTime(b)) - timeOf(reportTime(a)),
  );
  const prices = listOf(newest?.lines)
    .filter(({ pricePerKg }) => pricePerKg !== undefined)
    .map(({ pricePerKg }) => Number(pricePerKg));
  return [...new Set(prices.filter(Number.isFinite))];
}

/** What the farm is known to hold; all species while nothing is known. */
export function farmPurchaseSpeciesOptions(
  farm: Pick<FarmRecord, 'tonnageEstimates' | 'ponds'> | undefined,
): readonly string[] {
  const known = [...tonnageProductsFromEstimates(farm?.tonnageEstimates), ...listOf(farm?.ponds)]
    .map(({ species }) => species ?? '')
    .filter(Boolean);
  return known.length ? [...new Set(known)] : SPECIES;
}
