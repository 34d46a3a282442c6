import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';

import { createFieldStore } from '@/stores/createFieldStore';

/** How many screens are open that nobody may be taken away from, perhaps below others. */
const useHeldScreens = createFieldStore({ count: 0 });

const isHeldAnywhere = ({ count }: { count: number }) => count > 0;

export const isScreenHeld = (): boolean => isHeldAnywhere(useHeldScreens.getState());

export const useIsScreenHeld = (): boolean => useHeldScreens(isHeldAnywhere);

/** Prevents the removal of a screen, and tells what would have removed it. Links wait as long as it is held. */
export function useHold(
  isHeld: boolean,
  onRemoval: (removal: { data: { action: NavigationAction } }) => void,
) {
  usePreventRemove(isHeld, onRemoval);
  useEffect(() => {
    if (!isHeld) return;
    const { setCount } = useHeldScreens.getState();
    setCount((count) => count + 1);
    return () => setCount((count) => count - 1);
  }, [isHeld]);
}
