import { addAmounts } from '@crunvo/products';
import { type PaymentTaxes } from '@crunvo/records';

import { t } from '@/i18n';
import { type SummaryDiscount } from '@/utils/cart';
import { currencyFormatUtility } from '@/utils/money';

/** The money of a cart or an order. Each row is there only with its amount. */
export interface SummaryTotalsDetail {
  /** What the products cost before every discount. */
  subTotal?: number;
  /** Before a benefit makes the delivery free; none for a pick-up. */
  shippingCost?: number | null;
  taxes?: Pick<PaymentTaxes, 'appliedTaxes'> | null;
  tipAmount?: number;
  discounts?: SummaryDiscount[];
  total?: number;
  totalPoints?: number;
  /** What the points pay for. */
  discountForPayWithPoints?: number;
}

/** One row of the totals. */
export interface SummaryItem {
  label: string;
  value: number;
  /** What the value is made of, in a second line. */
  detailsLabel?: string;
  detailsPrices?: number[];
  /** Nothing is "$ 0", and not called free. */
  noDecimalZero?: boolean;
  /** The money that points stand for; `value` counts the points. */
  discount?: number;
  isTotal?: boolean;
}

interface Detail {
  type: SummaryDiscount['type'] | 'delivery';
  label: string;
  amount: number;
}

const isNumber = (value: unknown): value is number => typeof value === 'number';
const isOfDelivery = ({ type }: Detail) => type === 'ALTER_DELIVERY';
const joinLabels = (details: Detail[]) => details.map(({ label }) => label).join(' | ');

/** What the delivery costs, and the benefit that pays for it. */
export function getShippingDetails(
  amount: number | null | undefined,
  discounts: SummaryDiscount[] = [],
): Detail[] {
  const cost: Detail[] = isNumber(amount) ? [{ type: 'delivery', amount, label: 'Delivery' }] : [];
  return [...cost, ...discounts.filter(isOfDelivery).slice(0, 1)];
}

function getDeliveryRow({ shippingCost, discounts }: SummaryTotalsDetail): SummaryItem[] {
  if (!shippingCost) return [];
  const details = getShippingDetails(shippingCost, discounts);
  const detailsPrices = details.map(({ amount }) => amount);
  const value = addAmounts(...detailsPrices);
  return [{ label: t('shoppingCart.shippingCost'), value, detailsLabel: joinLabels(details), detailsPrices }];
}

function getDiscountsRow({ discounts = [] }: SummaryTotalsDetail): SummaryItem[] {
  const details = discounts.filter((discount) => !isOfDelivery(discount));
  const detailsPrices = details.map(({ amount }) => amount);
  const value = addAmounts(...detailsPrices);
  return value === 0
    ? []
    : [{ label: t('common.discounts'), value, detailsLabel: joinLabels(details), detailsPrices }];
}

/** The rows of the totals, from what the products cost down to what is paid. */
export function getSummaryItems(detail: SummaryTotalsDetail): SummaryItem[] {
  const { subTotal, tipAmount = 0, totalPoints = 0, taxes, total } = detail;
  return [
    ...(isNumber(subTotal) ? [{ label: t('shoppingCart.subTotal'), value: subTotal }] : []),
    ...getDeliveryRow(detail),
    ...(tipAmount > 0 ? [{ label: t('shoppingCart.tip'), value: tipAmount, noDecimalZero: true }] : []),
    ...getDiscountsRow(detail),
    ...(totalPoints > 0
      ? [
          {
            label: t('shoppingCart.payWithPoints'),
            value: totalPoints,
            discount: detail.discountForPayWithPoints,
          },
        ]
      : []),
    ...(taxes?.appliedTaxes ?? [])
      .filter(({ value }) => isNumber(value))
      .map(({ name, value }) => ({ label: name, value })),
    ...(isNumber(total) ? [{ label: t('shoppingCart.total'), value: total, isTotal: true }] : []),
  ];
}

/** "$ 12.50", "- $ 2.50" */
export const formatSigned = (amount: number, noDecimalZero = false): string =>
  (amount < 0 ? '- ' : '') + currencyFormatUtility({ number: Math.abs(amount), noDecimalZero });

/** What stands at the right of a row: "$ 0.00 | Gratis", "- $ 3.00 | 120 pts". */
export function getFormattedPriceValueHelper({ value, discount, noDecimalZero }: SummaryItem): string {
  if (discount)
    return `- ${currencyFormatUtility({ number: discount })} | ${Math.trunc(value)} ${t('common.pts')}`;
  const price = formatSigned(value, noDecimalZero);
  return value === 0 && !noDecimalZero ? `${price} | ${t('common.free')}` : price;
}
