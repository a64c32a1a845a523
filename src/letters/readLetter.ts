/*
 * Fetches one letter by its id and gives the record itself, unwrapped by recordOf.
 */
import { api } from '../gateway/api';
import type { LetterRecord } from '../gateway/endpoints/correspondence';
import { recordOf } from '../gateway/failures';

export const readLetter = (id: string): Promise<LetterRecord> =>
  recordOf(api.getCorrespondenceLetter(id));
