import { api } from '../gateway/api';
import type { LetterPayload } from '../gateway/endpoints/correspondence';
import { isSent } from './letter';

/**
 * One letter on its way out, however many tries that takes: its draft is made once. When only the
 * answer to the sending was lost, the letter counts as sent, but not with words written since.
 */
export function outgoingLetter(knownId?: string) {
  let id = knownId;
  let tried: string | undefined;

  const save = async (letter: LetterPayload): Promise<string> => {
    if (id) {
      await api.updateCorrespondenceLetter(id, letter);
      return id;
    }
    const { data } = await api.createCorrespondenceLetter(letter);
    if (!data?._id) throw new Error();
    id = String(data._id);
    return id;
  };

  const hasArrived = () =>
    api.getCorrespondenceLetter(id!).then(
      ({ data }) => data !== undefined && isSent(data),
      () => false,
    );

  const send = async (letter: LetterPayload): Promise<string> => {
    const words = JSON.stringify(letter);
    try {
      const draftId = await save(letter);
      tried = words;
      await api.sendCorrespondenceLetter(draftId);
      return draftId;
    } catch (failure) {
      if (id && tried === words && (await hasArrived())) return id;
      throw failure;
    }
  };

  return { save, send };
}
