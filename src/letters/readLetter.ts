import { api } from '../gateway/api';
import type { LetterRecord } from '../gateway/endpoints/correspondence';

/** An answer without a letter is a failure. */
export async function readLetter(id: string): Promise<LetterRecord> {
  const { data } = await api.getCorrespondenceLetter(id);
  if (!data) throw new Error();
  return data;
}
