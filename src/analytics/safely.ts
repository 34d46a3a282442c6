import { notify } from '@/utils/notify';

const reported = new Set<string>();

/** A broken service fails with every event: its first failure says it all. */
function reportOnce(error: unknown): void {
  const message = String(error);
  if (reported.has(message)) return;
  reported.add(message);
  notify(error, 'Send event', 'Analytics');
}

/** What the customer does goes on, whether or not somebody can be told of it. */
export const safely =
  <Args extends unknown[]>(call: (...args: Args) => void) =>
  (...args: Args): void => {
    try {
      call(...args);
    } catch (error) {
      reportOnce(error);
    }
  };

/** The same functions, in the same groups, none of which fails. */
export const allSafely = <Calls extends object>(calls: Calls): Calls =>
  Object.fromEntries(
    Object.entries(calls).map(([name, call]) => [
      name,
      typeof call === 'function' ? safely(call) : allSafely(call),
    ]),
  ) as Calls;
