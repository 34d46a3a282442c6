import { useEffect, useEffectEvent } from 'react';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { getCollection } from './collections';
import { type LinkLookups } from './lookups';

const { DEEP_LINK_COLLECTIONS: words } = CONSTANTS;

/** What the link is waiting for, where that is worth telling. */
function getWaitingText(word: string | undefined, lookups: LinkLookups, isPlaceKnown: boolean) {
  switch (word) {
    case words.PRODUCT_DETAILS_DEEP_LINK:
      return t(lookups.product.isRunning ? 'loading.generalMessage' : 'loading.lookingForAddress');
    case words.CATEGORIES_DEEP_LINK:
      return lookups.category.isRunning ? t('loading.lookingForStore') : '';
    case words.MENU_DEEP_LINK:
      return isPlaceKnown ? '' : t('loading.lookingForAddress');
    default:
      return undefined;
  }
}

/**
 * Covers the app with the loading page while a link is on its way. The screen that the link leads to takes the
 * page down, so each step here looks at what is pending now, not at what was when the app was last drawn.
 */
export function useLinkCover(lookups: LinkLookups, isScreenNeeded: boolean): void {
  const { deepLinkCollection: word, startDeepLinksFlow } = useDeepLinksStore();
  const isPlaceKnown = useGeoStore((state) => Boolean(state.selectedLocation));
  const hasCountry = useCountriesStore((state) => Boolean(state.selectedCountry));
  const hasStore = useStoresStore((state) => Boolean(state.selectedStore));
  const { isSearchingStores } = lookups;
  const text = getWaitingText(word, lookups, isPlaceKnown);

  useEffect(() => {
    if (text === undefined) return;
    useGlobalStore.getState().setLoading((loading) => ({ show: Boolean(loading?.show), text }));
  }, [word, text]);

  /** Without a restaurant nothing can be looked up: the customer has to see the app to choose one. */
  const isStranded = () => hasCountry && !isSearchingStores && !useStoresStore.getState().selectedStore;

  const uncover = useEffectEvent(() => {
    const isPending = useDeepLinksStore.getState().startDeepLinksFlow;
    if (isPending && isStranded()) useGlobalStore.getState().setLoading({ show: false });
  });
  useEffect(() => uncover(), [isSearchingStores, hasStore]);

  const cover = useEffectEvent(() => {
    const pending = useDeepLinksStore.getState();
    if (!pending.startDeepLinksFlow || getCollection(pending.deepLinkCollection).opensUncovered) return;
    const show = !isScreenNeeded && !isStranded();
    useGlobalStore.getState().setLoading(show ? { show, text: t('loading.generalMessage') } : { show });
  });
  useEffect(() => cover(), [word, startDeepLinksFlow, isScreenNeeded]);
}
