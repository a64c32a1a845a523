import type { FarmRecord, FarmSummary, PondRecord } from '../../gateway/endpoints/fisheryRecords';
import { listOf } from '../../core/listOf';
import { fishColorScaleGrade, type FishColorGrade } from './options';

/** Which parts of a farm's profile are there. */
export type FarmFlowFlags = Readonly<
  Record<'tonnage' | 'ponds' | 'inventory' | 'inspections' | 'labs' | 'contracts', boolean>
>;

/** Of a farm or of its summary in a list. The service's own word wins, also when it says no. */
export function farmFlowProgress(farm: Partial<FarmRecord> | FarmSummary = {}): FarmFlowFlags {
  const { flowProgress, inventory, ponds, ...records }: Partial<FarmRecord> = farm;
  const step = (
    name: 'tonnage' | 'inspections' | 'labs' | 'contracts',
    list: readonly unknown[] | undefined,
    count: number | undefined,
  ) => Boolean(flowProgress?.[name] ?? (list?.length || count));
  const hasAssets = listOf(inventory?.lines).length > 0;
  return {
    tonnage: step('tonnage', records.tonnageEstimates, records.tonnageCount),
    ponds: Boolean(hasAssets || ponds?.length || records.pondCount || flowProgress?.ponds),
    inventory: hasAssets,
    inspections: step('inspections', records.inspections, records.inspectionCount),
    labs: step('labs', records.labs, records.labCount),
    contracts: step('contracts', records.contracts, records.contractCount),
  };
}

/** The colours of the farm's fish, each once. */
export function farmFishColorSummary(
  ponds: readonly PondRecord[] = [],
): { scale: string; grade: FishColorGrade | undefined }[] {
  const scales = ponds.map(({ colorScale }) => String(colorScale ?? '')).filter(Boolean);
  return [...new Set(scales)].map((scale) => ({ scale, grade: fishColorScaleGrade(scale) }));
}
