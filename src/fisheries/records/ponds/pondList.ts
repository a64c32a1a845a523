import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import type { FarmRecord, PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { pondPayload, storedPondPayload, toDraftPond, type PondForm } from '../../domain/ponds';

/** A pond is known by its id wherever it stands by now, one without an id by its place. */
const placeOf = ({ ponds }: FarmRecord, { _id, name }: PondForm): number =>
  _id ? listOf(ponds).findIndex((pond) => isSameId(pond, _id)) : Number(name) - 1;

/** The pond as the farm holds it now; nothing when it is gone. */
export function pondIn(farm: FarmRecord, opened: PondForm): PondForm | undefined {
  const place = placeOf(farm, opened);
  const pond = listOf(farm.ponds)[place];
  return pond && toDraftPond(pond, place);
}

/** The whole list as it is written, with the pond in its place. */
export const withPond = (farm: FarmRecord, form: PondForm): PondRecord[] =>
  listOf(farm.ponds).map((pond, at) =>
    storedPondPayload(pond, at, at === placeOf(farm, form) ? form : pond),
  );

/** The same with a new one at its end. */
export const withNewPond = ({ ponds }: FarmRecord, form: PondForm): PondRecord[] => [
  ...listOf(ponds).map((pond, at) => storedPondPayload(pond, at)),
  pondPayload(form, listOf(ponds).length),
];

/** Whatever its id and its number are. */
const contentOf = (pond: PondRecord | PondForm) =>
  JSON.stringify({ ...pondPayload(pond, 0), _id: undefined });

export const isSamePond = (one: PondRecord, other: PondRecord | PondForm): boolean =>
  contentOf(one) === contentOf(other);
