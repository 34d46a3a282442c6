import { type CountryCode } from '@crunvo/records';

/** Outlasts every customer: it says how this phone is used, not by whom. */
const ofPhone = {
  COUNTRY_TOKEN: 'tessal-selected-country',
  /** The address to which a sign-in link is on its way. Whoever opens the link needs it, and is the next customer. */
  MAGIC_LINK_EMAIL: 'tessal-magic-link',
  DEFAULT_LAYOUT: 'default-layout',
  SHOW_DEFAULT_LAYOUT_TOOLTIP: 'default-layout-tooltip',
  BACKGROUND_LOCATION_OFFERED: 'isFirstTimeBackgroundModal',
  homePicture: (country: CountryCode) => `${country}-homeImageUrl`,
};

/** A new key in this table is forgotten with its customer, without another line. */
export const keysOfCustomer = {
  SHIPPING_ADDRESS_TOKEN: 'tessal-selected-shipping-address',
  BILLING_DATA_TOKEN: 'tessal-selected-billing-data',
  CATEGORY_TOKEN: 'tessal-recent-category',
  THEME_PREFERENCE_TOKEN: 'tessal-theme-preference',
  SELECTED_COORDINATES_TOKEN: 'tessal-selected-coordinates',
  SSO_USER_TOKEN: 'tessal-sso-user',
  /** Whether they want an invoice of their own: "true" or another text. */
  WANT_BILLING_INFO: 'wantBillingInfo',
  /** The order that they were last asked to rate, and how often. */
  LAST_COMPLETE_ORDER_UNRATED: 'last-complete-order-unrated',
  /** Where a provider still keeps the card of somebody without an account: a `OneTimeCard`. */
  ONE_TIME_CARD: 'tessal-one-time-card',
  /** The last orders that no bank will pay by itself: their ids, with a blank between them. */
  UNPAID_ORDERS: 'tessal-unpaid-orders',
};

/** Customers' entries of which there are several. A new one also goes into `services/identity/belongings.ts`. */
const severalOfCustomer = {
  /** A prefix: the customer's uid follows at once. */
  PENDING_ORDER_TOKEN: 'tessal-pending-order',
  paymentMethod: (countryId: number, channelId: number) => `${countryId}-${channelId}-paymentMethodId`,
  paymentProvider: (countryId: number, channelId: number) => `${countryId}-${channelId}-paymentProviderId`,
  selectedCard: (countryId: number, providerId: number) => `${countryId}-${providerId}-selectedCard`,
  /** The orders on their way that they have looked at: a list of `OrderInProgress`. */
  viewedOrders: (country: CountryCode) => `inProgressOrders-${country}`,
  /** Whether a country's orders have moved to the customer's account from who they were before. */
  movedOrders: (country: CountryCode) => `movedOrders-${country}`,
};

/** In the protected store. Each is kept, and ended, by the module that uses it. */
const secrets = {
  IDENTITY_SESSION: 'identity-session',
  PUSH_INSTALLATION: 'push-installation',
};

/**
 * Every key under which the app keeps something on the phone. Names never change: phones hold what earlier versions
 * have written.
 */
export const STORAGE = { ...ofPhone, ...keysOfCustomer, ...severalOfCustomer, ...secrets } as const;
