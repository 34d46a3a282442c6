import { addAmounts, roundToCoin } from '@crunvo/products';
import {
  type BaseOrder,
  type BenefitType,
  type CartProductQuestion,
  type Order,
  type OrderLine,
  type OrderLineAnswer,
  type OrderLineQuestion,
  type OrderStore,
} from '@crunvo/records';

import { t } from '@/i18n';

import { getModifiersTotal, type PricedModifier, type SummaryDiscount } from './cart';

type MaybeOrder = BaseOrder | undefined;

/** What was ordered. An order comes from one restaurant. */
export const getOrderLines = (order: MaybeOrder): OrderLine[] =>
  order?.shoppingCart?.stores?.[0]?.products ?? [];

/** With what an order was paid, or was meant to be: the method's id, for a card its provider's; 0 when nobody knows. */
export function getPaymentMethodId(order: MaybeOrder): number {
  const { paidPaymentMethods, allRetries, rejectedPaymentMethods } = order?.shoppingCart ?? {};
  return (
    paidPaymentMethods?.[0]?.payment_method_id ??
    allRetries?.[0]?.payment_method?.id ??
    rejectedPaymentMethods?.[0]?.payment_method_id ??
    0
  );
}

/** What one unit of a product cost before every discount. */
export function getUnitPriceUtility({ additionalInfo }: OrderLine): number | undefined {
  const { normal, suggested } = additionalInfo?.prices ?? {};
  return suggested?.net_price || normal?.price_before_sale || normal?.net_price;
}

const getAnswers = (questions: OrderLineQuestion[] | undefined): OrderLineAnswer[] =>
  (questions ?? []).flatMap(({ answers }) => answers ?? []);

/** The chosen extras that cost something. An order counts them for the whole line; here they count for one unit. */
export const getModifiersUtility = (
  questions: OrderLineQuestion[] | undefined,
  units: number | undefined,
): PricedModifier[] =>
  getAnswers(questions).flatMap(({ productName, billAnswer, additionalInfo }) => {
    const price = additionalInfo?.prices?.normal?.net_price;
    return price ? [{ amount: (billAnswer?.amount ?? 0) / (units || 1), name: productName, price }] : [];
  });

/** One unit with its extras. */
export function getUnitPriceWithModifiers(line: OrderLine): number | undefined {
  const price = getUnitPriceUtility(line);
  const modifiers = getModifiersUtility(line.questionsAndAnswers, line.billProduct?.amount);
  return price === undefined ? undefined : price + getModifiersTotal(modifiers);
}

/** No currency of ours has a smaller coin. */
const decimalsOfCent = 2;

/** What the products cost with their extras, before every discount. */
export const getSubtotalFromOrderDetails = (order: MaybeOrder): number =>
  roundToCoin(
    addAmounts(
      ...getOrderLines(order).map(
        (line) => (getUnitPriceWithModifiers(line) ?? 0) * (line.billProduct?.amount ?? 0),
      ),
    ),
    decimalsOfCent,
  );

/** What lowered prices have saved. */
export const getDiscountFromOrderProducts = (lines: OrderLine[] = []): number =>
  addAmounts(
    ...lines.map(({ additionalInfo, billProduct }) => {
      const { normal, suggested } = additionalInfo?.prices ?? {};
      const before = normal?.price_before_sale || suggested?.net_price;
      return before ? (before - (normal?.net_price ?? 0)) * (billProduct?.amount ?? 0) : 0;
    }),
  );

/** What the order's benefit has saved: a free delivery, or else a part of the bill. */
export function getOrderDiscountUtility(
  order: Order | undefined,
): { type: BenefitType; amount: number } | undefined {
  const { discounts, discount_net_price: ofDelivery = 0 } = order?.shippingCost ?? {};
  if (discounts?.length) return { type: 'ALTER_DELIVERY', amount: ofDelivery };
  const [line] = getOrderLines(order);
  const discount = line?.additionalInfo?.bill_product_and_answers?.normal?.discounts?.[0];
  switch (discount?.type) {
    case 'DISCOUNT_PERCENTAGE':
      return { type: discount.type, amount: order?.shoppingCart?.billTotal?.discountTotal ?? 0 };
    case 'DISCOUNT_FIXED':
      return { type: discount.type, amount: discount.value_fixed ?? 0 };
    default:
      return undefined;
  }
}

/** All that was taken off an order, as its totals show it. */
export function getDiscountsFromOrder(order: Order | undefined): SummaryDiscount[] | undefined {
  if (!order) return undefined;
  const reduction = getDiscountFromOrderProducts(getOrderLines(order));
  const benefit = getOrderDiscountUtility(order);
  return [
    ...(reduction ? [{ type: 'discounts' as const, label: 'Dscts.', amount: -reduction }] : []),
    ...(benefit ? [{ type: benefit.type, label: t('coupons.generalTitle'), amount: -benefit.amount }] : []),
  ];
}

/** What was chosen about an ordered product: "Papas  x 1, Sin cebolla  ". */
export const showModifiersUtility = (questions: OrderLineQuestion[] | undefined): string =>
  getAnswers(questions)
    .map(
      ({ productName, billAnswer }) =>
        `${productName}  ${billAnswer?.amount ? `x ${billAnswer.amount}` : ''}`,
    )
    .join(', ');

/** What was chosen about a product in the cart: "Papas  x 1, Cola  x 2". */
export const showCartProductModifiersUtility = (questions: CartProductQuestion[] | undefined): string =>
  (questions ?? [])
    .flatMap(({ answers }) => answers ?? [])
    .filter(({ amount }) => amount)
    .map(({ name, amount }) => `${name}  x ${amount}`)
    .join(', ');

/** Descriptions can hold the regular price, which is not what the customer paid. */
const regularPrice = /\(PVP Reg: \$\d+\.\d+\)/g;

/** What was ordered, in one text. */
export const getOrderProducts = (order: MaybeOrder): string | undefined =>
  order?.shoppingCart?.stores?.[0]?.products
    ?.map(({ additionalInfo }) => additionalInfo?.description)
    .join(',')
    .replace(regularPrice, '');

export const getStoreNamesFromShoppingCart = (stores: OrderStore[] | undefined): string =>
  (stores ?? []).map(({ storeName }) => storeName).join(',');

/** The number that a cashier types when the QR code can't be read: "0000123456-123456" is 123456. */
export const getCodeToShowFromSeqId = (sequence: string | undefined): number | undefined =>
  sequence ? Number(sequence.split('-')[0]) : undefined;

/** How many orders on their way the customer hasn't looked at yet. */
export const getInProgressOrdersNumberUtility = (orders: { viewed: boolean }[] | undefined): number =>
  (orders ?? []).filter(({ viewed }) => !viewed).length;
