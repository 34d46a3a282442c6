let lastStep: Promise<unknown> = Promise.resolve();

/** One after the other: the registration of who has left is gone before that of the next customer begins. */
export function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = lastStep.then(step);
  lastStep = result.catch(() => {});
  return result;
}
