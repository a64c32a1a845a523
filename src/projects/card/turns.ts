import { currentSession } from '../../gateway/currentSession';
import type { Id } from '../../gateway/url';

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

const lastWrites = new Map<string, Promise<unknown>>();

/**
 * The turns of a card on one screen. They begin after what an earlier screen still writes: the card
 * would be read without it, and then saved over it.
 */
export function turnsOf(cardId: Id) {
  const inTurn = turns(lastWrites.get(String(cardId)));
  const write: InTurn = (work) => {
    const written = inTurn(work);
    lastWrites.set(
      String(cardId),
      written.catch(() => {}),
    );
    return written;
  };
  return { read: inTurn, write };
}
