import { type Page } from '@playwright/test';

import { openCart } from './support/cart';
import { allowPosition, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';
import { stopTime } from './support/rest';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Two taps on the same spot. However slow the machine is, only a moment passes between them. */
async function doubleTap(page: Page, name: string | RegExp): Promise<void> {
  // The sheet with the countries may still lie over it, on its way out.
  await button(page, name).click({ trial: true });
  const { x, y, width, height } = (await button(page, name).boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await stopTime(page);
  await tap();
  await tap();
  await page.clock.resume();
}

journey(
  'the second tap of a double tap presses nothing on the screen that has come to the front',
  async ({ page, context }) => {
    await page.clock.install();
    await allowPosition(context);
    await openHome(page);
    await doubleTap(page, 'A DOMICILIO');
    await expect(heading(page, 'MENÚ')).toBeInViewport();
    await doubleTap(page, /^Pollo crocante/);
    await page.getByRole('tab', { name: 'Combos' }).click();
    await expect(heading(page, 'COMBOS')).toBeInViewport();

    // The cart has been open before, and where the way to it was stands the way to pay.
    const cart = await openCart(page);
    await cart.fill(quito);
    await page.getByRole('tab', { name: /^Carrito/ }).click();
    await expect(button(page, /^Ir a pagar/)).toBeInViewport();
    await page.getByRole('tab', { name: 'Inicio' }).click();
    await doubleTap(page, /^Ver carrito/);
    // The next screen would take a moment to open.
    await page.waitForTimeout(1000);
    await expect(heading(page, 'CARRITO')).toBeInViewport();
  },
);

journey('a screen that took its time can be swiped as soon as it is there', async ({ page, context }) => {
  await allowPosition(context);
  let send = () => {};
  const isAwaited = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/laterParts-*.js', async (route) => {
    await isAwaited;
    await route.continue();
  });
  await openHome(page);
  await button(page, 'A DOMICILIO').tap();
  await page.waitForTimeout(500);
  send();

  const category = button(page, /^Combos/);
  await expect(category).toBeInViewport();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Input.synthesizeScrollGesture', { x: 195, y: 500, yDistance: -400 });
  await expect(category).not.toBeInViewport();
});
