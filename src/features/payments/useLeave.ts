import { useEffect, useEffectEvent } from 'react';

/** Tells once that a screen is gone: by its own way back, with the whole stack, or with its customer. */
export function useLeave(onLeave: () => void): void {
  const leave = useEffectEvent(onLeave);
  useEffect(() => () => leave(), []);
}
