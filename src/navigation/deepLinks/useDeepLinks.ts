import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import Toast from 'react-native-toast-message';

import { t, type TextKey } from '@/i18n';
import { followLinks } from '@/platform/links';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { useIsScreenHeld } from '../heldScreens';
import { navigationRef } from '../navigationRef';
import { useRouteInFront } from '../useRouteInFront';
import { getCollection, waitsForOrder, waitsForPlace } from './collections';
import { decodedDeepLinkHelper } from './decoding';
import { endDeepLink } from './endDeepLink';
import { getNextStep } from './nextStep';
import { handleTypeOfDeepLinkHelper, type PendingLink } from './routing';
import { isSignInLink } from './useDynamicLinkListener';
import { useLinkCover } from './useLinkCover';
import { useLinkLookups } from './useLinkLookups';

/** Where customers say where they are who don't let the phone do so. */
const map = 'ChooseLocationMap';

interface NotFound {
  text: TextKey;
  /** Answers that are asked for anew when the link is opened again. */
  queryKey: string[];
}

const notFound = {
  category: { text: 'deepLinks.categoryNotFound', queryKey: ['categories', 'products'] },
  product: { text: 'deepLinks.productNotFound', queryKey: ['products', 'externalId'] },
  coupon: { text: 'deepLinks.couponNotFound', queryKey: ['couponsDetail'] },
} satisfies Record<string, NotFound>;

/** Makes a link the pending one, in place of any other. */
function takeLink(link: string): void {
  // The way back from Google's own sign-in page.
  if (link.includes('googleusercontent') || isSignInLink(link)) return;
  const decoded = decodedDeepLinkHelper(link);
  if (!decoded) return;
  const { type, id, params } = decoded;
  const origin = { deepLinkCollectionParams: params, deepLinkOrigin: params.origin };
  const place = {
    deepLinkCollection: type,
    deepLinkCollectionId: id,
    startDeepLinksFlow: true,
    isPlaceOpen: false,
  };
  // A link without a word names no place: it only opens the app.
  useDeepLinksStore.setState(type ? { ...origin, ...place } : origin);
}

type Navigate = PendingLink['navigation']['navigate'];

const navigate = ((name: string, params?: object) => {
  (navigationRef.navigate as (name: string, params?: object) => void)(name, params);
  useDeepLinksStore.getState().setIsPlaceOpen(true);
}) as Navigate;

/**
 * Follows links into the app. A link is kept until the app can open its place: that may take a country, the
 * customer's location, a restaurant and an answer of the back end. The screen that it leads to ends it.
 */
export function useDeepLinks(): void {
  const lookups = useLinkLookups();
  const cache = useQueryClient();
  const routeInFront = useRouteInFront();
  const isNavigationReady = useGlobalStore((state) => state.isNavigationReady);
  const country = useCountriesStore((state) => state.selectedCountry);
  const { selectedCatalogueId, setSelectedCatalogueId, setIsCatalogueChosen } = useCataloguesStore();
  const { isAnonymous, uid } = useAuthStore();
  const link = useDeepLinksStore();
  const { deepLinkCollection: word, deepLinkCollectionId: id, deepLinkCollectionParams: params } = link;
  const { product, category, coupon } = lookups;

  const isOrderFirst = useCheckoutStore((checkout) => waitsForOrder(word, checkout));
  const isBusy = useIsScreenHeld() || isOrderFirst;
  const canNavigate = isNavigationReady && !isBusy;

  // Nothing may lie over the map while the customer chooses the place on it.
  const isChoosingPlace = Boolean(getCollection(word).needsPlace) && routeInFront === map;
  const isPlaceMissing = useGeoStore((state) => waitsForPlace(word, state));
  const canAskForPlace = canNavigate && !!country;
  const isAskingForPlace = canAskForPlace && isPlaceMissing && !isChoosingPlace;

  const giveUp = ({ text, queryKey }: NotFound, isTold = true) => {
    void cache.invalidateQueries({ queryKey, refetchType: 'none' });
    if (isTold) Toast.show({ type: 'warning', text1: t(text) });
    endDeepLink();
  };

  /** The params of the last link that has chosen its service. */
  const linkWithService = useRef(params);

  const follow = useEffectEvent(() => {
    const getStep = () =>
      getNextStep({
        link,
        lookups,
        canNavigate,
        country,
        hasChosenService: linkWithService.current === params,
        place: isPlaceMissing ? 'missing' : isChoosingPlace ? 'beingChosen' : 'known',
        canAskForPlace,
        uid,
        isAnonymous,
      });
    let step = getStep();
    if (step.type === 'chooseService' || step.type === 'keepService') {
      linkWithService.current = params;
      if (step.type === 'chooseService') {
        // What has been looked up so far belongs to the other service.
        if (step.catalogueId !== selectedCatalogueId) return setSelectedCatalogueId(step.catalogueId);
        setIsCatalogueChosen(true);
      }
      step = getStep();
    }
    if (step.type === 'giveUp') return giveUp(notFound[step.missing]);
    if (step.type === 'end') return endDeepLink();
    if (step.type !== 'open') return;
    handleTypeOfDeepLinkHelper({
      ...link,
      navigation: { navigate },
      selectedCatalogueId,
      externalProductId: product.found,
      category: category.found?.category,
      index: category.found?.index,
      isAnonymous,
    });
    if (step.isInVain) giveUp(notFound.coupon, !isAnonymous);
  });

  useEffect(() => followLinks(takeLink), []);
  useEffect(
    () => follow(),
    [
      word,
      id,
      params,
      link.startDeepLinksFlow,
      canNavigate,
      country,
      selectedCatalogueId,
      isPlaceMissing,
      isChoosingPlace,
      uid,
      isAnonymous,
      coupon.found,
      coupon.isRunning,
      product.found,
      product.isInVain,
      category.found?.category,
      category.isInVain,
    ],
  );
  useEffect(() => {
    // The home screen is where the customer is asked, and only while it is in front.
    if (isAskingForPlace) navigationRef.navigate('Home');
    useGeoStore.getState().setIsLocationUserModalVisible(isAskingForPlace);
  }, [isAskingForPlace]);
  useLinkCover(lookups, isChoosingPlace || isBusy);
}
