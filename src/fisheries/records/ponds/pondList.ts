import { idOf } from '../../../core/idOf';
import type { PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { pondPayload, storedPondPayload, type PondForm } from '../../domain/ponds';

/** The whole list as it is written, with the pond at its end. */
export const withNewPond = (ponds: readonly PondRecord[], form: PondForm): PondRecord[] => [
  ...ponds.map((pond, at) => storedPondPayload(pond, at)),
  pondPayload(form, ponds.length),
];

/** The same with a pond changed, wherever it stands by now; nothing when it is gone. */
export function withChangedPond(
  ponds: readonly PondRecord[],
  form: PondForm,
  position: number,
): PondRecord[] | undefined {
  const place = form._id ? ponds.findIndex(({ _id }) => idOf(_id) === form._id) : position;
  if (!ponds[place]) return undefined;
  return ponds.map((pond, at) => storedPondPayload(pond, at, at === place ? form : pond));
}

/** Whatever its id and its number are. */
const contentOf = (pond: PondRecord | PondForm) =>
  JSON.stringify({ ...pondPayload(pond, 0), _id: undefined });

export const isSamePond = (filed: PondRecord, form: PondForm): boolean =>
  contentOf(filed) === contentOf(form);
