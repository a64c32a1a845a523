import { useRef } from 'react';
import { useTranslation } from '../core/i18n';
import { idOf } from '../core/idOf';
import { listOf } from '../core/listOf';
import { added, decided } from '../core/proofs';
import { useWrite } from '../core/useWrite';
import { readAtPress } from '../core/writeOnce';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import type {
  LetterFolder,
  LetterPayload,
  LetterRecord,
} from '../gateway/endpoints/correspondence';
import { answered } from '../gateway/failures';
import { keepsLetter } from './compose/letterDraft';
import { isDraft, isSent } from './letter';
import { readLetter } from './readLetter';

type Letters = readonly LetterRecord[];

const readFolder = async (folder: LetterFolder) =>
  listOf((await answered(api.getCorrespondenceLetters({ folder, pageSize: 50 }))).data);
const readOwnLetters = async (): Promise<Letters> =>
  (await Promise.all([readFolder('drafts'), readFolder('sent')])).flat();

/**
 * Sends or keeps the letter of one form. Its draft is made once, however many tries that takes and
 * whatever is changed between them: another one might be sent by mistake.
 */
export function useOutgoingLetter(letterId?: string) {
  const { t } = useTranslation();
  const letters = readAtPress<Letters>(async () =>
    letterId ? [await readLetter(letterId)] : readOwnLetters(),
  );
  const { write, busy, busyKey } = useWrite(`letter ${letterId ?? ''}`, letters);
  /** The draft that this form has made, from its first try on. */
  const made = useRef<(now: Letters) => string | undefined>(() => undefined);
  const draftIn = (now: Letters) => letterId ?? made.current(now);

  const store = async (letter: LetterPayload, now: Letters) => {
    const known = draftIn(now);
    if (known) {
      made.current = idOfDraft(known);
      await answered(api.updateCorrespondenceLetter(known, letter));
      return known;
    }
    const draft = added((all: Letters) => all.filter(isDraft), letter, listsLetter);
    made.current = (later) => draft.findId?.(later, now);
    const id = idOf((await answered(api.createCorrespondenceLetter(letter))).data);
    if (!id) throw new Error();
    made.current = idOfDraft(id);
    return id;
  };

  const save = (letter: LetterPayload) =>
    write({
      key: 'save',
      onNewest: true,
      request: async (now) => ({ id: await store(letter, now) }),
      proof: decided(
        (now) => now.find(({ _id }) => String(_id) === draftIn(now)),
        (draft) => isDraft(draft) && keepsLetter(draft, letter),
      ),
    });

  const send = (letter: LetterPayload) =>
    write({
      key: 'send',
      onNewest: true,
      request: async (now) => {
        const session = currentSession();
        const _id = await store(letter, now);
        session.assertMine();
        await answered(api.sendCorrespondenceLetter(_id));
        return { data: { _id } };
      },
      proof: added((now) => now.filter(isSent), letter, listsLetter),
      done: t('correspondence.sentMessage'),
    });

  return { save, send, busy, busyKey };
}

/** Once it has been sent, the form's next letter is another one. */
const idOfDraft = (id: string) => (now: Letters) =>
  now.some((letter) => isDraft(letter) && String(letter._id) === id) ? id : undefined;

/** A list may leave out some of what its letters say. */
const listsLetter = (row: LetterRecord, letter: LetterPayload) =>
  keepsLetter({ ...letter, ...row }, letter);
