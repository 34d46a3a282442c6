import { useEffect, useSyncExternalStore } from 'react';

let held = 0;
const listeners = new Set<() => void>();

function change(step: 1 | -1): void {
  held += step;
  listeners.forEach((tell) => tell());
}

/** Whether a screen is open that nobody may be taken away from, perhaps below another one. */
export const isScreenHeld = (): boolean => held > 0;

export const useIsScreenHeld = () =>
  useSyncExternalStore((tell) => {
    listeners.add(tell);
    return () => listeners.delete(tell);
  }, isScreenHeld);

/** For a screen that prevents its removal: links wait as long as it does. */
export function useHold(isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld) return;
    change(1);
    return () => change(-1);
  }, [isHeld]);
}
