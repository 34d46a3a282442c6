import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import Toast from 'react-native-toast-message';

import { CONSTANTS } from '@/config/constants';
import { t, type TextKey } from '@/i18n';
import { followLinks } from '@/platform/links';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { navigationRef } from '../navigationRef';
import { type Screens } from '../routes';
import { useRouteInFront } from '../useRouteInFront';
import { getCollection, waitsForPlace } from './collections';
import { decodedDeepLinkHelper, getDeepLinkSelectedCatalogueIdHelper } from './decoding';
import { endDeepLink } from './endDeepLink';
import { handleTypeOfDeepLinkHelper, type PendingLink } from './routing';
import { isSignInLink } from './useDynamicLinkListener';
import { useLinkCover } from './useLinkCover';
import { useLinkLookups } from './useLinkLookups';

const { DEEP_LINK_COLLECTIONS: words } = CONSTANTS;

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
  const place = { deepLinkCollection: type, deepLinkCollectionId: id, startDeepLinksFlow: true };
  // A link without a word names no place: it only opens the app.
  useDeepLinksStore.setState(type ? { ...origin, ...place } : origin);
}

type Navigate = PendingLink['navigation']['navigate'];

/** Opens a screen that the app has. A link to any other ends where the customer is. */
const navigateWithin = (screens: Screens): Navigate =>
  ((name: string, params?: { screen?: string }) => {
    if ((params?.screen ?? name) in screens)
      (navigationRef.navigate as (name: string, params?: object) => void)(name, params);
    else endDeepLink();
  }) as Navigate;

/**
 * Follows links into the app. A link is kept until the app can open its place: that may take a country, the
 * customer's location, a restaurant and an answer of the back end. The screen that it leads to ends it.
 */
export function useDeepLinks(screens: Screens): void {
  const lookups = useLinkLookups();
  const cache = useQueryClient();
  const routeInFront = useRouteInFront();
  const isNavigationReady = useGlobalStore((state) => state.isNavigationReady);
  const country = useCountriesStore((state) => state.selectedCountry);
  const { selectedCatalogueId, setSelectedCatalogueId } = useCataloguesStore();
  const { isAnonymous, uid } = useAuthStore();
  const link = useDeepLinksStore();
  const { deepLinkCollection: word, deepLinkCollectionId: id, deepLinkCollectionParams: params } = link;
  const { product, category, coupon } = lookups;

  // Nothing may lie over the map while the customer chooses the place on it.
  const isChoosingPlace = Boolean(getCollection(word).needsPlace) && routeInFront === map;
  const isPlaceMissing = useGeoStore((state) => waitsForPlace(word, state));
  const canAskForPlace = isNavigationReady && !!country && map in screens;
  const isAskingForPlace = canAskForPlace && isPlaceMissing && !isChoosingPlace;

  const giveUp = ({ text, queryKey }: NotFound, isTold = true) => {
    void cache.invalidateQueries({ queryKey, refetchType: 'none' });
    if (isTold) Toast.show({ type: 'warning', text1: t(text) });
    endDeepLink();
  };

  /** A link chooses the service once: after that, the customer may choose another one while the link waits. */
  const linkWithService = useRef(params);

  /** The channel that the link wants. Without a word of it, only a menu changes the customer's own. */
  const getWantedCatalogueId = (): string | undefined => {
    const { needsMenu, keepsService } = getCollection(word);
    const isFree = !keepsService && (params?.service || needsMenu);
    return country && isFree
      ? getDeepLinkSelectedCatalogueIdHelper(params?.service, country)
      : selectedCatalogueId;
  };

  const follow = useEffectEvent(() => {
    if (!isNavigationReady || !link.startDeepLinksFlow || !word || !country) return;
    const isCategory = word === words.CATEGORIES_DEEP_LINK;
    const isProduct = word === words.PRODUCT_DETAILS_DEEP_LINK;
    if (isCategory && !id) return giveUp(notFound.category);
    if (isProduct && !id) return giveUp(notFound.product);

    if (linkWithService.current !== params) {
      const wantedCatalogueId = getWantedCatalogueId();
      if (!wantedCatalogueId) return;
      linkWithService.current = params;
      // What has been looked up so far belongs to the other service.
      if (wantedCatalogueId !== selectedCatalogueId) return setSelectedCatalogueId(wantedCatalogueId);
    }
    if (isCategory && category.isInVain) return giveUp(notFound.category);
    if (isProduct && product.isInVain) return giveUp(notFound.product);

    if (isPlaceMissing && !canAskForPlace) return endDeepLink();
    if (isPlaceMissing || isChoosingPlace) return;

    const isCoupon = word === words.QR_COUPON_DETAILS_DEEP_LINK;
    if (isCoupon && (!uid || coupon.isRunning)) return;
    handleTypeOfDeepLinkHelper({
      ...link,
      navigation: { navigate: navigateWithin(screens) },
      selectedCatalogueId,
      externalProductId: product.found,
      category: category.found?.category,
      index: category.found?.index,
      isAnonymous,
    });
    // The list of coupons invites a customer without an account to sign in, and ends the link itself.
    const isInvited = isAnonymous && id;
    if (isCoupon && !coupon.found && !isInvited) giveUp(notFound.coupon, !isAnonymous);
  });

  useEffect(() => followLinks(takeLink), []);
  useEffect(
    () => follow(),
    [
      word,
      id,
      params,
      link.startDeepLinksFlow,
      isNavigationReady,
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
      category.found?.index,
      category.isInVain,
    ],
  );
  useEffect(() => {
    // The home screen is where the customer is asked, and only while it is in front.
    if (isAskingForPlace) navigationRef.navigate('Home');
    useGeoStore.getState().setIsLocationUserModalVisible(isAskingForPlace);
  }, [isAskingForPlace]);
  useLinkCover(lookups, isChoosingPlace);
}
