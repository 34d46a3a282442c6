import { useEffect, useEffectEvent } from 'react';

import { onBackButton } from '@/platform/backButton';

/**
 * While something lies over the screens, the phone's back button belongs to it: it closes what may be closed, and
 * never moves the screens that nobody sees.
 */
export function useBackButton(isOpen: boolean, close?: () => void): void {
  const press = useEffectEvent(() => close?.());
  useEffect(() => {
    if (!isOpen) return;
    return onBackButton(() => {
      press();
      return true;
    });
  }, [isOpen]);
}
