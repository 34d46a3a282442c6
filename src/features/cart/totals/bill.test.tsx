/*
 * Checks that three things agree: the total of the cart, the total of the order made from it, and
 * the sum of the rows that the customer reads. Each of the five dinners is ordered in each of the
 * five countries, which makes 25 tests. A dinner goes the whole way, from an anonymous customer
 * through products and coupon to the order.
 */
import { addAmounts } from '@crunvo/products';
import { type CountryCode } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';
import { settings } from '@/config/settings';
import { setUpPhone } from '@/services/phone.fixture';
import { getOrderTotals } from '../../orders/detail/totals';
import { startCart } from '../filledCart.fixture';
import { getCartSummary } from './cartSummary';
import { getSummaryItems } from './summaryItems';

// Jest lifts these mocks above the imports, so `settings` is already the sandbox's own when
// `setUpPhone` reads its address.
jest.mock('@/config/settings', () => jest.requireActual('@/platform/ownSandbox.fixture').buildSettings());
jest.mock('@/analytics');

const phone = setUpPhone(settings.API_URL);

/** By their places in the menu. */
const [plain, onSale, besideAHigherPrice] = [20, 24, 6];
const countries: CountryCode[] = ['EC', 'CO', 'CL', 'AR', 'VE'];

const dinners: [name: string, products: number[], coupon: string | undefined][] = [
  ['lowered prices', [plain, onSale, besideAHigherPrice], undefined],
  ['a gift', [plain, plain], 'PAPAS'],
  ['free delivery', [plain, plain, plain, plain], 'ENVIOGRATIS'],
  ['a sum less', [besideAHigherPrice, plain, plain, plain], 'ANTOJO'],
  ['a fifth less', [besideAHigherPrice, plain], 'HOLA20'],
];

describe.each(countries)('in %s', (country) => {
  test.each(dinners)(
    'with %s, the rows come to the total, and that is what the order costs',
    async (_name, products, coupon) => {
      await phone.enterAnonymously();
      const dinner = await startCart(country);
      for (const product of products) await dinner.add(product, 2, true);
      if (coupon) await dinner.applyCoupon(coupon);

      const ofCart = getCartSummary(await dinner.read(), true, country, undefined);
      const order = await dinner.order(PaymentMethodId.DATAPHONE_ID);
      expect(order.shoppingCart.billTotal.total).toBe(ofCart.total);
      for (const summary of [ofCart, getOrderTotals(order, false, country)]) {
        const rows = getSummaryItems(summary);
        // The total is the last row. Taking it off here also keeps it out of the sum below.
        const total = rows.pop();
        expect(total).toMatchObject({ isTotal: true, value: ofCart.total });
        // Discounts are negative values, so plain addition is enough. This holds only without a
        // points row, whose `value` counts points and not money.
        expect(addAmounts(...rows.map(({ value }) => value))).toBe(ofCart.total);
      }
    },
  );
});
