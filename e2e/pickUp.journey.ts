/*
 * Drives a browser through carts that change their restaurant or their way of delivery. Some
 * journeys put a cart with coordinates in Guayaquil in place through the cart helper, reload the
 * page and watch which restaurant is offered next. Others open two windows in one browser context,
 * where a choice made in one has to show in the other. The cart is read once, without polling, so
 * a check on the screen has to come before such a read.
 */
import { type Page } from '@playwright/test';

import { enterWithCart, openCart } from './support/cart';
import { allowPosition, openHome } from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';

const guayaquil = { latitude: -2.19, longitude: -79.885 };
const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

/**
 * Needs a page on which the menu can be pressed, and declines what is asked in between. The last
 * pattern wants a price after the word, so "Añadir $ 2.50" would match and "Añadir uno" would not.
 */
async function addIceCream(page: Page): Promise<void> {
  await press(page, /^Postres/);
  await press(page, /^Helado/);
  await press(page, 'No gracias');
  await press(page, /^Añadir \$/);
}

// The two ways to be rid of the old cart come at different moments: "Vaciar carrito" is pressed in
// the cart itself, "Crear nuevo carrito" after a pick-up was begun with the old cart still there.
// Both have to end at the same restaurant.
for (const way of ['Vaciar carrito', 'Crear nuevo carrito'])
  journey(`the restaurant of an old cart cooks nothing else: ${way}`, async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    await (await openCart(page)).fill({ ...guayaquil, channelId: 3 });
    await page.reload();
    await openTab(page, /^Carrito, 1/);
    await expect(page.getByText('Crunvo Malecón')).toBeInViewport();
    if (way === 'Vaciar carrito') await press(page, way);
    await openTab(page, /^Inicio/);
    await press(page, 'PIDE Y RECOGE');
    if (way === 'Crear nuevo carrito') await press(page, way);
    await expect(page.getByRole('button', { name: 'Ahora - Crunvo La Carolina' })).toBeInViewport();
  });

journey(
  'the restaurant of a cart that may be an order cooks nothing else',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await enterWithCart(page);
    await (await openCart(page)).fill({ ...guayaquil, channelId: 3, amount: 5 });
    await page.reload();
    await openTab(page, /^Carrito, 1/);
    await press(page, /^Ir a pagar/);
    await page.getByRole('radio', { name: 'Efectivo' }).click();
    // Has to be set before paying. With times at 1 a single request gets the 504, which leaves
    // open whether the order was made, so the page has to say that it is possible.
    await sandbox.steer('POST', 'faults', {
      kind: 'status',
      status: 504,
      path: '/api/z-ave/order',
      times: 1,
    });
    await press(page, /^Pagar ahora/);
    await expect(page.getByRole('heading', { name: /^ES POSIBLE QUE/ })).toBeInViewport();
    await page.goBack();
    await expect(page.getByText('CRUNVO MALECÓN')).toBeInViewport();
    await press(page, 'Regresar');
    await press(page, 'Vaciar carrito');
    await openTab(page, /^Inicio/);
    await press(page, 'PIDE Y RECOGE');
    await expect(page.getByRole('button', { name: 'Ahora - Crunvo La Carolina' })).toBeInViewport();
  },
);

journey(
  'what one window begins is the same in the other: a pick-up, then a delivery',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    const other = await context.newPage();
    await other.goto('/');
    await expect(other.getByText('Crunvo La Carolina')).toBeVisible();

    await page.bringToFront();
    await press(page, 'PIDE Y RECOGE');
    const mode = page.getByRole('radio', { name: 'Para servirse' });
    await mode.click();
    await expect(mode).toBeChecked();
    await addIceCream(page);

    await other.bringToFront();
    await openTab(other, /^Carrito, 1/);
    await expect(other.getByText('Recoger pedido en:')).toBeInViewport();
    await expect(other.getByRole('button', { name: /^Ir a pagar/ })).toBeEnabled();
    // The choice stays open in this window while the first one turns to delivery. The "Confirmar"
    // further down then has to keep the delivery, not bring back the pick-up shown here.
    await press(other, 'Cambiar');
    await expect(other.getByRole('radio', { name: 'Para servirse' })).toBeChecked();
    const { read } = await openCart(page);
    expect(await read()).toMatchObject({ channelId: 3, allocation: 'PICKUP_IN_PLACE' });

    await page.bringToFront();
    // Several buttons may carry this name, and Playwright fails a check on a locator with more
    // than one match.
    await expect(page.getByRole('button', { name: /^Ver carrito/ }).first()).toBeInViewport();
    await press(page, 'Regresar');
    await press(page, 'Regresar');
    await press(page, 'A DOMICILIO');
    await addIceCream(page);
    await other.bringToFront();
    await press(other, 'Confirmar');
    await expect(other.getByText('Entregar en:')).toBeInViewport();
    expect(await read()).toMatchObject({ channelId: 1, allocation: 'DELIVERY' });
  },
);

journey('of two windows with one pick-up, the later choice counts in both', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await press(page, 'PIDE Y RECOGE');
  await addIceCream(page);
  await press(page, /^Ver carrito/);
  const other = await context.newPage();
  await other.goto('/shopping-cart');

  // The windows swap roles: in the first round the second window chooses and the first follows,
  // then the other way round. Without "as const" the rows would be arrays of strings and pages
  // mixed, and chooser would not be known as a page.
  for (const [restaurant, mode, chooser, follower] of [
    ['Crunvo La Mariscal', 'Para servirse', other, page],
    ['Crunvo Cumbayá', 'Para llevar', page, other],
  ] as const) {
    await chooser.bringToFront();
    await press(chooser, 'Cambiar');
    await chooser.getByRole('radio', { name: restaurant }).click();
    await chooser.getByRole('radio', { name: mode }).click();
    await press(chooser, 'Confirmar');
    await follower.bringToFront();
    await expect(follower.getByText(restaurant).last()).toBeInViewport();
    await press(follower, 'Cambiar');
    await expect(follower.getByRole('radio', { name: mode })).toBeChecked();
    // Closes the choice again, since the follower is the chooser of the next round and starts with
    // "Cambiar".
    await press(follower, 'Confirmar');
  }
});

journey('whoever keeps their position to themselves says where to look for restaurants', async ({ page }) => {
  // The position is not allowed first, as it is in the other journeys here, so an address has to
  // be searched for.
  await openHome(page);
  await (await openCart(page)).fill({ ...guayaquil, channelId: 3 });
  await page.reload();
  await openTab(page, /^Carrito, 1/);
  await press(page, 'Cambiar');
  await press(page, 'Busca tu dirección');
  await page.getByRole('textbox', { name: 'Busca tu dirección' }).fill('Av. Amazonas');
  await press(page, /Amazonas/);
  await press(page, 'Confirmar ubicación');
  // After the name comes a number from 200 to 299, followed at once by a dot or a k: "268.4" would
  // match, "26.8" would not.
  await expect(page.getByRole('radio', { name: /^Crunvo Malecón, 2\d\d[.k]/ })).toBeChecked();
});
