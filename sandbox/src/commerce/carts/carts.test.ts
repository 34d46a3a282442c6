/*
 * Tests carts from the phone's side: a real sandbox listens on a port, and the phone's cart engine
 * talks to it. Each test starts from a cart in Ecuador with one burger and then changes the cart,
 * the menu or the restaurant. What counts is the cart fetched afterwards, along with the problems
 * that validation reports.
 */
import { getShoppingCartProducts, getShoppingCartTotal } from '@crunvo/cart-engine';

import { buildSandbox, type Sandbox } from '../../server';
import { configure, openPhone } from '../phone.fixture';

let sandbox: Sandbox;
beforeEach(async () => {
  // A new sandbox for each test, so that a changed price or a closed restaurant doesn't reach the
  // next one.
  sandbox = await buildSandbox();
  // Port 0 lets the system choose a free port, so runs side by side don't collide.
  await sandbox.http.listen({ port: 0 });
});
afterEach(() => sandbox.http.close());

async function openHungryPhone() {
  const phone = await openPhone(sandbox, 'EC');
  await phone.startCart();
  await phone.add(20);
  const redeem = (code: string) => phone.engine.redeemCoupon({ ...phone.owner, vendorId: '1' }, code);
  const validate = (latitude?: number, longitude?: number) =>
    phone.engine.validateShoppingCart({ ...phone.owner, latitude, longitude });
  return { ...phone, redeem, validate };
}

test('products added at the same moment all stay, whatever the back end does to the cart meanwhile', async () => {
  const ana = await openHungryPhone();
  await ana.redeem('HOLA20');
  const apply = () => ana.engine.applyBenefit({ ...ana.owner, benefitId: 1006 });
  // All six calls start before any is awaited, so their changes to the same cart overlap. An
  // addition that overwrote another would be missing below.
  await Promise.all([ana.add(1), ana.add(70, 2), apply(), ana.add(90), ana.validate(), ana.add(81)]);
  const cart = await ana.getCart();
  const units = getShoppingCartProducts(cart).map(({ productId, amount }) => [productId, amount]);
  // The 1020 is the burger from the opening, and seed 70 with amount 2 becomes two units of 1070.
  expect(Object.fromEntries(units)).toEqual({ 1020: 1, 1001: 1, 1070: 2, 1090: 1, 1081: 1 });
  expect(cart.benefits).toMatchObject([{ benefitId: 1006 }]);
  // The total stored in the cart has to agree with the one computed from its lines.
  expect(cart.billTotal.NORMAL.total).toBe(getShoppingCartTotal(cart).total);
});

test('a cart moves to where it can be delivered, and only there', async () => {
  const ana = await openHungryPhone();
  // A place out of reach is reported, and the cart keeps its old position.
  expect(await ana.validate(1, 1)).toEqual({ stores: [{ type: 'OUT_OF_COVERAGE' }], products: [] });
  expect(await ana.getCart()).toMatchObject({ latitude: ana.at.lat });

  // About two kilometres further south, still within reach but dearer to deliver to.
  const near = ana.at.lat - 0.02;
  const before = getShoppingCartTotal(await ana.getCart());
  expect(await ana.validate(near, ana.at.lng)).toEqual({ stores: [], products: [] });
  const moved = await ana.getCart();
  expect([moved.latitude, moved.longitude]).toEqual([near, ana.at.lng]);
  expect(getShoppingCartTotal(moved).shippingCost).toBeGreaterThan(before.shippingCost);
});

test('a closed restaurant and a burger that is sold out stand in the way', async () => {
  const ana = await openHungryPhone();
  sandbox.menu.change('1020', { available: false });
  sandbox.restaurants.steer(ana.store.storeId, false);
  expect(await ana.validate()).toMatchObject({
    stores: [{ type: 'IS_OPEN' }],
    products: [{ type: 'NOT_AVAILABLE' }],
  });
});

test('a burger that has become dearer stands in the way once, and then has its new price', async () => {
  const ana = await openHungryPhone();
  await sandbox.http.inject({ method: 'PUT', path: '/control/products/1020', payload: { price: 5.2 } });
  const { total } = getShoppingCartTotal(await ana.getCart());
  // This validation reports the new price and also takes it over, which is why the second one
  // finds nothing.
  expect(await ana.validate()).toMatchObject({ stores: [], products: [{ type: 'PRICE', message: 'Brava' }] });
  expect(await ana.validate()).toEqual({ stores: [], products: [] });
  expect(getShoppingCartTotal(await ana.getCart()).total).toBeGreaterThan(total);
});

test('a gift joins the cart for nothing, from the menu, and goes with its coupon', async () => {
  const ana = await openHungryPhone();
  await ana.redeem('PAPAS');
  const give = async (seedId: number) =>
    ana.engine.applyBenefit({
      ...ana.owner,
      benefitId: 1001,
      product: configure(await ana.findProduct(seedId)),
      productConfig: { ...ana.owner, amount: 1, store: ana.store },
    });
  const price = getShoppingCartTotal(await ana.getCart()).total;

  // Seed 2 is on the menu but isn't a gift of this coupon, so it is refused.
  await expect(give(2)).rejects.toThrow('El regalo de este cupón no está disponible.');
  await give(110);
  const cart = await ana.getCart();
  // There are two lines now, yet the total is what it was before the gift.
  expect(getShoppingCartTotal(cart).total).toBe(price);
  expect(getShoppingCartProducts(cart)).toHaveLength(2);
  expect(await ana.validate()).toEqual({ stores: [], products: [] });

  await ana.engine.removeBenefit({ ...ana.owner, benefitId: 1001 });
  expect(getShoppingCartProducts(await ana.getCart())).toHaveLength(1);
});

test('a coupon that no longer fits the cart says so, until it fits again', async () => {
  const ana = await openHungryPhone();
  await ana.redeem('ENVIOGRATIS');
  const apply = () => ana.engine.applyBenefit({ ...ana.owner, benefitId: 1002 });
  // One burger stays below the minimum of 10 dollars; the second one, added next, reaches it.
  await expect(apply()).rejects.toThrow('"Envío gratis" vale desde $ 10 en productos.');

  await ana.add(20);
  await apply();
  expect(getShoppingCartTotal(await ana.getCart()).shippingCost).toBe(0);
  const [line] = getShoppingCartProducts(await ana.getCart());
  // Back to one burger, and so below the minimum again.
  await ana.engine.subtractProduct(line!, { ...ana.owner, amount: 1, store: ana.store });
  await ana.validate();
  // The benefit stays in the cart with an alert instead of being removed, so it can apply again
  // once the sum is reached.
  expect((await ana.getCart()).benefits).toMatchObject([{ alerts: [{ type: 'TOTAL' }] }]);
  await ana.add(20);
  await ana.validate();
  expect((await ana.getCart()).benefits).toMatchObject([{ alerts: [] }]);
});
