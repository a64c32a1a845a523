import { currentSession } from '../gateway/currentSession';
import type { Id } from '../gateway/url';

/**
 * Does one thing after the other, so that no answer is older than the one before it. What still
 * waits when its employee signs out never begins: it would go out as the next one's.
 */
export function turns(last: Promise<unknown> = Promise.resolve()) {
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const session = currentSession();
    const turn = last.then(() => {
      session.assertMine();
      return work();
    });
    last = turn.catch(() => {});
    return turn;
  };
}

export type InTurn = ReturnType<typeof turns>;

let writes = newWrites();

function newWrites() {
  return { session: currentSession(), ends: new Map<string, Promise<unknown>>() };
}

/** The next employee doesn't wait for what the last one still sends. */
function ownWrites() {
  if (!writes.session.stillMine()) writes = newWrites();
  return writes.ends;
}

/** What is read in turn of this card or board from now on, on whichever screen, waits for `write`. */
export function underWay<Result>(id: Id, write: Promise<Result>): Promise<Result> {
  const ends = ownWrites();
  const earlier = ends.get(String(id));
  ends.set(
    String(id),
    write.catch(() => {}).then(() => earlier),
  );
  return write;
}

/**
 * The turns of a card or board on one screen. They begin after what is still being written to it: it
 * would be read without that, and then saved over it or sent anew.
 */
export function turnsOf(id: Id) {
  const inTurn = turns(ownWrites().get(String(id)));
  const write: InTurn = (work) => underWay(id, inTurn(work));
  return { read: inTurn, write };
}
