/*
 * Plays through a change of country and a typed address in a real browser. The first journey moves
 * a customer with a filled cart from Ecuador to Chile and compares the screen, the cart and the
 * analytics events held by the sandbox. The second puts an Ecuadorian product into the cart while
 * the app is in Colombia. Both grant the position before the home screen opens and then fill and
 * read the cart through the handle from openCart. The last grants no position, so its address
 * comes from the search.
 */
import { getShoppingCartProducts } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';

import { openCart } from './support/cart';
import { allowPosition, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';

journey(
  'whoever moves to another country orders there, and leaves their cart behind',
  async ({ page, context, sandbox, complaints }) => {
    await allowPosition(context);
    let heard = '';
    // Attached before openHome, because Playwright reports a socket only to listeners that are
    // there when it opens. The frames are strung together into one text, so the poll below can
    // search everything received so far.
    page.on('websocket', (socket) => socket.on('framereceived', ({ payload }) => (heard += payload)));
    await openHome(page);
    await expect(page.getByText('Crunvo La Carolina')).toBeVisible();
    const cart = await openCart(page);
    await cart.fill(quito);
    // The page itself must have heard of the product before the country changes; otherwise the
    // empty cart further down would prove nothing.
    await expect.poll(() => heard).toContain('"productId":"1090"');

    await page.getByText('EC - ').click();
    await page.getByRole('button', { name: 'Cambiar', exact: true }).click();
    await page.getByRole('button', { name: 'Chile', exact: true }).click();
    await expect(page.getByText('Chile', { exact: true })).toBeVisible();
    // Without exact, a name matches as a part of a longer one, so "Confirmar" would also find
    // "Confirmar ubicación".
    await page.getByRole('button', { name: 'Confirmar', exact: true }).click();

    const pickup = page.getByRole('button', { name: 'PIDE Y RETIRA', exact: true });
    await expect(pickup).toBeInViewport();
    // The function itself is passed, so each attempt of the poll reads the cart anew until nothing
    // is left in it.
    await expect.poll(cart.read).toBeFalsy();

    const countEvents = async (name: string) =>
      (await sandbox.steer<object[]>('GET', `events?sink=firebaseAnalytics&name=${name}`)).length;
    await expect.poll(() => countEvents('change_vendor')).toBe(1);
    await page.reload();
    await expect(page.getByText('CL - ')).toBeVisible();
    await expect(pickup).toBeInViewport();
    // A country that the phone takes up again is no change.
    await expect.poll(() => countEvents('app_open')).toBe(2);
    // Read once, and only after the second app_open has arrived. The count was 1 before the
    // reload, so a poll for 1 would pass at once and overlook a late second event.
    expect(await countEvents('change_vendor')).toBe(1);
    expect(complaints).toEqual([]);
  },
);

journey(
  'what was put into the cart in another country is neither sold here nor mixed in',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page, 'Colombia');
    await expect(page.getByText(/^Crunvo /)).toBeVisible();
    const cart = await openCart(page);
    // On another phone of the same customer, which is still in Ecuador.
    await cart.fill({ ...quito, amount: 5 });
    await page.goto('/shopping-cart');
    await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeVisible();

    await page.goto('/product/CR020');
    await page.getByRole('button', { name: /^Añadir .*\d/ }).click();
    await expect(page.getByRole('dialog', { name: 'Has añadido a tu carrito' })).toBeVisible();
    const filled = (await cart.read()) as unknown as Cart;
    // The whole list is compared: a product left from the five put in for Ecuador would appear as
    // a further name and fail the journey.
    expect(getShoppingCartProducts(filled).map(({ name }) => name)).toEqual(['Brava']);
  },
);

journey('whoever keeps their position to themselves searches their address', async ({ page }) => {
  await openHome(page);
  await page.getByText('Elige tu dirección').click();
  await page.getByRole('button', { name: 'Busca tu dirección' }).click();
  await page.getByRole('textbox', { name: 'Busca tu dirección' }).fill('Av. Amazonas');
  // Several suggestions can match, and a click on a locator with more than one match fails, hence
  // the first.
  await page
    .getByRole('button', { name: /Amazonas/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Confirmar ubicación' }).click();

  await expect(page.getByText('ENTREGAR EN')).toBeInViewport();
  await expect(page.getByRole('button', { name: /^Av. Amazonas/ })).toBeInViewport();

  // The list of addresses stays empty without an account, and shows nobody what they have just chosen.
  await page.getByText('ENTREGAR EN').click();
  await page.getByRole('button', { name: 'Agregar nueva dirección' }).click();
  await page.getByRole('textbox', { name: 'Busca tu dirección' }).fill('Shyris');
  await page.getByRole('button', { name: /Shyris/ }).click();
  await page.getByRole('button', { name: 'Confirmar ubicación' }).click();
  await expect(page.getByRole('button', { name: /^Av. de los Shyris/ })).toBeInViewport();
  await page.getByRole('button', { name: 'Confirmar', exact: true }).click();
  await expect(page.getByRole('button', { name: /^EC - Av. de los Shyris/ })).toBeInViewport();
  await expect(page.getByText(/^Crunvo /)).toBeVisible();
});
