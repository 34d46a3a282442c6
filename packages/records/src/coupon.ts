import { type IsoDate, type NumericText } from './reference';

export interface CouponCategoryImage {
  icon_url?: string;
  image_file_name?: string;
  image_url?: string;
  type?: string;
}

/** A group of restaurant coupons; ids of 0 and less are the app's own entries for wallet benefits. */
export interface CouponCategory {
  id: number;
  name: string;
  coupons: Coupon[];
  image: CouponCategoryImage;
  type?: string;
  featured?: boolean;
  vendor_id?: NumericText;
}

export interface CouponImage {
  imageUrl?: string;
  app_detail?: string;
  app_list?: string;
}

export interface CouponToken {
  /** The content of the QR code, good for five minutes. */
  token: string;
  dif?: number;
  iat?: number;
  exp?: number;
}

export interface CouponCode {
  code: string;
  jwt: CouponToken;
  id?: number;
  coupon_id?: number;
  status?: 'ACTIVE' | 'INACTIVE';
  used?: boolean;
}

/** A product of a coupon's benefit. */
export interface ProductCoupon {
  amount?: number;
  id?: number;
  benefitId?: number;
  discountPercentage?: number;
  discountValue?: number;
  productId?: number;
  productDescription?: string;
  swapProductId?: null;
  vendorId?: NumericText;
}

/** A benefit as described inside a coupon. */
export interface BenefitData {
  description: string;
  name: string;
  /** Units of the benefit that one code grants. */
  limit_benefit: number;
  account_id?: number;
  amount?: number;
  automatic_redeemed?: string;
  code?: string;
  combined?: string;
  days?: null;
  discount_percentage?: number;
  end_date?: IsoDate;
  start_date?: IsoDate;
  expiration_date?: IsoDate;
  error_validation?: string;
  external_id?: NumericText;
  id?: number;
  image?: null;
  instruction?: null;
  limit_award?: null;
  logic_operator?: 'OR' | 'AND';
  products?: ProductCoupon[];
  quantity?: number;
  rules?: unknown[];
  spend?: number;
  status?: string;
  stock?: number;
  success_message?: string;
  term_and_condition?: string;
  type?: string;
  type_alias?: string;
  unit?: null;
  vendor_id?: NumericText;
}

export interface Coupon {
  id: number;
  /** The title on the detail and in the QR list. */
  text: string;
  name: string;
  image: CouponImage;
  /** The first code is the one redeemed or shown. */
  codes: CouponCode[];
  end_date: IsoDate;
  stock: number;
  term_and_condition: string;
  benefits: BenefitData[];
  available: boolean;
  additional_info?: { friendlyCode?: string };
  /** Redeemed in a restaurant only. */
  only_store: boolean;
  category?: CouponCategory;
  spend?: number;
  start_date?: IsoDate;
  status?: 'ACTIVE' | 'INACTIVE';
  type?: string;
  vendor_id?: NumericText;
}
