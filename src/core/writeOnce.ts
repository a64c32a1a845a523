import { currentSession, type Session } from '../gateway/currentSession';
import { answered, failureKindOf, isGone, isRefusal } from '../gateway/failures';
import { answerOrTimeout } from '../gateway/waiting';
import { idOf } from './idOf';
import { overtaken, sentUnchanged, unclear, untellable } from './outcomes';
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
  | {
      onNewest?: false;
      /** Gets what is known of the data, maybe since the screen opened; nothing where they can't be read. */
      request: (now: Data | undefined) => Promise<Answer>;
    }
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
  /** What is written to and, of a new record, what was filled in. */
  key: string;
  proof: Proof<Data>;
  /** What the data said before it was sent. */
  before: Data | undefined;
  /** The data have said since that it isn't there, though it may still come late. */
  isMissing?: boolean;
}

/** Kept for as long as their employee is signed in, whatever was closed meanwhile. */
const unclearWrites = new WeakMap<Session, Map<string, Unclear<never>>>();
const underWay = new WeakMap<Session, Map<string, Promise<Written<object>>>>();

/** What is kept by name for as long as an employee is signed in. */
export function keptFor<Kept>(session: Session, all: WeakMap<Session, Map<string, Kept>>) {
  const kept = all.get(session) ?? new Map<string, Kept>();
  all.set(session, kept);
  return kept;
}

/** Those of the employee who is signed in. */
const unclearNow = <Data>() =>
  keptFor(currentSession(), unclearWrites) as unknown as Map<string, Unclear<Data>>;

/**
 * What one form has tried since its last success: another content may be a correction of that. A
 * form that is taken up again after the face check gets the same object, and is known by it.
 */
export type FormTries = Record<string, readonly string[]>;

/** Whether a new record of the form is on its way. */
export function isBeingSent(form: FormTries): boolean {
  const running = keptFor(currentSession(), underWay);
  return Object.values(form).some((keys) => keys.some((key) => running.has(key)));
}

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
  const running = keptFor(session, underWay) as Map<string, Promise<Written<Answer>>>;
  const { content } = write.proof;
  const isNew = content !== undefined;
  const key = `${about} ${content ?? ''}`;
  // Only new records correct one another.
  const triedKeys = isNew ? form : {};
  const otherKeys = (triedKeys[about] ?? []).filter((one) => one !== key);
  triedKeys[about] = [key, ...otherKeys];
  const same = running.get(key);
  const changeInTurn = async () => {
    await same?.catch(() => {});
    session.assertMine();
    // What the screen shows may stem from before that one.
    return change(key, same ? { ...source, newest: source.read } : source, write);
  };
  // The same new record joins the one under way; a change waits for its turn.
  const writing = isNew ? (same ?? add(key, otherKeys, source, write)) : changeInTurn();
  running.set(key, writing);
  try {
    const written = await writing;
    delete triedKeys[about];
    return written;
  } finally {
    if (running.get(key) === writing) running.delete(key);
  }
}

/** Changes what is there already. */
async function change<Data, Answer extends object>(
  key: string,
  source: Source<Data>,
  write: GatewayWrite<Data, Answer>,
): Promise<Written<Answer>> {
  const { proof } = write;
  const shown = source.data;
  const earlier = unclearNow<Data>().get(key);
  const now = earlier ? await findOut(earlier, source) : await readFirst(source, write);

  let before = earlier ? earlier.before : (shown ?? now);
  // The screen may show what stood before a colleague's step, or before this very one.
  if (now !== undefined && (earlier || now !== shown)) {
    // Whoever presses again knows what it shows by now: only what came after that overtakes them.
    if (proof.judge(now, before) === 'overtaken') before = shown ?? before;
    const done = settle({ key, proof, before }, now);
    if (done) return done;
  }
  return send({ key, proof, before }, source, () => write.request(now as Data));
}

/**
 * Adds a record. What its form has sent before may have arrived after all: this very record, or an
 * outdated one, from before the form was changed.
 */
async function add<Data, Answer extends object>(
  key: string,
  otherKeys: readonly string[],
  source: Source<Data>,
  write: GatewayWrite<Data, Answer>,
): Promise<Written<Answer>> {
  const { proof, correct } = write;
  const tries = [key, ...otherKeys].flatMap((one) => unclearNow<Data>().get(one) ?? []);
  if (!tries[0]) {
    const before = await readFirst(source, write);
    return send({ key, proof, before }, source, () => write.request(before as Data));
  }

  const now = await findOut(tries[0], source);
  const earlier = tries.find((one) => one.key === key);
  const outdated = tries.find((one) => one !== earlier && madeBy(one, now) !== undefined);
  const id = outdated && madeBy(outdated, now);
  // A list leaves out some of what was filled in: a record that is like both is the outdated one.
  const isOutdated = (one: Unclear<Data>) => id !== undefined && madeBy(one, now) === id;
  const done = earlier && !isOutdated(earlier) && settle(earlier, now);
  // An outdated record that is there as well can still be corrected.
  if (done && !outdated) tries.forEach(forget);
  if (done) return done;

  if (!outdated) {
    const before = earlier ? earlier.before : now;
    return send({ key, proof, before }, source, () => write.request(now as Data), tries);
  }
  if (id && correct) {
    const correction = { key, proof: corrected(outdated, id, proof), before: outdated.before };
    return { ...(await send(correction, source, () => correct(id), tries)), id };
  }
  tries.filter(isOutdated).forEach(forget);
  throw sentUnchanged();
}

/** Where the answer gets lost, the data tell what became of it. When it is done, `tries` are forgotten. */
async function send<Data, Answer extends object>(
  own: Unclear<Data>,
  source: Source<Data>,
  request: () => Promise<Answer>,
  tries: readonly Unclear<Data>[] = [],
): Promise<Written<Answer>> {
  const session = currentSession();
  const unclearOnes = unclearNow<Data>();
  const { key, proof } = own;
  const isRetry = unclearOnes.has(key);
  let written: Written<Answer> | undefined;
  try {
    const answer: Answer & { data?: object } = await answered(request());
    // The form may go on with the record, which only the list tells then.
    const isBare = proof.content !== undefined && Object.keys(answer).length === 0;
    const findId = (after: Data) => madeBy(own, after) ?? '';
    const id = isBare ? await look(source).then(findId, () => '') : idOf(answer.data);
    written = { answer, id };
  } catch (failure) {
    // A retry may be refused because the first one has arrived meanwhile.
    if (!session.stillMine() || (isRefusal(failure) && !isRetry)) throw failure;
    unclearOnes.set(key, own);
    written = settle(own, await findOut(own, source), !isRefusal(failure));
    if (!written) {
      own.isMissing = true;
      if (isRefusal(failure) || proof.isGuess) forget(own);
      throw failure;
    }
  }
  [own, ...tries].forEach((one) => unclearOnes.delete(one.key));
  return written;
}

/** What the data say before anything is sent; undefined where the gateway can't list them. */
async function readFirst<Data, Answer>(
  source: Source<Data>,
  { proof, onNewest }: GatewayWrite<Data, Answer>,
): Promise<Data | undefined> {
  const session = currentSession();
  // What a form read when it opened can't tell that a change is there already.
  const mustReadAnew = onNewest || (proof.content === undefined && source.data === undefined);
  try {
    return await (mustReadAnew ? source.read() : source.newest());
  } catch (failure) {
    // A gateway that can't list may still take the record; one that is out of reach can't.
    const { status } = (failure ?? {}) as { status?: unknown };
    if (onNewest || (!status && failureKindOf(failure) !== 'refused')) throw failure;
    return undefined;
  } finally {
    session.assertMine();
  }
}

/** What the data say since a write whose outcome is unclear. */
async function findOut<Data>(one: Unclear<Data>, source: Source<Data>): Promise<Data> {
  try {
    return await look(source);
  } catch (failure) {
    if (!isGone(failure)) throw one.isMissing ? failure : unclear();
    // No further press would find out more.
    forget(one);
    throw overtaken();
  }
}

const LOOK_PATIENCE_MS = 20_000;

async function look<Data>(source: Source<Data>): Promise<Data> {
  const session = currentSession();
  const reading = source.read().then((data) => ({ data }));
  const read = await answerOrTimeout(LOOK_PATIENCE_MS, reading).finally(session.assertMine);
  if (!read) throw unclear();
  return read.data;
}

/** Gives what is done, throws what else there is to tell; undefined when it hasn't been done. */
function settle<Data>(one: Unclear<Data>, now: Data, mayBeOurs = false) {
  const { key, proof, before } = one;
  const sent = unclearNow<Data>().get(key);
  const verdict = proof.judge(now, before);
  // Before anything was sent there is no answer to miss.
  if (verdict === 'notDone' || (verdict === 'untold' && !sent)) return undefined;
  forget(one);
  if (verdict === 'done' || (verdict === 'gone' && mayBeOurs)) {
    return { id: proof.findId?.(now, before) ?? '' };
  }
  // What has gone since it was sent may be its own doing, or a colleague's.
  const isAnybodys = verdict === 'gone' && sent && !sent.isMissing;
  throw verdict === 'untold' || isAnybodys ? untellable() : overtaken();
}

const forget = <Data>({ key }: Unclear<Data>) => unclearNow().delete(key);

/** The id of the record that an unclear try has made; empty where the data don't tell ids. */
const madeBy = <Data>({ proof, before }: Unclear<Data>, now: Data): string | undefined =>
  proof.judge(now, before) === 'done' ? (proof.findId?.(now, before) ?? '') : undefined;

/** A correction has arrived once its record is like it, and no longer like the outdated one. */
const corrected = <Data>(outdated: Unclear<Data>, id: string, proof: Proof<Data>): Proof<Data> => ({
  ...proof,
  judge: (now, before) => (madeBy(outdated, now) === id ? 'notDone' : proof.judge(now, before)),
  findId: () => id,
});
