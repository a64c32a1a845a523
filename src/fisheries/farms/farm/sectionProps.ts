/*
 * Declares what each section of a farm is given, and describes the removal of a record in the form
 * that `work.write` takes. One matcher serves both the proof and the farm shown afterwards, so the
 * two cannot disagree about which record is meant.
 */
import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { removed } from '../../../core/proofs';
import type { Loaded } from '../../../core/useLoad';
import type { useWrite } from '../../../core/useWrite';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { ifThere } from '../../../gateway/failures';
import type { FisheriesAccess } from '../../domain/access';
import { savedTexts } from '../../kit/savedTexts';

export interface SectionProps {
  farm: FarmRecord;
  access: FisheriesAccess;
  loaded: Loaded<FarmRecord>;
  /** What a section of a farm does to it, one thing at a time. */
  work: ReturnType<typeof useWrite<FarmRecord>>;
}

type Ided = { _id?: string; id?: string };

/** For `write`: takes one of its records off the farm. */
export function removalFrom(
  list: 'tonnageEstimates' | 'inspections' | 'contracts',
  recordId: string,
  remove: () => Promise<object>,
) {
  // An empty or absent `_id` falls back to `id`.
  const isIt = ({ _id, id }: Ided) => isSameId(_id || id, recordId);
  const recordsOf = (farm: FarmRecord) => listOf<Ided>(farm[list]);
  return {
    key: recordId,
    // A function, so that the request starts when `write` calls it and not when the removal is
    // described.
    request: () => ifThere(remove()),
    proof: removed((farm: FarmRecord) => recordsOf(farm).find(isIt)),
    // Copies the farm and replaces the one list; the farm passed in stays as it was.
    show: (farm: FarmRecord): FarmRecord => ({
      ...farm,
      [list]: recordsOf(farm).filter((one) => !isIt(one)),
    }),
    ...savedTexts(),
  };
}
