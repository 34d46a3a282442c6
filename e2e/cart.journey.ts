/*
 * Follows the cart from its first product to the payment button: changing lines, coupons, a cart
 * from another place, an order given up, refusals, slow networks and opening hours. Products come
 * in through their own pages, or openCart and enterWithCart prepare a cart without those taps. The
 * total is part of the payment button's name, so most checks of a price are a search for that
 * button. The sandbox changes products and restaurants behind the app's back.
 */
import { getShoppingCartProducts } from '@crunvo/cart-engine';
import { type Cart } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { enterWithCart, openCart } from './support/cart';
import { allowPosition, enterAs, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const line = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const payButton = (page: Page, total: string) => button(page, `Ir a pagar $ ${total}`);

/** Puts products into the cart by links to them, and opens it. */
async function fillCart(page: Page, codes: string[]): Promise<void> {
  // Every product is a fresh page load, so the cart has to outlast it. The dialog is awaited
  // because loading the next page too soon could cut off the adding.
  for (const code of codes) {
    await page.goto(`/product/${code}`);
    // The digit in the pattern demands a price in the button's name: "Añadir $ 0.00" would match,
    // "Añadir uno" would not.
    await button(page, /^Añadir .*\d/).click();
    await expect(page.getByRole('dialog', { name: 'Has añadido a tu carrito' })).toBeVisible();
  }
  await page.goto('/shopping-cart');
  await expect(button(page, /^Ir a pagar/)).toBeVisible();
}

journey('lines grow, are chosen anew and go, until the cart is empty', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await fillCart(page, ['CR020', 'CR024']);
  // Brava costs 4.50 and Ahumada 7.20, which makes 11.70. One more Brava gives 16.20; with cheese,
  // a single Brava is 5.25 and the total 12.45. Without it, 7.20 remains.
  await expect(payButton(page, '11.70')).toBeEnabled();

  const burger = line(page, 'Brava');
  const usualSize = page.viewportSize()!;
  await page.setViewportSize({ width: 320, height: 640 });
  // A ratio of 1 means that the whole button must fit on a narrow phone, not just its edge. The
  // usual size is restored for the steps that follow.
  await expect(burger.getByRole('button', { name: 'Eliminar' })).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(usualSize);

  await burger.getByRole('button', { name: 'Añadir uno' }).click();
  await expect(payButton(page, '16.20')).toBeEnabled();
  await burger.getByRole('button', { name: 'Quitar uno' }).click();
  await expect(payButton(page, '11.70')).toBeEnabled();

  // A tap beside the buttons leads to the product, too.
  await burger.getByText('Brava').click();
  await page.getByRole('checkbox', { name: /^Queso/ }).click();
  await button(page, 'Actualizar $ 5.25').click();
  await expect(burger.getByText('Queso x 1')).toBeVisible();
  await expect(payButton(page, '12.45')).toBeEnabled();

  await burger.getByRole('button', { name: 'Eliminar' }).click();
  await expect(burger).toBeHidden();
  await expect(payButton(page, '7.20')).toBeEnabled();
  await line(page, 'Ahumada').getByRole('button', { name: 'Eliminar' }).click();
  await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeVisible();
  await button(page, 'Explorar menú').click();
  await expect(page.getByRole('heading', { name: 'MENÚ', exact: true })).toBeInViewport();
});

journey('what goes with the cart is opened from there, and comes into it', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await fillCart(page, ['CR020']);
  await button(page, /^Papas Fritas/).click();
  await page.getByRole('radio', { name: 'Regular' }).click();
  await button(page, /^Añadir .*\d/).click();
  await expect(line(page, 'Papas Fritas')).toBeVisible();
  // The suggestion's name goes on with its price, which tells it from the cart's own line. Once
  // the product is in the cart, it must not be suggested any more.
  await expect(button(page, /^Papas Fritas \$/)).toBeHidden();
});

journey('a gift costs nothing, and takes its coupon along when it goes', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await enterAs(page, 'Ana', 'Av. Amazonas');
  await fillCart(page, ['CR020']);
  await page.getByPlaceholder('Ingresa tu código aquí...').fill('PAPAS');
  await button(page, 'Aplicar').click();
  await button(page, /^Billetera de cupones/).click();
  await page.getByRole('radio', { name: /^Papas por la casa/ }).click();
  // "Aplicar" also stands beside the field for the code, so the last one is taken, which belongs
  // to the opened wallet.
  await button(page, 'Aplicar').last().click();
  await button(page, 'Añadir $ 0.00').click();

  const removal = button(page, /^Eliminar Papas por la casa/);
  await expect(removal).toBeVisible();
  // The gift is found by its price, as it is the one line that costs nothing. It can't be
  // increased, or more would be free than the coupon grants.
  const gift = page.getByRole('group').filter({ hasText: '$ 0.00' });
  await expect(gift.getByRole('button', { name: 'Añadir uno' })).toBeDisabled();
  await gift.getByRole('button', { name: 'Eliminar' }).click();
  await expect(gift).toBeHidden();
  await expect(removal).toBeHidden();
  await expect(line(page, 'Brava')).toBeVisible();
});

for (const [choice, isKept] of [
  ['Mantener mi carrito', true],
  ['Crear nuevo carrito', false],
] as const)
  journey(`a cart from another place: ${choice}`, async ({ page, context }) => {
    // Installed before the page loads, so that the app's timers run on this clock and can be moved
    // on at the end.
    await page.clock.install();
    await allowPosition(context);
    await openHome(page);
    await button(page, 'A DOMICILIO').click();
    await expect(page.getByRole('heading', { name: 'MENÚ', exact: true })).toBeInViewport();
    const cart = await openCart(page);
    // The cart lies 0.002 degrees, some 220 metres, north of the customer. Keeping it must move it
    // to the customer's latitude; a new cart leaves nothing to read.
    await cart.fill({ latitude: quito.latitude + 0.002, longitude: quito.longitude });
    await page.getByRole('tab', { name: /^Carrito, 1/ }).click();
    await page.getByRole('tab', { name: /^Inicio/ }).click();

    const question = page.getByRole('dialog', { name: '¿Quieres mantener tu carrito o crear uno nuevo?' });
    await question.getByRole('button', { name: choice }).click();
    await expect(question).toBeHidden();
    const readPlace = async () => ((await cart.read()) as Cart | undefined)?.latitude;
    await expect.poll(readPlace).toBe(isKept ? quito.latitude : undefined);
    // Nobody is asked twice.
    await page.getByRole('tab', { name: /^Carrito/ }).click();
    await page.getByRole('tab', { name: /^Inicio/ }).click();
    // A hidden question would pass at once, so a second goes by first, in which it could still
    // appear.
    await page.clock.runFor(1000);
    await expect(question).toBeHidden();
  });

journey(
  'after a payment that was given up, another dinner is the one that is paid, whatever fails on the way',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await fillCart(page, ['CR020']);
    const cart = await openCart(page);
    // Leaves an order waiting for its payment. The next dinner must not be mixed up with it.
    await cart.order(quito);
    await button(page, 'Vaciar carrito').click();
    await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeVisible();
    await fillCart(page, ['CR024']);

    // Each round sets one fault and tries once, so the path must be called on that try, after the
    // failures before it. The fifth try meets no fault.
    for (const path of [
      '/api/order/pending',
      '/v2/order/*/cancel',
      '/api/order/rebuild-cart/*',
      '/api/carts/validate',
    ]) {
      await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, path, times: 1 });
      await payButton(page, '7.20').click();
      const failure = page.getByRole('alertdialog');
      await expect(failure).toContainText('La petición falló, inténtelo nuevamente');
      await failure.getByRole('button', { name: 'Aceptar' }).click();
    }
    await payButton(page, '7.20').click();
    await expect(page.getByRole('heading', { name: 'INFORMACIÓN ADICIONAL DE LA COMPRA' })).toBeInViewport();
    // An array is matched with its length, so this also proves that Brava from the abandoned order
    // hasn't come back.
    expect(getShoppingCartProducts((await cart.read()) as Cart)).toMatchObject([{ name: 'Ahumada' }]);
  },
);

journey('a cart that can’t be ordered any more says why', async ({ page, context, sandbox }) => {
  await allowPosition(context);
  await openHome(page);
  await fillCart(page, ['CR090']);
  const pay = () => button(page, /^Ir a pagar/).click();
  const expectRefusal = async (text: string) => {
    await expect(page.getByRole('alertdialog')).toContainText(text);
    await button(page, 'Aceptar').click();
  };
  await pay();
  await expectRefusal('El monto total del pedido es menor al monto mínimo de $4.00');

  // Brava lifts the total over the minimum. The sandbox then changes its price and later withdraws
  // it, while the cart still holds what was added; each refusal has to name the product.
  await fillCart(page, ['CR020']);
  await sandbox.steer('PUT', 'products/1020', { price: 5 });
  await pay();
  const refusal = (text: string) => page.getByRole('alert').filter({ hasText: `${text}: Brava` });
  await expect(refusal('Error al validar los productos del carrito de compras')).toBeVisible();
  await sandbox.steer('PUT', 'products/1020', { available: false });
  await pay();
  await expect(refusal('Producto no disponible o mal configurado, por favor elimínelo')).toBeVisible();
  await line(page, 'Brava').getByRole('button', { name: 'Eliminar' }).click();
  await expect(line(page, 'Brava')).toBeHidden();
});

journey(
  'a tap just before "Ir a pagar" counts, however slow the network is',
  async ({ page, context, sandbox }) => {
    // Delays what the server sends by 800 milliseconds; what the phone sends passes as usual. It
    // has to be set up before the app opens its connection.
    await page.routeWebSocket(/\/live$/, (phone) => {
      phone.connectToServer().onMessage((message) => void setTimeout(() => phone.send(message), 800));
    });
    await allowPosition(context);
    await openHome(page);
    await fillCart(page, ['CR020', 'CR090']);
    await sandbox.steer('POST', 'faults', { kind: 'slow', milliseconds: 400 });
    const pay = button(page, /^Ir a pagar/);
    const tapAndPay = async (name: string) => {
      await button(page, name).first().click();
      await pay.click();
    };
    for (const name of ['Añadir uno', 'Quitar uno']) {
      await tapAndPay(name);
      await expect(
        page.getByRole('heading', { name: 'INFORMACIÓN ADICIONAL DE LA COMPRA' }),
      ).toBeInViewport();
      await button(page, 'Regresar').last().click();
      await expect(pay).toBeInViewport();
    }
    // Brava goes first, which leaves a product below the minimum of $4.00. Had the tap not
    // counted, the payment would go on instead of being refused.
    await tapAndPay('Eliminar');
    await expect(page.getByRole('alertdialog')).toContainText('es menor al monto mínimo de $4.00');
    await button(page, 'Aceptar').click();
    await tapAndPay('Eliminar');
    await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeVisible();
    // Removing the last line must end in the empty cart. A refusal for an amount of nothing would
    // mean that the payment was still tried.
    await expect(page.getByRole('alertdialog')).toBeHidden();
  },
);

journey('whoever waits for a restaurant can pay once it opens', async ({ page, context, sandbox }) => {
  // Its hours begin at midnight, Quito's time.
  const hour = 3_600_000;
  // Counts in hours: five back to Quito's time, up to the next full day, and five forward again.
  // At hour 100, 95 / 24 is rounded up to 4, and 4 * 24 + 5 gives 101, one hour later.
  const midnight = Math.ceil((Date.now() / hour - 5) / 24) * 24 + 5;
  // Starts 0.05 hours, or three minutes, before midnight. The five minutes skipped below therefore
  // end after it.
  await page.clock.install({ time: (midnight - 0.05) * hour });
  await allowPosition(context);
  await openHome(page);
  await sandbox.steer('PUT', 'restaurants/101', { isOpen: false });
  await enterWithCart(page);
  const pay = button(page, /^Ir a pagar/);
  await expect(pay).toBeDisabled();
  await sandbox.steer('PUT', 'restaurants/101', { isOpen: true });
  await page.clock.fastForward('05:00');
  await expect(pay).toBeEnabled();
});
