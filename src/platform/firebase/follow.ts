import { tellRefusal } from './refusals';

const firstPauseMs = 500;
const longestPauseMs = 6000;

/** Takes the path that Google refuses, and its word for why. */
export type OnRefused = (path: string, word: string) => void;

/**
 * Follows something at Google, whose code comes with the first call. A follower that Google refuses is at its end, though
 * the next token may let it in: it begins anew, after growing pauses. Gives the function that ends it.
 */
export function follow(begin: (onRefused: OnRefused) => Promise<() => void>): () => void {
  let pauseMs = firstPauseMs;
  let pause: ReturnType<typeof setTimeout> | undefined;
  let end: (() => void) | undefined;
  let isOver = false;

  const beginLater = (beforehand = () => {}) => {
    if (isOver) return;
    pause = setTimeout(() => {
      beforehand();
      void tryOnce();
    }, pauseMs);
    pauseMs = Math.min(pauseMs * 2, longestPauseMs);
  };
  // Told after the pause: for a moment a customer who has signed out is still followed.
  const onRefused: OnRefused = (path, word) => beginLater(() => tellRefusal(path, word));
  const tryOnce = async () => {
    try {
      end = await begin(onRefused);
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
