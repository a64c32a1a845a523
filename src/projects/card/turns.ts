import { currentSession } from '../../gateway/currentSession';
import type { Id } from '../../gateway/url';

/**
 * Does one thing after the other, so that no answer is older than the one before it. What still
 * waits when its employee signs out never begins: it would go out as the next one's.
 */
export function turns() {
  let last: Promise<unknown> = Promise.resolve();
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

const ofCards = new Map<string, InTurn>();

/**
 * Those of a card, whichever screen shows it: one that is opened again before its last change has
 * arrived would read the card without it, and then save it away.
 */
export function turnsOf(cardId: Id): InTurn {
  const inTurn = ofCards.get(String(cardId)) ?? turns();
  ofCards.set(String(cardId), inTurn);
  return inTurn;
}
