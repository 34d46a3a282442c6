import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { useHold } from './heldScreens';

/**
 * For a screen that nobody may leave half-done. While `isHeld`, whatever would remove it waits, be it the back button
 * or a screen below that leads elsewhere; only the latest counts. Gives the function that carries it out.
 */
export function useHeldRemoval(isHeld: boolean): () => void {
  const { dispatch } = useNavigation();
  const held = useRef<NavigationAction>(undefined);
  useHold(isHeld, ({ data }) => {
    held.current = data.action;
  });

  return () => {
    // It has asked this screen once, and isn't stopped again.
    if (held.current) dispatch(held.current);
    held.current = undefined;
  };
}
