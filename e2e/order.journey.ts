/*
 * Places orders while the back end answers late, fails or changes a price, and counts what has
 * come of them. Most journeys reach the pay button through comeToPayButton, and then steer one
 * fault at the order before they tap. What the customer reads is checked on the page, and how many
 * orders exist, in the sandbox or in the order history. Going back with the browser at awkward
 * moments is part of several of them.
 */
import { type BrowserContext, type Page } from '@playwright/test';

import { enterWithCart, openCart } from './support/cart';
import { allowPosition, enterAs, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function addBurger(page: Page): Promise<void> {
  await page.goto('/product/CR020');
  // The pattern wants a digit after the first word, so the button is not clicked before it shows a
  // price.
  await button(page, /^Añadir .*\d/).click();
  // The next step of the callers loads another page, so the burger has to be in the cart before
  // this returns.
  await expect(page.getByRole('dialog', { name: 'Has añadido a tu carrito' })).toBeVisible();
}

/** Ana has a burger in her cart, has said who she is, and pays at the door. */
async function comeToPayButton(page: Page, context: BrowserContext, method = 'Efectivo'): Promise<void> {
  await allowPosition(context);
  await openHome(page);
  await enterAs(page, 'Ana', 'Av. Amazonas');
  await addBurger(page);
  await page.goto('/shopping-cart');
  await button(page, /^Ir a pagar/).click();
  await page.getByRole('textbox', { name: 'Número de documento' }).fill('1710034065');
  await button(page, 'Continuar').click();
  await page.getByRole('radio', { name: method }).click();
  // The button has to be enabled before the journeys set their faults, so that a fault meets the
  // payment and not the preparations.
  await expect(button(page, /^Pagar ahora/)).toBeEnabled();
}

const placed = (page: Page) => page.getByRole('heading', { name: '¡PEDIDO RECIBIDO!' });
const nobodyKnows = (page: Page) =>
  page.getByRole('heading', { name: 'ES POSIBLE QUE LA ORDEN NO SE HAYA CREADO' });

journey(
  'two taps and a gateway that gives up make one order, from which nobody goes back',
  async ({ page, context, sandbox }) => {
    await comeToPayButton(page, context);
    // With 'late', the order is made although its answer doesn't arrive in time, as the row
    // counted below shows.
    await sandbox.steer('POST', 'faults', { kind: 'late', path: '/api/z-ave/order', times: 1 });
    await button(page, /^Pagar ahora/).dblclick();
    await expect(page.getByRole('heading', { name: 'ESTAMOS CREANDO TU PEDIDO' })).toBeVisible();
    // Going back while the order is being made must not leave the screen or stop it.
    await page.goBack();
    await expect(placed(page)).toBeVisible();
    const [{ rows }] = await sandbox.steer<[{ rows: object[] }]>('GET', 'sections?title=Orders');
    // One row for the pace and one for the order: a second order from the double tap would make it
    // three.
    expect(rows).toHaveLength(2); // The first row sets the pace.
    await button(page, 'Cerrar').click();
    await expect(page.getByTestId('home-screen')).toBeInViewport();
  },
);

journey('an order that may not exist leads back to the cart', async ({ page, context, sandbox }) => {
  await comeToPayButton(page, context, 'Tarjeta en casa');
  // Happens once, so the second tap below gets through. Here the app can't find an order, and has
  // to say that it doesn't know.
  await sandbox.steer('POST', 'faults', { kind: 'status', status: 504, path: '/api/z-ave/order', times: 1 });
  await button(page, /^Pagar ahora/).click();
  await expect(nobodyKnows(page)).toBeVisible();
  await page.goBack();
  await button(page, /^Pagar ahora/).click();
  await expect(placed(page)).toBeVisible();
});

journey(
  'whoever corrects their house number too late reads where their order goes',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    const { ask } = await enterWithCart(page);
    await button(page, /^Ir a pagar/).click();
    await page.getByRole('radio', { name: 'Efectivo' }).click();
    await sandbox.steer('POST', 'faults', { kind: 'late', path: '/api/z-ave/order', times: 1 });
    // The app could find the late order in the history, and then this journey would end like the
    // first one. With the history failing too, it has to admit that it doesn't know.
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 503, path: '/v2/order/history' });
    await button(page, /^Pagar ahora/).click();
    await expect(nobodyKnows(page)).toBeVisible();
    // The history has to be readable again before the second try, which is where the app finds out
    // about the first order.
    await sandbox.steer('DELETE', 'faults');
    await page.goBack();

    await button(page, /^Dirección de entrega/).click();
    await button(page, 'Más opciones').click();
    await page.getByText('Editar', { exact: true }).click();
    // Both patterns and plain strings serve as names here, and as const keeps each pair a pair for
    // the types.
    for (const [name, text] of [
      [/^Número de casa/, 'N53'],
      ['Calle secundaria', 'Azuay'],
      ['Referencia', 'Casa azul'],
    ] as const)
      await page.getByRole('textbox', { name }).fill(text);
    await button(page, 'Actualizar dirección').click();
    await button(page, 'Confirmar').click();
    await button(page, /^Pagar ahora/).click();
    // The changed address must not make this pass for a new order.
    await expect(page.getByRole('heading', { name: 'YA HABÍAS HECHO ESTE PEDIDO' })).toBeVisible();
    // The address shown is the one the order went out with, N35, and not the corrected N53.
    await expect(page.getByText('Los Olivos, N35')).toBeInViewport();
    await button(page, 'Ver pedido').click();
    await expect(placed(page)).toBeVisible();
    const { data } = await ask<{ data: { data: object[] } }>('v2/order/history');
    expect(data.data).toHaveLength(1);
  },
);

journey('a new price is agreed to before it is paid', async ({ page, context, sandbox }) => {
  await comeToPayButton(page, context);
  // Changed after checkout has shown its total, so that the customer taps on a price that no
  // longer holds.
  await sandbox.steer('PUT', 'products/1020', { price: 5.5 });
  await button(page, /^Pagar ahora/).click();
  const news = page.getByRole('heading', { name: 'El total ha cambiado: ahora es $ 7.10' });
  await expect(news).toBeVisible();
  // Going back must not get round the question about the new total.
  await page.goBack();
  await expect(news).toBeVisible();
  // Tapping twice on the agreement has to lead to the placed order as one tap would.
  await button(page, 'Intentar de nuevo').dblclick();
  await expect(placed(page)).toBeVisible();
});

journey(
  'a link from a payment tells of an order that waits for it, and pays nothing',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    // Nobody has signed in here, so the cart belongs to a customer without an account.
    await addBurger(page);
    const cart = await openCart(page);
    const countOrders = async () => {
      const [{ rows }] = await sandbox.steer<[{ rows: { state: string }[] }]>('GET', 'sections?title=Orders');
      // With no orders there is one row, which gives 0.
      return rows.length - 1; // The first row sets the pace.
    };
    // The first visit comes before any order exists: the link must lead to the list of orders and
    // create none.
    await page.goto('/paymentRedirect');
    await expect(page.getByRole('heading', { name: 'PEDIDOS' })).toBeInViewport();
    expect(await countOrders()).toBe(0);

    // Now an order waits for its payment, and the same link has to tell so.
    await cart.order(quito);
    await page.goto('/paymentRedirect');
    await expect(page.getByRole('heading', { name: 'Tu pago aún no está confirmado' })).toBeVisible();
    await button(page, 'Cambiar método de pago').click();
    await expect(button(page, /^Ir a pagar/)).toBeVisible();
    // Still the one order from before: neither the link nor the way back to the cart has made
    // another.
    expect(await countOrders()).toBe(1);
  },
);
