import {
  getAmountToPay,
  getFullDeliveryCost,
  getPriceReduction,
  getProductsSubtotal,
} from '@crunvo/cart-engine';
import { addAmounts } from '@crunvo/products';
import {
  type BenefitType,
  type Cart,
  type CartProduct,
  type CartStore,
  type CountryCode,
  type PaymentMethod,
} from '@crunvo/records';

import { t } from '@/i18n';
import { getShoppingCartProducts, getShoppingCartTotal } from '@/platform/cartEngine';

import { getBenefitOfShoppingCartUtility } from './benefits';
import { calculatePaymentTaxesHelper } from './paymentTaxes';

type MaybeCart = Cart | undefined;

export const getStoreListUtility = (cart: MaybeCart): CartStore[] => Object.values(cart?.stores ?? {});

export const getProductsUtility = (storeList: CartStore[] | undefined): CartProduct[] =>
  (storeList ?? []).flatMap(({ products }) => Object.values(products ?? {}));

export const hasCartOnlyOneStoreUtility = (cart: MaybeCart): boolean =>
  getStoreListUtility(cart).length === 1;

/** The lines of a product that are paid for: a gift doesn't count for what one customer may have of it. */
export const getPaidLines = (cart: MaybeCart, productId: string): CartProduct[] =>
  getShoppingCartProducts(cart).filter((line) => line.productId === productId && !line.benefitId);

/** A chosen answer that costs something, counted for one unit of the line. */
export interface PricedModifier {
  amount: number;
  price: number;
  name: string;
}

export const getModifiers = ({
  amount: units,
  questionsAndAnswers,
}: Pick<CartProduct, 'amount' | 'questionsAndAnswers'>): PricedModifier[] =>
  (questionsAndAnswers ?? [])
    .flatMap(({ answers }) => answers)
    .map(({ name, amount, prices }) => ({
      amount: amount / (units || 1),
      price: prices?.NORMAL?.netPrice ?? 0,
      name,
    }))
    .filter(({ price }) => price !== 0);

export const getModifiersTotal = (modifiers: PricedModifier[]): number =>
  addAmounts(...modifiers.map(({ price, amount }) => price * amount));

/** What the products cost with their extras, before every discount. */
export const getProductsSubtotalUtility = (cart: MaybeCart): number | undefined =>
  cart && getProductsSubtotal(cart);

/** What the delivery costs before a benefit makes it free. */
export const getCartShippingCost = (cart: MaybeCart): number | undefined =>
  cart?.shippingCost ? getFullDeliveryCost(cart.shippingCost) : undefined;

/** What lowered prices save in the cart's first restaurant. */
export function getDiscountFromProducts(cart: MaybeCart): number | undefined {
  const [store] = getStoreListUtility(cart);
  return store?.products && getPriceReduction(Object.values(store.products));
}

export function getDiscountFromBenefit(cart: MaybeCart): { amount: number; type: BenefitType | '' } {
  const type = getBenefitOfShoppingCartUtility(cart)?.type;
  if (!cart || !type) return { amount: 0, type: '' };
  if (type === 'ALTER_DELIVERY') return { amount: getCartShippingCost(cart) ?? 0, type };
  return { amount: getShoppingCartTotal(cart).totalDiscounts, type };
}

/** One discount as the totals show it: its amount is negative. */
export interface SummaryDiscount {
  type: BenefitType | 'discounts' | '';
  label: string;
  amount: number;
}

export function getDiscountsSummary(cart: MaybeCart): SummaryDiscount[] | undefined {
  if (!cart) return undefined;
  const benefit = getDiscountFromBenefit(cart);
  return [
    {
      type: 'discounts' as const,
      label: t('common.discountsShort'),
      amount: -(getDiscountFromProducts(cart) ?? 0),
    },
    { type: benefit.type, label: t('coupons.generalTitle'), amount: -benefit.amount },
  ].filter(({ amount }) => amount !== 0);
}

/** The sum of the amounts. With Chilean cash it is the first amount alone, rounded to the nearest ten. */
export const roundAmountUtility = (
  countryCode: CountryCode | undefined,
  paymentMethodId: number | undefined,
  amount: number | null | undefined,
  second?: number | null,
  third?: number | null,
): number => getAmountToPay(countryCode, paymentMethodId, amount ?? 0, second ?? 0, third ?? 0);

/** What is to be paid in the end, with tip and cash taxes. `withOldIGTF` is the remote flag of that name. */
export function getShoppingCartTotals(
  paymentMethodId: number | undefined,
  tipAmount: number | undefined,
  cart: MaybeCart,
  paymentMethods: PaymentMethod[] | undefined,
  countryCode: CountryCode = 'EC',
  withOldIGTF = false,
): number | undefined {
  if (!cart) return undefined;
  const taxes = calculatePaymentTaxesHelper(paymentMethodId, cart, paymentMethods, withOldIGTF);
  const total = addAmounts(getShoppingCartTotal(cart).total, tipAmount ?? 0, taxes?.totalAppliedTaxes ?? 0);
  return roundAmountUtility(countryCode, paymentMethodId, total);
}
