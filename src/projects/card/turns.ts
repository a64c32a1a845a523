import { currentSession } from '../../gateway/currentSession';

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
