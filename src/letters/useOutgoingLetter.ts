import { useTranslation } from '../core/i18n';
import { idOf, isSameId } from '../core/idOf';
import { listOf } from '../core/listOf';
import { added, decided } from '../core/proofs';
import { useWrite } from '../core/useWrite';
import { readAtPress, type FormTries } from '../core/writeOnce';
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

/** A draft that a form has made, or tried to. */
interface MadeDraft {
  /** None until the gateway has told it. */
  id?: string;
  letter: LetterPayload;
  /** What was listed before, where that was possible. */
  before: Letters | undefined;
}

/**
 * Drafts whose saving or sending never came to an end, by what they say: who has closed the form
 * and writes the same again means the same letter.
 */
const unfinished = new WeakMap<Session, Map<string, MadeDraft>>();

/** By the tries of its form, from the first one on until it is sent. */
const made = new WeakMap<FormTries, MadeDraft>();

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
export function useOutgoingLetter(
  tries: FormTries,
  letterId?: string,
  about = `letter ${letterId ?? ''}`,
) {
  const { t } = useTranslation();
  const letters = readAtPress<Letters>(() =>
    letterId ? readWithAnswers(letterId) : readOwnLetters(),
  );
  const { write, busy, busyKey } = useWrite(about, letters);
  const draftIdFor = (now: Letters | undefined, letter: LetterPayload) =>
    letterId ??
    idOfMade(now, made.get(tries)) ??
    idOfMade(now, unfinished.get(currentSession())?.get(JSON.stringify(letter)));

  const store = async (letter: LetterPayload, now: Letters | undefined) => {
    const knownId = draftIdFor(now, letter);
    const draft: MadeDraft = { id: knownId, letter, before: now };
    const content = JSON.stringify(letter);
    const drafts = unfinished.get(currentSession()) ?? new Map<string, MadeDraft>();
    if (!letterId) {
      made.set(tries, draft);
      drafts.set(content, draft);
      unfinished.set(currentSession(), drafts);
    }
    if (knownId) {
      await answered(api.updateCorrespondenceLetter(knownId, letter));
      return knownId;
    }
    try {
      draft.id = idOf((await fullAnswer(api.createCorrespondenceLetter(letter))).data);
    } catch (failure) {
      if (isRefusal(failure)) {
        made.delete(tries);
        drafts.delete(content);
      }
      throw failure;
    }
    if (!draft.id) throw new WordlessFailure();
    return draft.id;
  };
  const finish: typeof write = async (one) => {
    const written = await write({ tries, ...one });
    if (written) unfinished.delete(currentSession());
    return written;
  };

  const save = (letter: LetterPayload) =>
    finish({
      key: 'save',
      request: async (now) => ({ id: await store(letter, now) }),
      proof: decided(
        (now) => now.find(({ _id }) => String(_id) === draftIdFor(now, letter)),
        (draft) => isDraft(draft) && keepsLetter(draft, letter),
      ),
    });

  const send = async (letter: LetterPayload) => {
    let _id: string | undefined;
    const alike = added((now: Letters) => now.filter(isSent), letter, listsLetter);
    const written = await finish({
      key: 'send',
      request: async (now) => {
        const session = currentSession();
        _id = await store(letter, now);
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
    if (written) made.delete(tries);
    return written;
  };

  return { save, send, busy, busyKey };
}

/** The draft's id while it is still a draft: after sending, the form's next letter gets its own. */
function idOfMade(now: Letters | undefined, draft: MadeDraft | undefined): string | undefined {
  if (!draft) return undefined;
  const { id, letter, before } = draft;
  if (id) return !now || now.some((one) => isDraft(one) && isSameId(one._id, id)) ? id : undefined;
  // Nobody can see whether it was made, so no second one is.
  if (!now) throw noAnswer();
  return added((all: Letters) => all.filter(isDraft), letter, listsLetter).findId?.(now, before);
}

/** A list may leave out some of what its letters say. */
const listsLetter = (row: LetterRecord, letter: LetterPayload) =>
  keepsLetter({ ...letter, ...row }, letter);
