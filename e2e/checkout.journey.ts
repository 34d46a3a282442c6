/*
 * Takes a filled cart through the customer's details, address and payment to the received order.
 * The journeys vary the country, pickup, keyboard use, a second order, and what changes elsewhere
 * while the customer pays. Carts are filled through openCart or enterWithCart, and pay hands back
 * the request that the app sent, so that its contents can be checked as well as the screen. A
 * journey that expects a refusal presses the button itself, because pay insists on success.
 */
import { type Address, type OrderRequest } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { enterWithCart, openCart } from './support/cart';
import { allowPosition, followLink, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';
import { findPlacesAtRest } from './support/rest';
import { giveAddress, introduce } from './support/stranger';

const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });

/** Pays, and gives the order that the app sends. */
async function pay(page: Page): Promise<OrderRequest> {
  // The wait starts before the tap and is awaited after it. Started later, it could miss the
  // request; awaited here, it would hold up the tap that causes it.
  const sent = page.waitForRequest((request) => /\/z-ave\/(v2\/)?order$/.test(request.url()));
  const consent = page.getByRole('checkbox', { name: /^Acepto/ });
  // Not everybody is asked for consent. Since count doesn't wait, it tells at once whether there
  // is a box to tick.
  if (await consent.count()) await consent.click();
  // The second click stands for an impatient customer; the order must be received all the same.
  await page.getByRole('button', { name: /^Pagar ahora/ }).dblclick();
  const order = (await sent).postDataJSON() as OrderRequest;
  await expect(page.getByRole('heading', { name: '¡PEDIDO RECIBIDO!' })).toBeVisible();
  return order;
}

// The note is typed as people write it in that country, and handedOver is the number the order
// must carry: "20,50" becomes 20.5 and "100.000" becomes 100000. Phone and document remain in
// stranger for introduce.
for (const { country, vendorId, latitude, longitude, note, handedOver, ...stranger } of [
  {
    country: 'Ecuador',
    vendorId: 1,
    latitude: -0.1807,
    longitude: -78.4678,
    phone: '0991234567',
    document: '1710034065',
    note: '20,50',
    handedOver: 20.5,
  },
  {
    country: 'Colombia',
    vendorId: 4,
    latitude: 4.6534,
    longitude: -74.0836,
    phone: '3001234567',
    document: '1032456789',
    note: '100.000',
    handedOver: 100_000,
  },
  {
    country: 'Chile',
    vendorId: 7,
    latitude: -33.4372,
    longitude: -70.6506,
    phone: '912345678',
    document: '12345678-K',
    note: '20.000',
    handedOver: 20_000,
  },
  {
    country: 'Argentina',
    vendorId: 10,
    latitude: -34.6037,
    longitude: -58.3816,
    phone: '1123456789',
    document: '30123456',
    note: '50000',
    handedOver: 50_000,
  },
  {
    country: 'Venezuela',
    vendorId: 34,
    latitude: 10.4931,
    longitude: -66.8537,
    phone: '04121234567',
    document: '12345678',
    note: '50',
    handedOver: 50,
  },
])
  journey(
    `a stranger in ${country} says who and where they are, and gets change`,
    async ({ page, context }) => {
      await allowPosition(context);
      await context.setGeolocation({ latitude, longitude });
      await openHome(page, country);
      await (await openCart(page)).fill({ latitude, longitude, vendorId, amount: 5 });
      await page.goto('/shopping-cart');
      await press(page, /^Ir a pagar/);
      await introduce(page, stranger);
      await giveAddress(page);
      await page.getByRole('radio', { name: 'Efectivo' }).click();
      // The exact amount is chosen at first. Switching that off brings up the field for the note.
      await page.getByRole('switch', { name: 'Pagar con el valor exacto' }).click();
      await field(page, '¿Con cuánto vas a pagar?').fill(note);
      const order = await pay(page);
      expect(order.paymentMethod[0]?.customerCashAmount).toBe(handedOver);
    },
  );

journey('whoever picks up needs no address, and orders for now', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await press(page, /^PIDE Y/);
  await expect(page.getByText(/Ahora - Crunvo/).first()).toBeVisible();
  await (await openCart(page)).fill({ ...quito, amount: 5, channelId: 3 });
  await followLink(page, '/shopping-cart');
  await press(page, /^Ir a pagar/);
  await introduce(page, { phone: '0991234567', document: '1710034065' });
  await page.getByRole('radio', { name: 'Efectivo' }).click();
  await expect(page.getByText('Dirección de entrega')).toHaveCount(0);
  await page.setViewportSize({ width: 360, height: 740 });
  const title = page.getByRole('heading', { name: 'ESTAMOS CREANDO TU PEDIDO' });
  // Not awaited yet: the title shows only while the order is being created, so the measuring has
  // to wait alongside pay. The result is how many pixels of text don't fit in its height.
  const cutOff = title.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  const order = await pay(page);
  expect(await cutOff).toBeLessThan(10);
  expect(order).toMatchObject({ allocation: 'PICKUP_TO_GO', pickup: { forNow: true } });
});

journey('a keyboard chooses with Space, and types a tip at once', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await enterWithCart(page);
  const forks = page.getByRole('checkbox', { name: 'Cubiertos' });
  await forks.focus();
  // Space scrolls a page by default. An unchanged place shows that the checkbox took the key for
  // itself.
  const place = await findPlacesAtRest(page, [forks]);
  await forks.press('Space');
  await expect(forks).not.toBeChecked();
  expect(await findPlacesAtRest(page, [forks])).toEqual(place);
  await page.getByRole('switch').press('Space');
  await expect(forks).toHaveCount(0);

  await press(page, /^Ir a pagar/);
  const card = page.getByRole('radio', { name: 'Tarjeta', exact: true });
  await card.press('Space');
  await expect(card).toBeChecked();
  await page.getByRole('radio', { name: 'Editar' }).press('Space');
  const tip = page.getByRole('dialog').getByRole('textbox');
  await expect(tip).toBeFocused();
  await findPlacesAtRest(page, [tip]);
  // Types to whatever has the focus, without a tap on the field, so the digit arrives only if the
  // dialog has put the focus there.
  await page.keyboard.type('3');
  await expect(tip).toHaveValue('3');
});

journey('whoever has ordered before pays with the next tap', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await enterWithCart(page);
  await press(page, /^Ir a pagar/);
  await page.getByRole('radio', { name: 'Efectivo' }).click();
  const first = await pay(page);
  expect(first.shippingAddressByUserId).toBeDefined();

  await page.goto('/shopping-cart');
  await (await openCart(page)).fill({ ...quito, amount: 5 });
  await press(page, /^Ir a pagar/);
  // Nothing is chosen this time. The address and the payment method must come from the first
  // order.
  expect(await pay(page)).toMatchObject({
    shippingAddressByUserId: first.shippingAddressByUserId,
    paymentMethod: [{ paymentMethodId: 1 }],
  });
});

journey(
  'an address that another phone has moved is served with the next try, by the restaurant that is near it now',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    const { ask } = await enterWithCart(page);
    await press(page, /^Ir a pagar/);
    await page.getByRole('radio', { name: 'Efectivo' }).click();

    const { data: addresses } = await ask<{ data: [Address] }>('api/z-ave/shipping-address?countryId=1');
    const moved = { ...addresses[0], lat: -0.2202, lng: -78.5123 };
    // The change goes straight to the service, so the app still holds the old place when it pays.
    await ask(`api/z-ave/shipping-address/${moved.id}`, 'PUT', moved);
    await press(page, /^Pagar ahora/);
    await expect(page.getByRole('heading', { name: 'No se pudo procesar tu orden' })).toBeVisible();
    // The restaurants near the new place have to be found first.
    await expect(async () => {
      await press(page, 'Intentar de nuevo');
      const change = page.getByRole('heading', { name: /^El restaurante ha cambiado/ });
      // The limit of ten seconds ends a round in which the change isn't found, so that toPass can
      // press again.
      await expect(change).toBeVisible({ timeout: 10_000 });
    }).toPass();
    await press(page, 'Intentar de nuevo');
    await expect(page.getByRole('heading', { name: '¡PEDIDO RECIBIDO!' })).toBeVisible();
  },
);

journey(
  'whoever reads while paying that their restaurant has closed sees it in the cart, too',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await press(page, /^PIDE Y/);
    await expect(page.getByText(/Ahora - Crunvo La Carolina/).first()).toBeVisible();
    await (await openCart(page)).fill({ ...quito, amount: 5, channelId: 3 });
    await followLink(page, '/shopping-cart');
    await press(page, /^Ir a pagar/);
    await introduce(page, { phone: '0991234567', document: '1710034065' });
    await page.getByRole('radio', { name: 'Efectivo' }).click();
    await page.getByRole('checkbox', { name: /^Acepto|leído/ }).click();
    // Closed only after the payment screen has opened, so the customer learns of it from the
    // refused payment. Back in the cart, the same news must be shown.
    await sandbox.steer('PUT', 'restaurants/101', { isOpen: false });
    await press(page, /^Pagar ahora/);
    await expect(page.getByRole('heading', { name: /^Tienda cerrada/ })).toBeVisible();
    await press(page, 'Cambiar método de pago');
    await expect(page.getByRole('status').getByText('Tienda cerrada')).toBeInViewport();
  },
);
