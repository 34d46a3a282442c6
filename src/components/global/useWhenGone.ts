import { useEffect, useEffectEvent } from 'react';

/** Tells once that a screen is gone: by its own way back, with the whole stack, or with its customer. */
export function useWhenGone(tell: () => void): void {
  const tellLast = useEffectEvent(tell);
  useEffect(() => () => tellLast(), []);
}
