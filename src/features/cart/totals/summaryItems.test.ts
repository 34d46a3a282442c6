/*
 * Pins down which rows a summary has, in what order, and how their values read. Each case flattens
 * its rows into one list, so a row that is missing, added or misplaced makes it fail.
 */
import { t } from '@/i18n';

import { getFormattedPriceValueHelper, getSummaryItems, type SummaryTotalsDetail } from './summaryItems';

const coupon = (amount: number, type: 'ALTER_DELIVERY' | 'DISCOUNT_FIXED') => ({
  type,
  label: 'Cupones',
  amount,
});
const saving = { type: 'discounts', label: 'Dscts.', amount: -1.5 } as const;
const { free, pts } = { free: t('common.free'), pts: t('common.pts') };

// A `shippingCost` of null gives no row, while a subtotal or total of 0 does and is called free.
// In the discounts case, -1.5 and -2 add up to "- $ 3.50".
test.each<[string, SummaryTotalsDetail, (string | number)[]]>([
  ['nothing is known', {}, []],
  [
    'a pick-up costs nothing after all',
    { subTotal: 0, shippingCost: null, total: 0 },
    [t('shoppingCart.subTotal'), `$ 0.00 | ${free}`, t('shoppingCart.total'), `$ 0.00 | ${free}`],
  ],
  [
    'a coupon pays for the delivery',
    { shippingCost: 2.5, discounts: [coupon(-2.5, 'ALTER_DELIVERY')] },
    [t('shoppingCart.shippingCost'), `$ 0.00 | ${free}`, 'Delivery | Cupones', 2.5, -2.5],
  ],
  [
    'two things lower the price',
    { discounts: [saving, coupon(-2, 'DISCOUNT_FIXED')] },
    [t('common.discounts'), '- $ 3.50', 'Dscts. | Cupones', -1.5, -2],
  ],
  [
    'points pay a part, and the courier gets a tip',
    { tipAmount: 1, totalPoints: 120, discountForPayWithPoints: 3 },
    [t('shoppingCart.tip'), '$ 1.00', t('shoppingCart.payWithPoints'), `- $ 3.00 | 120 ${pts}`],
  ],
  [
    'cash is taxed',
    { taxes: { appliedTaxes: [{ name: 'IGTF', value: 0.3 }] }, total: 10.3 },
    ['IGTF', '$ 0.30', t('shoppingCart.total'), '$ 10.30'],
  ],
])('the rows when %s', (_name, detail, expected) => {
  // A plain row gives two entries, label and text. One with details adds their label and the bare
  // numbers, so the delivery paid by a coupon gives five.
  const rows = getSummaryItems(detail).flatMap((item) => [
    item.label,
    getFormattedPriceValueHelper(item),
    ...(item.detailsPrices ? [item.detailsLabel, ...item.detailsPrices] : []),
  ]);
  expect(rows).toEqual(expected);
});
