export function pause(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/** The answer, or nothing when it takes too long. Only the waiting stops: the work goes on. */
export function answerOrTimeout<T>(
  ms: number,
  answer: Promise<T> | undefined,
): Promise<T | undefined> {
  if (!answer) return Promise.resolve(undefined);
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(undefined), ms);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
