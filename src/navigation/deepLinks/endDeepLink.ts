import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { type CONSTANTS } from '@/config/constants';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

type Words = (typeof CONSTANTS)['DEEP_LINK_COLLECTIONS'];

/** The link has led somewhere, or nowhere: nobody waits for it any more. */
export function endDeepLink(): void {
  useDeepLinksStore.getState().reset();
  useGlobalStore.getState().setLoading({ show: false });
}

/** For a screen that links lead to: ends a link of this word as soon as the screen is in front. */
export function useDeepLinkEnd(word: Words[keyof Words], onEnd?: () => void): void {
  const isFocused = useIsFocused();
  const hasArrived = useDeepLinksStore(
    ({ startDeepLinksFlow, deepLinkCollection }) => startDeepLinksFlow && deepLinkCollection === word,
  );
  const end = useEffectEvent(() => {
    endDeepLink();
    onEnd?.();
  });

  useEffect(() => {
    if (isFocused && hasArrived) end();
  }, [isFocused, hasArrived]);
}
