import { currentSession, type Session } from '../gateway/currentSession';
import { answered, failureKindOf, isGone, isRefusal } from '../gateway/failures';
import { answerOrTimeout } from '../gateway/waiting';
import { idOf } from './idOf';
import { Outcome, overtaken, sentUnchanged, unclear, untellable } from './outcomes';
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

/** A write whose outcome nobody knows yet. */
interface Unclear<Data> {
  at: string;
  proof: Proof<Data>;
  /** What the data said before it was sent. */
  before: Data | undefined;
  /** The data have said since that it isn't there, though it may still come late. */
  isMissing?: boolean;
}

/** Kept for as long as their employee is signed in, whatever was closed meanwhile. */
const unclearWrites = new WeakMap<Session, Map<string, Unclear<never>>>();
const underWay = new WeakMap<Session, Map<string, Promise<Written<object>>>>();

function keptFor<Kept>(session: Session, all: WeakMap<Session, Map<string, Kept>>) {
  const kept = all.get(session) ?? new Map<string, Kept>();
  all.set(session, kept);
  return kept;
}

/** What one form has tried since its last success: another content may be a correction of that. */
export type FormTries = Record<string, readonly string[]>;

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
  const running = keptFor(session, underWay);
  const { content } = write.proof;
  const at = `${about} ${content ?? ''}`;
  // Only new records correct one another.
  const tries = content === undefined ? {} : form;
  const others = (tries[about] ?? []).filter((one) => one !== at);
  tries[about] = [at, ...others];
  const same = running.get(at);
  const start = async () => {
    await same?.catch(() => {});
    session.assertMine();
    // What the screen shows may stem from before that one.
    return sendOnce(at, others, same ? { ...source, newest: source.read } : source, write);
  };
  const own = same && content !== undefined ? (same as Promise<Written<Answer>>) : start();
  running.set(at, own);
  try {
    const written = await own;
    delete tries[about];
    return written;
  } finally {
    if (running.get(at) === own) running.delete(at);
  }
}

async function sendOnce<Data, Answer extends object>(
  at: string,
  otherTries: readonly string[],
  source: Source<Data>,
  write: GatewayWrite<Data, Answer>,
): Promise<Written<Answer>> {
  const { proof, correct } = write;
  const isNew = proof.content !== undefined;
  const session = currentSession();
  const unclearOnes = keptFor(session, unclearWrites) as unknown as Map<string, Unclear<Data>>;
  const forget = (...tries: Unclear<Data>[]) => tries.forEach((one) => unclearOnes.delete(one.at));

  const findOut = async (one: Unclear<Data>): Promise<Data> => {
    try {
      return await look(source);
    } catch (failure) {
      if (!isGone(failure)) throw one.isMissing ? failure : unclear();
      // No further press would find out more.
      forget(one);
      throw overtaken();
    }
  };
  /** Gives what is done, throws what else there is to tell; undefined when it hasn't been done. */
  const settle = (one: Unclear<Data>, now: Data, isJustSent = false) => {
    const ending = endingOf(one, now, { lost: unclearOnes.get(at), isJustSent });
    if (ending) unclearOnes.delete(at);
    if (ending instanceof Outcome) throw ending;
    return ending;
  };

  const earlier = unclearOnes.get(at);
  const others = otherTries.flatMap((one) => unclearOnes.get(one) ?? []);
  const shown = source.data;
  const tries = earlier ? [earlier, ...others] : others;
  let now: Data | undefined;
  if (tries[0]) now = await findOut(tries[0]);
  else if (write.onNewest) now = await source.read();
  else if (isNew || shown !== undefined) now = await source.newest().catch(unlessAnswered);
  // What a form read when it opened can't tell that a change is there already.
  else now = await source.read().catch(unlessAnswered);
  session.assertMine();

  let own: Unclear<Data> = {
    at,
    proof,
    before: earlier ? earlier.before : isNew ? now : (shown ?? now),
  };
  // What the screen has shown since that try is no news.
  if (earlier && proof.judge(now!, own.before) === 'overtaken') own.before = shown ?? own.before;

  // What this form tried with another content may have arrived after all.
  const former = others.find((one) => arrivedAs(one, now!) !== undefined);
  const formerId = former && arrivedAs(former, now!);
  // A record that is like both is the former one: a list leaves out some of what was filled in.
  const isFormer = (one: Unclear<Data>) =>
    former !== undefined && arrivedAs(one, now!) === formerId;

  // The screen may show what stood before a colleague's step, or before this very one.
  if (now !== undefined && (earlier ? !isFormer(earlier) : !isNew && now !== shown)) {
    const done = settle(earlier && isNew ? earlier : own, now);
    if (done && !former) forget(...others);
    if (done) return done;
  }

  let request = () => (write.onNewest ? write.request(now as Data) : write.request());
  if (former) {
    if (!formerId || !correct) {
      forget(...tries.filter(isFormer));
      throw sentUnchanged();
    }
    request = () => correct(formerId);
    own = { at, proof: corrected(former, formerId, proof), before: former.before };
  }

  const idOfOwn = (after: Data) => arrivedAs(own, after) ?? '';
  let written: Written<Answer> | undefined;
  try {
    const answer: Answer & { data?: object } = await answered(request());
    // The form may go on with the record, which only the list tells then.
    const isBare = isNew && Object.keys(answer).length === 0;
    const id = isBare ? await look(source).then(idOfOwn, () => '') : idOf(answer.data);
    written = { answer, id: formerId ?? id };
  } catch (failure) {
    if (!session.stillMine() || (isRefusal(failure) && !earlier)) throw failure;
    unclearOnes.set(at, own);
    const after = await findOut(own);
    session.assertMine();
    written = settle(own, after, !isRefusal(failure));
    if (!written) {
      own.isMissing = true;
      if (isRefusal(failure) || proof.isGuess) forget(own);
      throw failure;
    }
  }
  forget(...tries);
  return written;
}

const LOOK_PATIENCE_MS = 20_000;

async function look<Data>(source: Source<Data>): Promise<Data> {
  const reading = source.read().then((data) => ({ data }));
  const read = await answerOrTimeout(LOOK_PATIENCE_MS, reading);
  if (!read) throw unclear();
  return read.data;
}

/** `lost`: this write as it was sent before, where its answer is still missing. */
function endingOf<Data>(
  { proof, before }: Unclear<Data>,
  now: Data,
  { lost, isJustSent }: { lost?: Unclear<Data>; isJustSent: boolean },
): { id: string } | Outcome | undefined {
  const verdict = proof.judge(now, before);
  if (verdict === 'done' || (verdict === 'gone' && isJustSent)) {
    return { id: proof.findId?.(now, before) ?? '' };
  }
  // Before anything was sent there is no answer to miss.
  if (verdict === 'notDone' || (verdict === 'untold' && !lost)) return undefined;
  const isAnybodys = verdict === 'gone' && lost && !lost.isMissing;
  return verdict === 'untold' || isAnybodys ? untellable() : overtaken();
}

/** The id of the record that an unclear try has made; empty where the data don't tell ids. */
const arrivedAs = <Data>({ proof, before }: Unclear<Data>, now: Data): string | undefined =>
  proof.judge(now, before) === 'done' ? (proof.findId?.(now, before) ?? '') : undefined;

/** A correction has arrived once its record is like it, and no longer like the former try. */
const corrected = <Data>(former: Unclear<Data>, id: string, proof: Proof<Data>): Proof<Data> => ({
  ...proof,
  judge: (now, before) => (arrivedAs(former, now) === id ? 'notDone' : proof.judge(now, before)),
  findId: () => id,
});

/** A gateway that can't list may still take the record; one that is out of reach can't. */
function unlessAnswered(failure: unknown): undefined {
  const { status } = (failure ?? {}) as { status?: unknown };
  if (!status && failureKindOf(failure) !== 'refused') throw failure;
}
