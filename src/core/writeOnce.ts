import { currentSession, type Session } from '../gateway/currentSession';
import { answered, isGone, isRefusal } from '../gateway/failures';
import { answerOrTimeout } from '../gateway/waiting';
import { idOf } from './idOf';
import { ownText } from './ownText';
import type { Proof } from './proofs';

/** What a write changes, as `useLoad` gives it. */
export interface Source<Data> {
  data: Data | undefined;
  newest: () => Promise<Data>;
  read: () => Promise<Data>;
}

/** For data that depend on what is typed, or that must be fresh: nothing is read before the press. */
export const readAtPress = <Data>(read: () => Promise<Data>): Source<Data> => ({
  data: undefined,
  newest: read,
  read,
});

export type GatewayWrite<Data, Answer> = {
  /** How the data tell that it was done, should the answer get lost. */
  proof: Proof<Data>;
  /** Writes over a new record that had arrived before it was changed on its form. */
  correct?: (id: string) => Promise<Answer>;
} & (
  | { onNewest?: false; request: () => Promise<Answer> }
  /** For what is written whole while others work on it too: read first, and changed from there. */
  | { onNewest: true; request: (now: Data) => Promise<Answer> }
);

export interface Written<Answer> {
  /** None where it got lost. */
  answer?: Answer;
  /** Of a new record, where the gateway tells it. */
  id: string;
}

/** An outcome that is told in these words, whatever the screen says of other failures. */
export class Outcome extends Error {}

/** The same press finds out what nobody knows yet. */
export class StillUnclear extends Outcome {}

const outcome = (...texts: [persian: string, english: string]) => new Outcome(ownText(texts));
export const unclear = () =>
  new StillUnclear(
    ownText([
      'پاسخی نرسید و معلوم نیست انجام شده یا نه. اتصال را بررسی کنید و دوباره بزنید؛ دو بار ثبت نمی‌شود.',
      'No answer came, so it isn’t known whether this was done. Check your connection and press again: it won’t be done twice.',
    ]),
  );
const untellable = () =>
  outcome(
    'پاسخی نرسید و معلوم نیست این مورد رسیده یا نه.',
    'No answer came, so it isn’t known whether this has arrived.',
  );
const overtaken = () =>
  outcome(
    'این مورد در این فاصله تغییر کرده است. وضعیت تازهٔ آن را ببینید.',
    'This has changed in the meantime. See how it stands now.',
  );
const sentUnchanged = () =>
  outcome(
    'مورد قبلی ثبت شده است، بدون تغییرهای تازهٔ شما؛ آن را در لیست ببینید. اگر این را هم جداگانه می‌خواهید، دوباره بزنید.',
    'Your earlier one has arrived, without your latest changes: see it in the list. Press again only if you want this one as well.',
  );

interface Unclear<Data> {
  proof: Proof<Data>;
  before: Data | undefined;
  /** The data have said since that it isn't there, though it may still come late. */
  isMissing?: boolean;
}

/** What nobody knows the outcome of, for as long as its employee is signed in. */
const remembered = new WeakMap<Session, Map<string, Unclear<never>>>();

function unclearOnes<Data>(session: Session): Map<string, Unclear<Data>> {
  const known = remembered.get(session) ?? new Map<string, Unclear<never>>();
  remembered.set(session, known);
  return known as unknown as Map<string, Unclear<Data>>;
}

const LOOK_PATIENCE_MS = 20_000;

async function look<Data>(source: Source<Data>): Promise<Data> {
  const reading = source.read().then((data) => ({ data }));
  const read = await answerOrTimeout(LOOK_PATIENCE_MS, reading);
  if (!read) throw unclear();
  return read.data;
}

/** One form's last try of each kind; another content after an unclear one may be its correction. */
export type FormTries = Record<string, string>;

/** What hasn't been answered yet, maybe from a form that was closed since. */
const underWay = new WeakMap<Session, Map<string, Promise<Written<object>>>>();

/**
 * Does one thing at the gateway, once however many presses that takes. Where an answer is lost, the
 * data tell what became of it: at once, or else before anything is sent again.
 *
 * `about` names what is written to, and with which button where that matters.
 */
export async function writeOnce<Data, Answer extends object>(
  about: string,
  source: Source<Data>,
  write: GatewayWrite<Data, Answer>,
  form: FormTries = {},
): Promise<Written<Answer>> {
  const session = currentSession();
  const running = underWay.get(session) ?? new Map<string, Promise<Written<object>>>();
  underWay.set(session, running);
  const { content } = write.proof;
  const at = `${about} ${content ?? ''}`;
  const same = running.get(at);
  if (same && content !== undefined) {
    form[about] = at;
    return same as Promise<Written<Answer>>;
  }
  const own = (async () => {
    // What the screen shows may stem from before that one.
    const isShownOld = same !== undefined;
    await same?.catch(() => {});
    session.assertMine();
    return sendOnce(
      about,
      at,
      isShownOld ? { ...source, newest: source.read } : source,
      write,
      form,
    );
  })();
  running.set(at, own);
  const end = () => {
    if (running.get(at) === own) running.delete(at);
  };
  own.then(end, end);
  return own;
}

async function sendOnce<Data, Answer extends object>(
  about: string,
  at: string,
  source: Source<Data>,
  write: GatewayWrite<Data, Answer>,
  form: FormTries,
): Promise<Written<Answer>> {
  const { proof } = write;
  const session = currentSession();
  const pending = unclearOnes<Data>(session);
  const earlier = pending.get(at);
  const shown = source.data;
  const isNew = proof.content !== undefined;

  const found = (now: Data, before: Data | undefined): Written<Answer> => {
    pending.delete(at);
    return { id: proof.findId?.(now, before) ?? '' };
  };
  /** Throws what there is to tell instead; undefined when it hasn't been done. */
  const judge = (
    now: Data,
    before: Data | undefined,
    isJustSent = false,
  ): Written<Answer> | undefined => {
    const verdict = proof.judge(now, before);
    if (verdict === 'done' || (verdict === 'gone' && isJustSent)) return found(now, before);
    const lost = pending.get(at);
    // Before anything was sent there is no answer to miss.
    if (verdict === 'notDone' || (verdict === 'untold' && !lost)) return undefined;
    pending.delete(at);
    throw verdict === 'untold' || (verdict === 'gone' && lost && !lost.isMissing)
      ? untellable()
      : overtaken();
  };
  const lookFor = async (one: Unclear<Data>): Promise<Data> => {
    try {
      return await look(source);
    } catch (failure) {
      // No further press would find out more.
      if (isGone(failure)) {
        pending.delete(at);
        throw overtaken();
      }
      throw one.isMissing ? failure : unclear();
    }
  };

  const former = isNew && form[about] !== at ? pending.get(form[about] ?? '') : undefined;
  if (former) {
    const now = await lookFor(former);
    session.assertMine();
    const idBy = (one: Proof<Data>) =>
      one.judge(now, former.before) === 'done'
        ? (one.findId?.(now, former.before) ?? '')
        : undefined;
    const id = idBy(former.proof);
    const corrected = idBy(proof);
    // The correction itself may have got lost. A record that is like both is the former one: a list
    // leaves out some of what was filled in.
    if (corrected !== undefined && corrected !== id) {
      pending.delete(form[about]!);
      return found(now, former.before);
    }
    if (id !== undefined) {
      const answer = id && write.correct && (await answered(write.correct(id)));
      pending.delete(form[about]!);
      if (!answer) throw sentUnchanged();
      return { answer, id };
    }
  }

  let now: Data | undefined;
  if (earlier) now = await lookFor(earlier);
  else if (write.onNewest) now = await source.read();
  else now = await source.newest().catch(unlessAnswered);
  session.assertMine();
  const before = earlier ? earlier.before : isNew ? now : (shown ?? now);
  // The screen may show what stood before a colleague's step, or before this very one.
  if (now !== undefined && (earlier || (!isNew && now !== shown))) {
    const done = judge(now, before);
    if (done) return done;
  }

  try {
    const answer = await answered(write.onNewest ? write.request(now as Data) : write.request());
    pending.delete(at);
    return { answer, id: idOf((answer as { data?: { _id?: unknown } }).data) };
  } catch (failure) {
    if (!session.stillMine() || (isRefusal(failure) && !earlier)) throw failure;
    const lost: Unclear<Data> = { proof, before };
    pending.set(at, lost);
    form[about] = at;
    const after = await lookFor(lost);
    session.assertMine();
    const done = judge(after, before, !isRefusal(failure));
    if (done) return done;
    lost.isMissing = true;
    if (isRefusal(failure) || proof.isGuess) pending.delete(at);
    throw failure;
  }
}

/** A gateway that can't list may still take the record; one that is out of reach can't. */
function unlessAnswered(failure: unknown): undefined {
  if (!(failure as { status?: unknown } | null)?.status) throw failure;
}
