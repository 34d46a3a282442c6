import { type CountryCode, type NumericText } from './reference';

export interface FeatureFlags {
  withCrossSell?: boolean;
  withUpSell?: boolean;
  withRatingOrder?: boolean;
  withDragonTail?: boolean;
  /** The pick-up QR code carries the order's sequence id instead of its transaction id. */
  withVelmorIdForOrderQR?: boolean;
  /** Taxes of a cash payment are computed on the whole total, delivery included. */
  withOldIGTF?: boolean;
}

export interface ServiceAvailability {
  active?: boolean;
  name?: string;
}

export interface HomeProduct {
  productId?: NumericText;
  productName?: string;
}

export interface PushInApp {
  show?: boolean;
  productId?: NumericText;
  title?: string;
  description?: string;
}

/** Texts and links of a country's legal documents; `privacyEmail` is an address to write to. */
export interface LegalTerms {
  termsAndConditions?: string;
  privacyPolicies?: string;
  promoTermsAndConditions?: string;
  personalDataProcessingPolicy?: string;
  deUnaTermsAndConditions?: string;
  frequentQuestions?: string;
  privacyEmail?: string;
  modal?: { title?: string; description1?: string; description2?: string };
}

export interface OutOfServiceTexts {
  title?: string;
  description?: string;
  webURL?: string;
  whatsappNumber?: string;
  whatsappMessage?: string;
}

export interface CouponCategoryPictures {
  iconUrl?: string;
  imageUrl?: string;
}

export interface DeliveryAddressFormRules {
  addressLine1?: { editable?: boolean };
  addressLine2?: { visible?: boolean };
}

/** A country's remote parameters. Every member may be absent. */
export interface AppParameters {
  featureFlags?: FeatureFlags;
  enabledLoginProviders?: { withGoogle?: boolean; withFacebook?: boolean; withApple?: boolean };
  servicesAvailability?: { delivery?: ServiceAvailability; pickup?: ServiceAvailability };
  homeTitle?: string;
  homeProduct?: { deliveryProduct?: HomeProduct; pickUpProduct?: HomeProduct };
  homeImageUrl?: string;
  pushInApp?: {
    newUser?: { delivery?: PushInApp; pickup?: PushInApp };
    oldUser?: { delivery?: PushInApp; pickup?: PushInApp };
  };
  legalTerms?: LegalTerms;
  contactPhone?: string;
  outOfService?: OutOfServiceTexts;
  enableUtensilsQuestion?: boolean;
  crossSellTitle?: string;
  maxCreditCardAmount?: number;
  couponsCategoryImage?: { delivery?: CouponCategoryPictures; crunvoExpress?: CouponCategoryPictures };
  forms?: { deliveryAddressForm?: DeliveryAddressFormRules };
}

/** Which countries are out of service, and the lowest build number still served. */
export interface UpdateSupport {
  outOfService?: boolean;
  disabledCountries?: CountryCode[] | null;
  versionCode?: number;
}
