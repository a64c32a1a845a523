import { useRef } from 'react';
import { useTranslation } from '../core/i18n';
import { idOf, isSameId } from '../core/idOf';
import { listOf } from '../core/listOf';
import { added, decided } from '../core/proofs';
import { useWrite } from '../core/useWrite';
import { readAtPress } from '../core/writeOnce';
import { api } from '../gateway/api';
import { currentSession, type Session } from '../gateway/currentSession';
import type {
  LetterFolder,
  LetterPayload,
  LetterRecord,
} from '../gateway/endpoints/correspondence';
import { answered, fullAnswer, isRefusal, noAnswer } from '../gateway/failures';
import { WordlessFailure } from '../platform/wordlessFailure';
import { keepsLetter } from './compose/letterDraft';
import { isDraft, isSent } from './letter';
import { readLetter } from './readLetter';

type Letters = readonly LetterRecord[];
type FindDraft = (now: Letters | undefined) => string | undefined;

/**
 * Drafts whose saving or sending never came to an end, by what they say: who has closed the form
 * and writes the same again means the same letter.
 */
const unfinished = new WeakMap<Session, Map<string, FindDraft>>();

const readFolder = async (folder: LetterFolder) =>
  listOf((await api.getCorrespondenceLetters({ folder, pageSize: 50 })).data);
const readOwnLetters = async (): Promise<Letters> =>
  (await Promise.all([readFolder('drafts'), readFolder('sent')])).flat();

/** A stored draft, with what its writer has answered in its place: each reply begins another one. */
async function readWithAnswers(letterId: string): Promise<Letters> {
  const own = await readLetter(letterId);
  const answers = listOf(own.thread).filter(
    ({ _id, parentLetterId, fromUserId }) =>
      !isSameId(_id, letterId) &&
      isSameId(parentLetterId, own.parentLetterId) &&
      isSameId(fromUserId, own.fromUserId),
  );
  return [own, ...answers];
}

/**
 * Sends or keeps the letter of one form. Its draft is made once, however many tries that takes and
 * whatever is changed between them: another one might be sent by mistake. `about` names the letter
 * where its draft doesn't.
 */
export function useOutgoingLetter(letterId?: string, about = `letter ${letterId ?? ''}`) {
  const { t } = useTranslation();
  /** What this press has read; none where the gateway failed to list it. */
  const newest = useRef<Letters>(undefined);
  const letters = readAtPress<Letters>(async () => {
    newest.current = undefined;
    newest.current = await (letterId ? readWithAnswers(letterId) : readOwnLetters());
    return newest.current;
  });
  const { write, busy, busyKey } = useWrite(about, letters);
  /** The draft that this form has made, from its first try on. */
  const made = useRef<FindDraft>(noDraft);
  const draftIn = (now: Letters | undefined, letter: LetterPayload) =>
    letterId ??
    made.current(now) ??
    unfinished.get(currentSession())?.get(JSON.stringify(letter))?.(now);

  const store = async (letter: LetterPayload) => {
    if (letterId) {
      await answered(api.updateCorrespondenceLetter(letterId, letter));
      return letterId;
    }
    const drafts = unfinished.get(currentSession()) ?? new Map<string, FindDraft>();
    unfinished.set(currentSession(), drafts);
    const remember = (find: FindDraft) => {
      made.current = find;
      drafts.set(JSON.stringify(letter), find);
    };
    const now = newest.current;
    const known = draftIn(now, letter);
    if (known) {
      remember(idOfDraft(known));
      await answered(api.updateCorrespondenceLetter(known, letter));
      return known;
    }
    const draft = added((all: Letters) => all.filter(isDraft), letter, listsLetter);
    remember((later) => {
      if (!later) throw noAnswer();
      return draft.findId?.(later, now);
    });
    const creating = fullAnswer(api.createCorrespondenceLetter(letter));
    creating.catch((failure) => isRefusal(failure) && remember(noDraft));
    const id = idOf((await creating).data);
    if (!id) throw new WordlessFailure();
    remember(idOfDraft(id));
    return id;
  };
  const finish: typeof write = async (one) => {
    const written = await write(one);
    if (written) unfinished.delete(currentSession());
    return written;
  };

  const save = (letter: LetterPayload) =>
    finish({
      key: 'save',
      request: async () => ({ id: await store(letter) }),
      proof: decided(
        (now) => now.find(({ _id }) => String(_id) === draftIn(now, letter)),
        (draft) => isDraft(draft) && keepsLetter(draft, letter),
      ),
    });

  const send = async (letter: LetterPayload) => {
    let _id: string | undefined;
    const alike = added((now: Letters) => now.filter(isSent), letter, listsLetter);
    const written = await finish({
      key: 'send',
      request: async () => {
        const session = currentSession();
        _id = await store(letter);
        session.assertMine();
        await answered(api.sendCorrespondenceLetter(_id));
        return { data: { _id } };
      },
      proof: {
        ...alike,
        // Where nothing could be listed before, only its id tells it from others that are like it.
        judge: (now, before) =>
          now.some((one) => isSent(one) && isSameId(one._id, _id))
            ? 'done'
            : alike.judge(now, before),
      },
      done: t('correspondence.sentMessage'),
    });
    if (written) made.current = noDraft;
    return written;
  };

  return { save, send, busy, busyKey };
}

const noDraft: FindDraft = () => undefined;

/** Once it has been sent, the form's next letter is another one. */
const idOfDraft =
  (id: string): FindDraft =>
  (now) =>
    !now || now.some((letter) => isDraft(letter) && String(letter._id) === id) ? id : undefined;

/** A list may leave out some of what its letters say. */
const listsLetter = (row: LetterRecord, letter: LetterPayload) =>
  keepsLetter({ ...letter, ...row }, letter);
