/** Does one thing after the other, so that no answer is older than the one before it. */
export function turns() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: () => Promise<Result>): Promise<Result> => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}

export type InTurn = ReturnType<typeof turns>;
