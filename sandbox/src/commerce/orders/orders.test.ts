import {
  type ActivityEntry,
  type BaseOrder,
  type CountryCode,
  type Issue,
  type LogInjection,
  type Order,
  type PendingOrder,
} from '@crunvo/records';
import { getShoppingCartProducts } from '@crunvo/cart-engine';

import { buildSandbox, type Sandbox } from '../../server';
import { markets } from '../countries';
import { openPhone } from '../phone.fixture';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await buildSandbox();
  await sandbox.http.listen({ port: 0 });
});
afterEach(() => sandbox.http.close());

type Phone = Awaited<ReturnType<typeof openPhone>>;

const history = async (phone: Phone, query = '') =>
  (await phone.ask<{ data: { data: BaseOrder[] } }>('GET', `v2/order/history?${query}`)).body.data.data;
const push = (id: number, action: string) =>
  sandbox.http.inject({ method: 'POST', url: `/control/orders/${id}/${action}` });

/** The sum of the rows that an order detail shows. */
function addUpRows({ shoppingCart, shippingCost }: Order): number {
  const lines = shoppingCart.stores.flatMap(({ products }) => products);
  const subtotal = lines.reduce((sum, { billProductAndAnswers }) => sum + billProductAndAnswers.total, 0);
  const { taxes, tip, discountTotal } = shoppingCart.billTotal;
  const added = taxes.reduce((sum, { value }) => sum + value, tip);
  return subtotal + (shippingCost?.net_price ?? 0) - discountTotal + added;
}

test.each(Object.keys(markets) as CountryCode[])(
  'in %s a stranger fills a cart, uses a coupon, pays in cash and follows the order to the door',
  async (code) => {
    const { vendorId, country, decimals } = markets[code];
    const ana = await openPhone(sandbox, code);
    await ana.startCart();
    await ana.add(20, 2);
    await ana.add(1);
    await ana.engine.redeemCoupon({ ...ana.owner, vendorId }, 'HOLA20');
    const [benefit] = sandbox.coupons.wallet(ana.uid, vendorId);
    await ana.engine.applyBenefit({ ...ana.owner, benefitId: Number(benefit?.benefitId) });
    expect(await ana.engine.validateShoppingCart(ana.owner)).toEqual({ stores: [], products: [] });

    const live = await ana.followOrders();
    const body = await ana.buildOrder();
    const cart = await ana.getCart();
    const { status, body: reply } = await ana.place(body);
    expect([status, reply]).toEqual([200, expect.anything()]);
    const order = reply.data;
    const paid = body.paymentMethod[0]?.paymentAmount;
    expect(order.shoppingCart.billTotal.total).toBe(paid);
    expect(paid).toBeCloseTo(addUpRows(order), code === 'CL' ? -1 : decimals);
    expect(order.shoppingCart.billTotal.discountTotal).toBeGreaterThan(0);
    expect(order.shoppingCart.stores[0]?.products).toHaveLength(getShoppingCartProducts(cart).length);
    expect(await ana.getCart()).toBeUndefined();
    expect(sandbox.coupons.wallet(ana.uid, vendorId)).toEqual([]);

    for (let step = 0; step < 3; step += 1) await push(order.id, 'next');
    const delivered = (await ana.ask<{ data: Order }>('GET', `v2/order/${order.id}`)).body.data;
    expect(delivered).toMatchObject({ stepCode: 'DISPATCHED', shoppingCart: { paymentStatus: 'PAID' } });
    expect(await history(ana, `vendor_id=${vendorId}&category=DONE`)).toMatchObject([
      { id: order.id, shoppingCart: { billTotal: { total: paid } } },
    ]);
    expect(live.stepsOf(order)).toEqual(['RECEIVED', 'ORDERED', 'TO_ASSIGN', 'ON_ROUTE', 'DISPATCHED']);
    expect(sandbox.outbox.mails).toMatchObject([{ to: 'ana@example.com' }]);
    expect(country.id).toBe(delivered.user?.country?.id);
  },
);
