import { type CDNImage, type IsoDate, type NumericText } from './reference';

export type BenefitType = 'PRODUCT' | 'ALTER_DELIVERY' | 'DISCOUNT_FIXED' | 'DISCOUNT_PERCENTAGE';

/** One condition of a benefit. */
export interface BenefitRule {
  type: 'DAYS' | 'TOTAL' | 'PRODUCT';
  /** "DAYS": the weekday, "1" Monday to "7" Sunday. */
  days?: string;
  /** "TOTAL": the least sum of the lines' net prices. */
  totalBill?: number;
  /** "PRODUCT": the product that a cart line must have. */
  externalId?: string | number;
  /** "PRODUCT": the least units of that line. */
  amount?: number;
  /** "PRODUCT": the product's name, for the refusal. */
  description?: string;
}

/** What a benefit gives. */
export interface Award {
  productId: number;
  id?: number;
  benefitId?: number;
  amount?: number;
  discountPercentage?: number;
  discountValue?: number | null;
  productDescription?: string;
  vendorId?: NumericText;
}

export interface BenefitAlert {
  type: string;
  message?: string;
}

/** A benefit of the customer's wallet, or applied to the cart. */
export interface Benefit {
  benefitId: number;
  type: BenefitType;
  title: string;
  description: string;
  expirationDate: IsoDate;
  createdAt: IsoDate;
  /** 0 or absent: usable in both channels. */
  channelId?: number;
  rules: BenefitRule[];
  /** A list for "PRODUCT", one record for the other types. */
  award: Award | Award[];
  discountFixed?: NumericText;
  discountPercentage?: number;
  /** The coupon code that put it into the wallet. */
  code: string | null;
  /** The coupon that it belongs to, if any. */
  coupon?: { id: number; name: string };
  /** What no longer holds; set on an applied benefit. */
  alerts?: BenefitAlert[];
  isPreloaded?: boolean;
  image?: CDNImage[];
  accountId?: number;
  benefitWalletId?: number;
  quantity?: number;
  limitBenefit?: number;
  hash?: string;
  combined?: string;
  externalId?: null;
  limitAward?: null;
  logicOperator?: 'OR' | 'AND';
  vendorId?: NumericText;
  updatedAt?: IsoDate;
}

export interface BenefitsWallet {
  benefits: Benefit[];
}
