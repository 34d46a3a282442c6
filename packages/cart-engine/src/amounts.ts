import { addAmounts, getProductTotals, moneyParameters, roundToCoin } from '@crunvo/products';
import {
  type BillTotal,
  type Cart,
  type CartProduct,
  type CartStore,
  type CountryCode,
  type Store,
} from '@crunvo/records';

/** What decides about a cart's amounts. */
export type CartContents = Pick<Cart, 'stores' | 'shippingCost' | 'benefits'>;

export interface ShoppingCartTotal {
  /** What the customer pays: delivery included, tip and taxes of the payment method not. */
  total: number;
  totalPoints: number;
  /** What the benefit takes off the products. */
  totalDiscounts: number;
  totalTaxes: number;
  shippingCost: number;
}

/** A restaurant names its country by number. */
const countryCodes: Record<string, CountryCode> = { 1: 'EC', 2: 'VE', 3: 'CO', 4: 'CL', 5: 'AR' };

const getDecimals = (stores: CartStore[]): number =>
  Math.min(
    ...stores.map(({ country }) => moneyParameters[countryCodes[String(country?.id)] ?? 'EC'].decimalPoints),
    2,
  );

const listStores = (cart?: Pick<Cart, 'stores'>): CartStore[] => Object.values(cart?.stores ?? {});

/** Every line of a cart, restaurant by restaurant. */
export const getShoppingCartProducts = (cart?: Pick<Cart, 'stores'>): CartProduct[] =>
  listStores(cart).flatMap(({ products }) => Object.values(products ?? {}));

const isPaidWithPoints = ({ priceCategory }: CartProduct) => priceCategory === 'POINTS';

/** What the products cost before benefits, and the taxes in it. */
function addUpProducts(lines: CartProduct[]) {
  const totals = lines
    .filter((line) => !isPaidWithPoints(line))
    .map((line) => getProductTotals(line, line.amount));
  return {
    price: addAmounts(...totals.map(({ netPrice }) => netPrice)),
    taxes: addAmounts(...totals.map(({ totalTaxes }) => totalTaxes)),
  };
}

/** Only the first benefit counts, and it never gives more than the products cost. */
function getBenefitDiscount({ benefits }: CartContents, price: number, decimals: number): number {
  const benefit = benefits?.[0];
  if (benefit?.type === 'DISCOUNT_FIXED') return Math.min(Number(benefit.discountFixed ?? 0), price);
  if (benefit?.type === 'DISCOUNT_PERCENTAGE')
    return Math.min(roundToCoin((price * (benefit.discountPercentage ?? 0)) / 100, decimals), price);
  return 0;
}

export function getShoppingCartTotal(cart: CartContents): ShoppingCartTotal {
  const lines = getShoppingCartProducts(cart);
  const decimals = getDecimals(listStores(cart));
  const { price, taxes } = addUpProducts(lines);
  const totalDiscounts = getBenefitDiscount(cart, price, decimals);
  const shippingCost = cart.shippingCost?.total ?? 0;
  const shippingTaxes = shippingCost > 0 ? (cart.shippingCost?.taxTotal ?? 0) : 0;
  return {
    total: addAmounts(price, -totalDiscounts, shippingCost),
    totalPoints: addAmounts(
      ...lines.filter(isPaidWithPoints).map(({ prices, amount }) => (prices.POINTS?.netPrice ?? 0) * amount),
    ),
    totalDiscounts,
    totalTaxes: roundToCoin((price > 0 ? taxes * (1 - totalDiscounts / price) : 0) + shippingTaxes, decimals),
    shippingCost,
  };
}

/** The bill that a cart carries. */
export function getBill(cart: CartContents): BillTotal {
  const { total, totalTaxes, totalPoints, totalDiscounts } = getShoppingCartTotal(cart);
  const benefit = cart.benefits?.[0];
  return {
    NORMAL: {
      subtotalBeforeTaxes: addAmounts(total, -totalTaxes),
      taxTotal: totalTaxes,
      total,
      discounts:
        benefit && totalDiscounts > 0
          ? [{ benefitId: benefit.benefitId, name: benefit.title, type: benefit.type, value: totalDiscounts }]
          : [],
      taxes: [],
    },
    POINTS: { subtotalBeforeTaxes: totalPoints, taxTotal: 0, total: totalPoints, discounts: [], taxes: [] },
  };
}

/** What one unit cost before its price was lowered; its own price when it wasn't. Choices are not in it. */
export function getReferencePrice({ prices }: Pick<CartProduct, 'prices'>): number {
  const price = prices.NORMAL?.netPrice ?? NaN;
  return Math.max(prices.NORMAL?.priceBeforeSale || prices.SUGGESTED?.netPrice || 0, price);
}

/** How much less the customer pays for some lines than they once cost. */
export const getPriceReduction = (lines: CartProduct[]): number =>
  addAmounts(
    ...lines
      .filter((line) => !isPaidWithPoints(line))
      .map((line) => (getReferencePrice(line) - line.prices.NORMAL?.netPrice) * line.amount),
  );

/** The lines with their choices, before lowered prices and benefits. */
export const getProductsSubtotal = (cart: CartContents): number => {
  const lines = getShoppingCartProducts(cart);
  return addAmounts(addUpProducts(lines).price, getPriceReduction(lines));
};

export type OrderLimits = Pick<Store, 'minOrderAmount' | 'maxOrderAmount'> & {
  vendor?: Pick<Store['vendor'], 'maxPurchaseValue'>;
};

/** The most that one order may cost: the restaurant's own limit, or else the brand's in its country; 0 without one. */
export const getMaxOrderAmount = ({ maxOrderAmount, vendor }: Omit<OrderLimits, 'minOrderAmount'>): number =>
  maxOrderAmount || vendor?.maxPurchaseValue || 0;

/** The limit that a cart breaks. */
export function findBrokenLimit(
  limits: OrderLimits,
  cart: CartContents | undefined,
): { kind: 'minimum' | 'maximum'; amount: number } | undefined {
  const { minOrderAmount: minimum } = limits;
  const { total, totalPoints } = cart ? getShoppingCartTotal(cart) : { total: 0, totalPoints: 0 };
  const isPaidWithPoints = totalPoints !== 0 && total <= 0;
  if (total < minimum && !isPaidWithPoints) return { kind: 'minimum', amount: minimum };
  const maximum = getMaxOrderAmount(limits);
  return maximum > 0 && total > maximum ? { kind: 'maximum', amount: maximum } : undefined;
}
