import { CONSTANTS } from '@/config/constants';

import { type ScreenName, type Screens } from '../routes';

const words = CONSTANTS.DEEP_LINK_COLLECTIONS;

interface Collection {
  /** The screen that a link of this word leads to. */
  opens: ScreenName;
  /** The place can only be shown once it is known where the customer is. */
  needsPlace?: true;
  /** It shows products, so there has to be a service to order them with. */
  needsMenu?: true;
  /** The customer sees the app at once, not a loading page. */
  opensUncovered?: true;
  /** The order that is being paid keeps its service, whatever the link says. */
  keepsService?: true;
}

const collections: Record<(typeof words)[keyof typeof words], Collection> = {
  [words.LAUNCH_DEEP_LINK]: { opens: 'Home', needsPlace: true, opensUncovered: true },
  [words.PRODUCT_DETAILS_DEEP_LINK]: { opens: 'ProductDetail', needsPlace: true, needsMenu: true },
  [words.CATEGORIES_DEEP_LINK]: { opens: 'ProductsHome', needsPlace: true, needsMenu: true },
  [words.MENU_DEEP_LINK]: { opens: 'CategoriesHome', needsPlace: true, needsMenu: true },
  [words.COUPONS_DEEP_LINK]: { opens: 'CouponBenefitList' },
  [words.QR_COUPON_DETAILS_DEEP_LINK]: { opens: 'CouponsCategoryList' },
  [words.QR_COUPONS_LIST_DEEP_LINK]: { opens: 'CouponsCategoryList' },
  [words.PROFILE_DEEP_LINK]: { opens: 'Profile' },
  [words.CART_DEEP_LINK]: { opens: 'ShoppingCart' },
  [words.PAYMENT_REDIRECT_DEEP_LINK]: {
    opens: 'SendingOrder',
    needsPlace: true,
    opensUncovered: true,
    keepsService: true,
  },
};

const isCollection = (word: string): word is keyof typeof collections => Object.hasOwn(collections, word);

/** What has to be there before a link of this word can be followed. An unknown word needs nothing. */
export const getCollection = (word = ''): Partial<Collection> =>
  isCollection(word) ? collections[word] : {};

/** A known word whose screen this app doesn't have names no place in it. */
export const isPlace = (word: string, screens: Screens): boolean =>
  !isCollection(word) || collections[word].opens in screens;
