import { type ConfiguredProduct } from '@crunvo/products';
import { type CartAlert, type NumericText, type ShippingCost, type Store } from '@crunvo/records';

/**
 * What the cart engine asks of the back end. Each path takes a POST with a JSON body and answers as its
 * function says. The back end knows the customer by the bearer token; a body only says which of the
 * caller's own carts is meant. It answers after the cart document, or the wallet, has been written, and
 * refuses with an `ApiErrorBody` whose `message` may be shown to the customer.
 */
export const serverPaths = {
  validateCart: '/api/carts/validate',
  applyBenefit: '/api/carts/apply-benefit',
  removeBenefit: '/api/carts/remove-benefit',
  redeemCoupon: '/api/carts/redeem-coupon',
} as const;

export interface CartRequest {
  shoppingCartName: string;
  anonymous: boolean;
  accountId: number;
}

export interface ValidateCartRequest extends CartRequest {
  /** A new place of delivery. When nothing is wrong there, it becomes the cart's own. */
  latitude?: number;
  longitude?: number;
}

/**
 * What stands in the way of an order: "IS_OPEN" (the restaurant is closed) and "OUT_OF_COVERAGE" among the
 * stores. What no longer holds of the benefit is written into the cart, as the benefit's `alerts`.
 */
export interface ValidateCartReply {
  stores: CartAlert[];
  products: CartAlert[];
}

export interface ApplyBenefitRequest extends CartRequest {
  benefitId: number;
  /** The cart that the customer saw. Another one that has taken its place is left alone. */
  shoppingCartId?: NumericText;
  /** The delivery cost for a cart that has none yet; null for pick-up. */
  shippingCost: ShippingCost | null;
  /** The gift of a "PRODUCT" benefit as the customer configured it, and the restaurant that prepares it. */
  gift?: { product: ConfiguredProduct; store: Store };
}

/** The cart itself remembers what its delivery cost before the benefit. */
export interface RemoveBenefitRequest extends CartRequest {
  benefitId: number;
}

/** A header "channelId" names the service in which the code was found. */
export interface RedeemCouponRequest {
  accountId: number;
  code: string;
  vendorId?: NumericText;
}

export interface RedeemCouponReply {
  data?: { code: string; benefit: { limit_benefit: number } }[];
}
