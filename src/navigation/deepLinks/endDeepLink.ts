import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { type CONSTANTS } from '@/config/constants';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { waitsForPlace } from './collections';

type Words = (typeof CONSTANTS)['DEEP_LINK_COLLECTIONS'];

/** The link has led somewhere, or nowhere: nobody waits for it any more. */
export function endDeepLink(): void {
  useDeepLinksStore.getState().reset();
  useGlobalStore.getState().setLoading({ show: false });
}

/**
 * For a screen that links lead to: ends a link of this word as soon as the screen is in front, unless the
 * customer still has to say where they are. A screen that shows one of many things tells when it `isThere`.
 */
export function useDeepLinkEnd(word: Words[keyof Words], onEnd?: () => void, isThere = true): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const hasArrived = useDeepLinksStore(
    ({ startDeepLinksFlow, isPlaceOpen, deepLinkCollection }) =>
      startDeepLinksFlow && isPlaceOpen && deepLinkCollection === word,
  );
  const isWaiting = useGeoStore((state) => waitsForPlace(word, state));
  const end = useEffectEvent(() => {
    endDeepLink();
    onEnd?.();
  });

  useEffect(() => {
    // A screen that the link has just covered hears of it a moment later.
    if (isFocused && navigation.isFocused() && hasArrived && !isWaiting && isThere) end();
  }, [navigation, isFocused, hasArrived, isWaiting, isThere]);
}
