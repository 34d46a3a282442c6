export const pause = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Waits for an answer no longer than this; then it fails, and what comes later is nobody's. */
export function withTimeLimit<Result>(milliseconds: number, answer: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const isLate = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The answer took too long')), milliseconds);
  });
  return Promise.race([answer, isLate]).finally(() => clearTimeout(timer));
}
