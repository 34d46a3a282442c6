import { type CategoryWithProducts } from '@crunvo/records';
import { type NavigationContainerRef } from '@react-navigation/native';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { readText } from '@/platform/storage';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { type DeepLinkParams, useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { leaveBreadcrumb, notify } from '@/utils/notify';

import { isScreenHeld } from '../heldScreens';
import { type Routes } from '../routes';
import { waitsForOrder } from './collections';
import { endDeepLink } from './endDeepLink';

type Navigation = Pick<NavigationContainerRef<Routes>, 'navigate'>;

/** A link on its way, with what has been found out about the place it names. */
export interface PendingLink {
  deepLinkCollection: string | undefined;
  deepLinkCollectionId: string | undefined;
  deepLinkCollectionParams: DeepLinkParams | undefined;
  navigation: Navigation;
  selectedCatalogueId: string | undefined;
  externalProductId: string | undefined;
  category: CategoryWithProducts | undefined;
  index: number | undefined;
  isAnonymous: boolean | undefined;
}

type Open = (navigation: Navigation, link: PendingLink) => void;

const { DEEP_LINK_COLLECTIONS: words, DEEP_LINK_PRODUCT_CATEGORY, STORAGE } = CONSTANTS;

/** The cart is given this time to be read before a coupon is redeemed in it. */
const cartAfterMs = 2000;

const toNumber = (id: string | undefined) => Number(id) || undefined;

/** Each link has a record of its own, so that what was begun for an earlier one can see that it is over. */
function isStillPending({ deepLinkCollectionParams }: PendingLink): boolean {
  const pending = useDeepLinksStore.getState();
  return pending.startDeepLinksFlow && pending.deepLinkCollectionParams === deepLinkCollectionParams;
}

/** A product menu of one category after the other, or the older one with all categories on a page. */
async function readHasCategoriesLayout(): Promise<boolean> {
  const layout = await readText(STORAGE.DEFAULT_LAYOUT).catch(() => undefined);
  return layout === 'false';
}

async function openCategory(navigation: Navigation, link: PendingLink): Promise<void> {
  const { category, index } = link;
  if (!category) return;
  const hasCategoriesLayout = await readHasCategoriesLayout();
  if (!isStillPending(link)) return;
  // What is hidden has no section there.
  if (hasCategoriesLayout && index !== undefined) navigation.navigate('CategoriesHome', { index });
  else {
    const params = { category, index };
    navigation.navigate('HomeNavigator', { screen: 'ProductsHome', params, initial: false });
  }
}

const openProduct: Open = (navigation, { externalProductId }) => {
  if (!externalProductId) return;
  // The loading page stays until the product can be shown.
  useDeepLinksStore.getState().reset();
  navigation.navigate('ProductDetail', {
    productId: externalProductId,
    category: DEEP_LINK_PRODUCT_CATEGORY,
    isFromDeepLink: true,
  });
};

let linkOfCart: DeepLinkParams | undefined;

/** A link is routed again and again until its screen ends it; the cart is opened for it once. */
function openCartWithCoupon(navigation: Navigation, link: PendingLink): void {
  const { deepLinkCollectionId: couponCode, selectedCatalogueId: channelId } = link;
  if (linkOfCart === link.deepLinkCollectionParams) return;
  linkOfCart = link.deepLinkCollectionParams;
  setTimeout(() => {
    // Whoever has become busy meanwhile is led there afterwards.
    const isBusy = isScreenHeld() || waitsForOrder(link.deepLinkCollection, useCheckoutStore.getState());
    if (isBusy) linkOfCart = undefined;
    else if (isStillPending(link)) navigation.navigate('ShoppingCart', { couponCode, channelId });
  }, cartAfterMs);
}

function openBenefits(navigation: Navigation, { deepLinkCollectionParams }: PendingLink): void {
  const isPickUp = deepLinkCollectionParams?.service === 'pickup';
  navigation.navigate('CouponBenefitList', {
    couponCatalogue: isPickUp ? 'express' : 'delivery',
    title: isPickUp ? t('coupons.express') : t('common.delivery'),
    couponCategoryId: 0,
  });
}

const openByWord: Record<(typeof words)[keyof typeof words], Open> = {
  [words.LAUNCH_DEEP_LINK]: (navigation) => navigation.navigate('Home'),
  [words.MENU_DEEP_LINK]: (navigation) => navigation.navigate('CategoriesHome'),
  [words.CATEGORIES_DEEP_LINK]: (navigation, link) => void openCategory(navigation, link),
  [words.PRODUCT_DETAILS_DEEP_LINK]: openProduct,
  [words.COUPONS_DEEP_LINK]: (navigation, link) =>
    link.deepLinkCollectionId ? openCartWithCoupon(navigation, link) : openBenefits(navigation, link),
  [words.QR_COUPON_DETAILS_DEEP_LINK]: (navigation, { isAnonymous, deepLinkCollectionId }) => {
    const couponId = isAnonymous ? undefined : toNumber(deepLinkCollectionId);
    navigation.navigate('CouponsCategoryList', couponId ? { couponId } : undefined);
  },
  [words.QR_COUPONS_LIST_DEEP_LINK]: (navigation, { deepLinkCollectionId }) => {
    const couponCategoryId = toNumber(deepLinkCollectionId);
    if (couponCategoryId) navigation.navigate('Coupons', { title: '', coupons: [], couponCategoryId });
    else navigation.navigate('CouponsCategoryList');
  },
  [words.PROFILE_DEEP_LINK]: (navigation) => navigation.navigate('ProfileNavigator', { screen: 'Profile' }),
  [words.CART_DEEP_LINK]: (navigation) => navigation.navigate('ShoppingCart'),
  [words.PAYMENT_REDIRECT_DEEP_LINK]: (navigation) =>
    navigation.navigate('SendingOrder', { redirected: true }),
};

/** A link whose place the app doesn't know leads nowhere, and nobody waits for it. */
function giveUp(word: string): void {
  leaveBreadcrumb(word);
  notify(`Deep link collection ${word} is not mapped`, 'handleTypeOfDeepLinkHelper', 'useDeepLinks.helpers');
  endDeepLink();
}

/**
 * Opens the place that a link names, as soon as what it needs is there. May be called again until the screen
 * that it opens has ended the link.
 */
export function handleTypeOfDeepLinkHelper(link: PendingLink): void {
  const { navigation, deepLinkCollection = '', deepLinkCollectionId, selectedCatalogueId } = link;
  if (!(deepLinkCollection || deepLinkCollectionId) || !selectedCatalogueId) return;
  if (Object.hasOwn(openByWord, deepLinkCollection))
    openByWord[deepLinkCollection as keyof typeof openByWord](navigation, link);
  else giveUp(deepLinkCollection);
}
