import { type CartLocator, takeUnits } from '@crunvo/cart-engine';
import { type ConfiguredProduct } from '@crunvo/products';
import {
  type Benefit,
  type Cart,
  type Category,
  type ShippingCost,
  type Store,
  type SuggestionSource,
} from '@crunvo/records';
import Toast from 'react-native-toast-message';

import {
  events,
  logAddProductToCartUtility,
  logAddToCart2,
  logApplyBenefitUtility,
  logBrazeAddToCartUtility,
  logBrazeApplyBenefitUtility,
} from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import {
  addProduct,
  createShoppingCart,
  deleteShoppingCart,
  getShoppingCart,
  replaceProduct,
} from '@/platform/cartEngine';
import { leadCart } from '@/services/cart/ownCart';
import { isStillHere } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { applyBenefitProductHelper, getBenefitOfShoppingCartUtility, isFromOtherCountry } from '@/utils/cart';

/** What the customer wants to have in the cart, and whose cart it is. */
export interface CartWish {
  owner: CartLocator;
  store: Store;
  /** One unit, as it was configured. */
  product: ConfiguredProduct;
  amount: number;
  comment: string;
  category?: Category;
  suggestionSource?: SuggestionSource;
  shippingCost: ShippingCost | null;
  /** The same for each press until one of them is answered. */
  attempt: string;
}

/** The fields that an edited line may have changed, as its event names them. */
export const addToCartField = ['amount', 'questionAndAnswers'];

/** The engine knows whether there is a cart; the app's copy may still be on its way. */
async function findOrCreateCart({ owner, store, shippingCost }: CartWish): Promise<Cart | undefined> {
  const cart = await getShoppingCart(owner);
  if (cart && !isFromOtherCountry(cart, store)) return cart;
  if (cart) await deleteShoppingCart(owner);
  const { lat = 0, lng = 0 } = useGeoStore.getState().selectedLocation ?? {};
  await createShoppingCart(owner, {
    name: owner.shoppingCartName,
    channelId: Number(useCataloguesStore.getState().selectedCatalogueId),
    shippingCost,
    latitude: lat,
    longitude: lng,
  });
  return getShoppingCart(owner);
}

/** The customer's cart, which goes with what is selected here. */
async function openCart(wish: CartWish): Promise<Cart | undefined> {
  const cart = await findOrCreateCart(wish);
  if (cart) leadCart(cart);
  return cart;
}

function logAddition({ product, store, amount, category, suggestionSource }: CartWish, cart?: Cart): void {
  const workflow = useCataloguesStore.getState().selectedCatalogue.name;
  const { storeId, storeName } = store;
  logAddProductToCartUtility({ product, store, amount, workflow, category, isCoupon: false });
  logAddToCart2({
    product,
    workflow,
    category,
    amount,
    suggestionSource,
    visitorType: useGlobalStore.getState().visitorType,
    deepLinkCollectionParams: useDeepLinksStore.getState().deepLinkCollectionParams,
    storeName,
    storeId,
  });
  logBrazeAddToCartUtility(product, store, cart?.id, false, workflow, cart);
}

/** Puts a new line into the cart, or lets an equal one grow. */
export async function putProduct(wish: CartWish): Promise<void> {
  const { owner, store, amount, comment, category = {}, suggestionSource, attempt } = wish;
  const cart = await openCart(wish);
  const product = { ...wish.product, category, ...(suggestionSource && { suggestionSource }) };
  useGlobalStore.getState().setSuggestionSource(suggestionSource);
  await addProduct(product, { ...owner, amount, store, comment, attempt });
  if (!isStillHere(owner.customerId)) return;
  useShoppingCartStore.getState().setProductWereAdded(takeUnits(product, amount));
  logAddition({ ...wish, product }, cart);
}

/** Puts an edited line in the place of what it was. */
export async function replaceLine(wish: CartWish): Promise<void> {
  const { owner, store, product, amount, comment, attempt } = wish;
  const cart = await openCart(wish);
  await replaceProduct(product, { ...owner, amount, store, comment, attempt });
  if (!cart) return;
  events.shoppingCart.logUpdateProductInCart({
    cartId: cart.id,
    cartName: cart.name,
    product: takeUnits(product, amount),
    store,
    fields: addToCartField,
    contentType: CONSTANTS.TESSAL.CONTENT_TYPE,
  });
}

/** Puts the gift of a benefit into the cart, together with the benefit. */
export async function putGift(wish: CartWish, benefit: Benefit): Promise<void> {
  const { owner, store, comment, category = {} } = wish;
  const cart = await openCart(wish);
  const replaced = getBenefitOfShoppingCartUtility(cart);
  const product = { ...wish.product, category, comment };
  await applyBenefitProductHelper({
    store,
    benefitId: benefit.benefitId,
    product,
    isAnonymous: owner.anonymous,
    customerId: owner.customerId,
    shoppingCart: cart,
  });
  if (replaced && replaced.benefitId !== benefit.benefitId)
    Toast.show({ type: 'success', text1: t('coupons.benefitReplaced') });
  logAddition({ ...wish, product }, cart);
  logApplyBenefitUtility(benefit);
  logBrazeApplyBenefitUtility(benefit);
}
