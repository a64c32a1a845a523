import { idOf } from '../../../core/idOf';
import type { PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { withEdits } from '../../domain/edits';
import { pondPayload, storedPondPayload, toDraftPond, type PondForm } from '../../domain/ponds';

/** The whole list as it is written, with the pond at its end. */
export const withNewPond = (ponds: readonly PondRecord[], form: PondForm): PondRecord[] => [
  ...ponds.map((pond, at) => storedPondPayload(pond, at)),
  pondPayload(form, ponds.length),
];

/**
 * The same with what the user changed of a pond, wherever it stands by now; nothing when it is gone.
 */
export function withChangedPond(
  ponds: readonly PondRecord[],
  opened: PondForm,
  edited: PondForm,
  position: number,
): PondRecord[] | undefined {
  const place = opened._id ? ponds.findIndex(({ _id }) => idOf(_id) === opened._id) : position;
  const now = ponds[place];
  if (!now) return undefined;
  const form = withEdits(opened, edited, toDraftPond(now, place));
  return ponds.map((pond, at) => storedPondPayload(pond, at, at === place ? form : pond));
}

/** Whatever its id and its number are. */
const contentOf = (pond: PondRecord | PondForm) =>
  JSON.stringify({ ...pondPayload(pond, 0), _id: undefined });

export const isSamePond = (one: PondRecord, other: PondRecord | PondForm): boolean =>
  contentOf(one) === contentOf(other);
