/*
 * Decides whether a coupon or other benefit fits a cart at a given moment, and words the first
 * obstacle for the customer. The checks run in a fixed order and stop at the first that fails;
 * undefined means that nothing stands in the way.
 */
import {
  canMeetBenefit,
  findUnmetRule,
  getPriceType,
  getProductsSubtotal,
  getShoppingCartProducts,
} from '@crunvo/cart-engine';
import { type Benefit, type BenefitAlert, type BenefitRule, type Cart } from '@crunvo/records';

import { type Market } from '../countries';
import { weekdayAt } from '../localTime';
import { writeSum } from '../prices';

const describeRule = (rule: BenefitRule, { title }: Benefit, { country }: Market): string => {
  if (rule.type === 'DAYS') return `"${title}" no vale hoy.`;
  return rule.type === 'TOTAL'
    ? `"${title}" vale desde ${writeSum(country.code, rule.totalBill ?? 0)} en productos.`
    : `"${title}" vale con ${rule.amount ?? 1} ${rule.description ?? ''}.`;
};

/** Why a benefit can't be used for a cart, in words for the customer. The cart is the one without its gift. */
export function findBenefitAlert(
  benefit: Benefit,
  cart: Cart,
  market: Market,
  now: Date,
): BenefitAlert | undefined {
  const { type, channelId, expirationDate, discountFixed } = benefit;
  const lines = getShoppingCartProducts(cart);

  // A benefit is already expired at the exact moment of its expiry date.
  if (new Date(expirationDate) <= now) return { type: 'EXPIRED', message: 'El cupón ha expirado' };
  if (channelId && channelId !== cart.channelId) {
    const service = channelId === 1 ? 'a domicilio' : 'para retirar';
    return { type: 'CHANNEL', message: `Este cupón es válido solo para pedidos ${service}.` };
  }
  // A PRODUCT benefit may go into an empty cart.
  if (type !== 'PRODUCT' && lines.length === 0)
    return { type: 'EMPTY_CART', message: 'El carrito no tiene productos.' };
  if (!lines.every((line) => canMeetBenefit(getPriceType(line), benefit)))
    return { type: 'SALE', message: 'Este cupón no se suma a productos con descuento.' };
  // A discount equal to the subtotal still passes: 5 off products worth 5 is allowed.
  if (type === 'DISCOUNT_FIXED' && getProductsSubtotal(cart) < Number(discountFixed))
    return { type: 'DISCOUNT', message: 'El cupón descuenta más de lo que cuestan los productos.' };

  // The weekday is taken in the market's time zone, since the same moment can fall on different
  // days.
  const unmet = findUnmetRule(benefit, cart, weekdayAt(market.timeZone, now));
  return unmet && { type: unmet.type, message: describeRule(unmet, benefit, market) };
}
