const firstPauseMs = 500;
const longestPauseMs = 6000;

/**
 * Follows something at Google, whose code comes with the first call. A follower that Google refuses is at its end, though
 * the next token may let it in: it begins anew, after growing pauses. Gives the function that ends it.
 */
export function follow(begin: (onRefused: () => void) => Promise<() => void>): () => void {
  let pauseMs = firstPauseMs;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let end: (() => void) | undefined;
  let isOver = false;

  const beginLater = () => {
    if (!isOver) pause = setTimeout(tryOnce, pauseMs);
    pauseMs = Math.min(pauseMs * 2, longestPauseMs);
  };
  const tryOnce = async () => {
    try {
      end = await begin(beginLater);
      if (isOver) end();
    } catch {
      beginLater();
    }
  };
  void tryOnce();

  return () => {
    isOver = true;
    clearTimeout(pause);
    end?.();
  };
}
