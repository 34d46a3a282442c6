/*
 * Gathers values from the modules beside it, together with literals of its own, into the one
 * object `CONSTANTS`. It is put together once, on first import, so addresses from `settings` and
 * the translated names inside the catalogues and schedules stay as they were at that moment.
 * `countrySettings.ts` and `payments.ts` read `CONSTANTS` while they load themselves; importing
 * either of them here would close a circle in which one side finds the other not yet filled. `as
 * const` narrows the types of the literals written here, but it is gone at run time and freezes
 * nothing.
 */
import { type Category, type CountryCode, type Vendor } from '@crunvo/records';

import { appParametersIdsByCountry, ARGENTINA, CHILE, COLOMBIA, ECUADOR, VENEZUELA } from './countries';
import { DEFAULT_SCHEDULE, DELIVERY, PICK_UP, PICKUP_IN_PLACE, SCHEDULE } from './services';
import { settings } from './settings';
import { STORAGE } from './storageKeys';
import { VERSION_CODE } from './versionCode';

/**
 * Its id '1' is also the vendor id of Ecuador in `appParametersIdsByCountry`, so a comparison by
 * id doesn't tell the two apart. The annotation keeps the fields as wide as `Vendor` has them: `as
 * const` on `CONSTANTS` doesn't reach into an object that is only referred to there.
 */
const DEFAULT_VENDOR: Vendor = {
  id: '1',
  name: 'default',
  active: true,
  description: '',
  images: [],
  maxPurchaseValue: -1,
  sponsored: true,
};

/**
 * Sets the order of `VENDORS_IDS`, which comes out as '1', '4', '7', '10', '34'. `COUNTRIES` has
 * another order, so the two can't be paired by index: at index 2 stand the vendor of Chile and the
 * country Argentina. The compiler doesn't notice a code that is left out here, as it does in a
 * `Record<CountryCode, …>`, so a new country has to be added by hand.
 */
const countriesOfVendors: CountryCode[] = ['EC', 'CO', 'CL', 'AR', 'VE'];

/** The category of a product that was reached from somewhere else than the menu. */
const pseudoCategory = (name: string): Category => ({
  categoryId: 1,
  name,
  displayInMenu: false,
  images: [],
  additionalInfo: {},
});

/** What is fixed when the app is built. Other modules read it; nothing writes to it. */
export const CONSTANTS = {
  /** Compared with the lowest build still served. */
  VERSION_CODE,
  TESSAL: {
    ACCOUNT_ID: 1,
    DEFAULT_VENDOR,
    VENDORS_IDS: countriesOfVendors.map((code) => appParametersIdsByCountry[code].vendorId),
    DEFAULT_CATALOGUE: DELIVERY,
    CATALOGUES: [DELIVERY, PICK_UP, PICKUP_IN_PLACE],
    SCHEDULES: [DEFAULT_SCHEDULE, SCHEDULE],
    DEFAULT_COUNTRY: ECUADOR,
    COUNTRIES: [ECUADOR, COLOMBIA, ARGENTINA, CHILE, VENEZUELA],
    CONTENT_TYPE: 'food',
    SHOPPING_CART_DEFAULT_NAME: 'default',
    SHOPPING_CART_WISHLIST_NAME: 'wishlist',
    PAYMENT_METHODS: { CASH_ID: 1, CARD_ID: 2 },
    /** Dataphone, Transbank and PSE are payment methods under the same ids. */
    PAYMENT_PROVIDERS: {
      DATAPHONE_ID: 10,
      KUSHKI_ID: 14,
      PAY_PHONE_ID: 8,
      PLACE_TO_PAY_ID: 4,
      DUNA_ID: 34,
      DE_UNA_V2_ID: 41,
      TRANSBANK_ID: 11,
      MERCADO_PAGO_CO_ID: 13,
      ESITEF_ID: 32,
      PSE_ID: 19,
    },
  },
  TOPIC_BY_COUNTRIES: {
    EC: { pushNotificationTopicName: 'CRUNVO_EC' },
    CO: { pushNotificationTopicName: 'CRUNVO_CO' },
    VE: { pushNotificationTopicName: 'CRUNVO_VE' },
    AR: { pushNotificationTopicName: 'CRUNVO_AR' },
    CL: { pushNotificationTopicName: 'CRUNVO_CL' },
  } satisfies Record<CountryCode, { pushNotificationTopicName: string }>,
  API: {
    MOCK_SERVICES: false,
    MOCK_WITH_INITIAL_USER_DATA: false,
    DEFAULT_REQUEST_TIMEOUT: 30_000,
  },
  FEATURE_FLAGS: {
    WITH_MAGIC_LINK: true,
    WITH_PHONE_VERIFICATION: false,
    WITH_WISHLIST: false,
    WITH_PRELOADED_COUPONS: true,
  } as Record<
    'WITH_MAGIC_LINK' | 'WITH_PHONE_VERIFICATION' | 'WITH_WISHLIST' | 'WITH_PRELOADED_COUPONS',
    boolean
  >,
  STORAGE,
  DEEP_LINK_COLLECTIONS: {
    LAUNCH_DEEP_LINK: 'launch',
    PRODUCT_DETAILS_DEEP_LINK: 'product',
    CATEGORIES_DEEP_LINK: 'categories',
    COUPONS_DEEP_LINK: 'coupons',
    QR_COUPON_DETAILS_DEEP_LINK: 'coupon',
    QR_COUPONS_LIST_DEEP_LINK: 'promotions',
    PROFILE_DEEP_LINK: 'profile',
    MENU_DEEP_LINK: 'menu',
    PAYMENT_REDIRECT_DEEP_LINK: 'paymentRedirect',
    CART_DEEP_LINK: 'shopping-cart',
  },
  GENERAL: { PLATFORM: 'android' },
  DATES_FORMAT: { COMPLETE_DATE_TIME: 'YYYY-MM-DD HH:mm:ss' },
  SHIPPING_ADDRESS_REFERENCE: { HOME: 'HOME', WORK: 'WORK', OTHER: 'OTHER' },
  INITIAL_ZOOM: 15,
  INITIAL_ALTITUDE: 3000,
  PROVIDERS_SIGN_IN: {
    GOOGLE_PROVIDER: 'google.com',
    FACEBOOK_PROVIDER: 'facebook.com',
    APPLE_PROVIDER: 'apple.com',
  },
  RATE_STARS: { THREE_STAR_FORM: 1, FOUR_STAR_FORM: 2 },
  PLAY_STORE_URL: settings.PLAY_STORE_URL,
  APP_STORE_URL: settings.APP_STORE_URL,
  MERCADO_PAGO_API_URL: settings.MERCADO_PAGO_API_URL,
  PRODUCT_SOURCE: { DEEP_LINK: 'deep_link', ORGANIC: 'organic' },
  DEEP_LINK_PRODUCT_CATEGORY: pseudoCategory('DEEP LINK'),
  PRODUCT_PROMOTION_CATEGORY: pseudoCategory('PRODUCT PROMOTION'),
  PRODUCT_COUPON_CATEGORY: pseudoCategory('PRODUCT COUPON'),
  HOME_PRODUCT_CATEGORY: pseudoCategory('PRODUCT HOME'),
  CROSS_SELL_PRODUCT_CATEGORY: pseudoCategory('CROSS SELL PRODUCT SHOPPING CART'),
  /** Coordinates are rounded so in the cache keys of restaurant requests. */
  STORE_COORDINATES_DECIMALS: 6,
} as const;
