import { CONSTANTS } from '@/config/constants';
import { type CheckoutState, hasOrderInHand } from '@/stores/useCheckoutStore';
import { type GeoState, isPlaceMissing } from '@/stores/useGeoStore';

const words = CONSTANTS.DEEP_LINK_COLLECTIONS;

interface Collection {
  /** The place can only be shown once it is known where the customer is. */
  needsPlace?: true;
  /** It shows products, so there has to be a service to order them with. */
  needsMenu?: true;
  /** The customer sees the app at once, not a loading page. */
  opensUncovered?: true;
  /** It belongs to the order that is being paid, which keeps its service. All other links wait for that order. */
  isOfPayment?: true;
}

const collections: Record<(typeof words)[keyof typeof words], Collection> = {
  [words.LAUNCH_DEEP_LINK]: { needsPlace: true, opensUncovered: true },
  [words.PRODUCT_DETAILS_DEEP_LINK]: { needsPlace: true, needsMenu: true },
  [words.CATEGORIES_DEEP_LINK]: { needsPlace: true, needsMenu: true },
  [words.MENU_DEEP_LINK]: { needsPlace: true, needsMenu: true },
  [words.COUPONS_DEEP_LINK]: {},
  [words.QR_COUPON_DETAILS_DEEP_LINK]: {},
  [words.QR_COUPONS_LIST_DEEP_LINK]: {},
  [words.PROFILE_DEEP_LINK]: {},
  [words.CART_DEEP_LINK]: {},
  [words.PAYMENT_REDIRECT_DEEP_LINK]: { opensUncovered: true, isOfPayment: true },
};

const isCollection = (word: string): word is keyof typeof collections => Object.hasOwn(collections, word);

/** What has to be there before a link of this word can be followed. An unknown word needs nothing. */
export const getCollection = (word = ''): Collection => (isCollection(word) ? collections[word] : {});

/** Whether a link of this word has to wait until the customer has said where they are. */
export const waitsForPlace = (word: string | undefined, place: GeoState) =>
  Boolean(getCollection(word).needsPlace) && isPlaceMissing(place);

/** Nobody is taken away from an order that is being sent or paid. */
export const waitsForOrder = (word: string | undefined, checkout: CheckoutState): boolean =>
  hasOrderInHand(checkout) && !getCollection(word).isOfPayment;
