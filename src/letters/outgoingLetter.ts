/*
 * Saves and sends one letter through the gateway, keeping its id and the words last tried between
 * calls. `send` gives `deliver` two steps: one that saves and sends, and one that asks whether an
 * earlier try arrived.
 */
import { delivery, sentUnchanged } from '../core/delivery';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import type { LetterPayload } from '../gateway/endpoints/correspondence';
import { isSent } from './letter';

/** One letter on its way out, however many tries that takes: its draft is made once. */
export function outgoingLetter(knownId?: string) {
  const deliver = delivery();
  let id = knownId;
  let tried = '';

  const save = async (letter: LetterPayload): Promise<string> => {
    if (id) {
      await api.updateCorrespondenceLetter(id, letter);
      return id;
    }
    const { data } = await api.createCorrespondenceLetter(letter);
    if (!data?._id) throw new Error();
    // Kept at once, so later saves update this draft even if sending fails.
    id = String(data._id);
    return id;
  };

  const send = async (letter: LetterPayload): Promise<string> => {
    const session = currentSession();
    const words = JSON.stringify(letter);
    await deliver(
      async () => {
        const draftId = await save(letter);
        // The session may have changed while the draft was saved; then the letter must not go out.
        session.assertMine();
        // Set before the call, as a lost answer would leave no later chance to note which words
        // went out.
        tried = words;
        await api.sendCorrespondenceLetter(draftId);
      },
      async () => {
        // Without an id or an earlier try there is nothing to ask about.
        if (!id || !tried) return false;
        const { data } = await api.getCorrespondenceLetter(id);
        if (!data || !isSent(data)) return false;
        // The letter went out with other words, so success would hide that the new ones were not
        // sent.
        if (tried !== words) throw sentUnchanged();
        return true;
      },
    );
    return id!;
  };

  return { save, send };
}
