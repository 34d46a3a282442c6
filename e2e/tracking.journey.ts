/*
 * Plays orders through the app in a browser, from the placing of an order to its delivery,
 * cancelling or pick-up. The page shows what the customer sees, while `moveOn` plays the
 * restaurant by steering the order in the sandbox, so a title that changes has to come from what
 * the app reads. Most journeys order as a stranger, open the latest order from the history and
 * then alternate a move with a check. The checks wait for their condition, so the steps need few
 * pauses of their own.
 */
import { type Page } from '@playwright/test';

import { createAccount, fillProfile, signInThrough, signOut } from './support/account';
import { allowPosition, getCustomer, openHome, returnToApp } from './support/customer';
import { expect, journey } from './support/journey';
import { orderAsStranger } from './support/order';
import { type Sandbox } from './support/sandbox';

/** Through the history, where the latest order stands first. */
async function openLatestOrder(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Pedidos' }).click();
  // Some journeys order more than once, so several buttons may match, and a click on more than one
  // match would fail.
  await page
    .getByRole('button', { name: /Ver detalle/ })
    .first()
    .click();
}

/**
 * The whole title has to match, capitals included, and it is waited for. That lets a journey move
 * an order and then expect its title without a reload.
 */
const expectTitle = (page: Page, name: string) =>
  expect(page.getByRole('heading', { name, exact: true })).toBeInViewport();
/**
 * With order 12, the default posts to `orders/12/next`, and 'cancel' posts to `orders/12/cancel`.
 * The page itself isn't told.
 */
const moveOn = (sandbox: Sandbox, id: number, action = 'next') =>
  sandbox.steer('POST', `orders/${id}/${action}`);

/** Notes whenever nothing on the page matches, if only for a moment. */
async function watch(page: Page, selector: string): Promise<() => Promise<boolean>> {
  // This function runs inside the browser and sees no variables from here, so the selector travels
  // as an argument.
  await page.evaluate((wanted) => {
    document.body.dataset.wasGone = 'false';
    setInterval(() => {
      // The mark is set and not taken back, so a match that returns doesn't hide the gap before
      // it. It lives in the document, and a reload would lose it.
      if (!document.querySelector(wanted)) document.body.dataset.wasGone = 'true';
    }, 30);
  }, selector);
  return () => page.evaluate(() => document.body.dataset.wasGone === 'true');
}

journey.beforeEach(({ context }) => allowPosition(context));

for (const [country, code] of [
  ['Ecuador', 'EC'],
  ['Colombia', 'CO'],
] as const)
  journey(`in ${country}, an order comes to the door without a touch`, async ({ page, sandbox }) => {
    await openHome(page, country);
    const id = await orderAsStranger(page, code);
    await openLatestOrder(page);
    await expectTitle(page, '¡PEDIDO RECIBIDO!');
    // One move leads from received to the kitchen, the second to the road, the third to the door.
    // Nothing on the page is pressed or reloaded in between.
    await moveOn(sandbox, id);
    await expectTitle(page, 'EN LA COCINA');
    await moveOn(sandbox, id);
    // On the road, Ecuador's order is followed in a frame with a heading of its own, Colombia's
    // under a title of the app.
    if (code === 'EC')
      await expect(
        page.frameLocator('iframe').getByRole('heading', { name: /va en camino/i }),
      ).toBeInViewport();
    else await expectTitle(page, '¡VA EN CAMINO!');
    await moveOn(sandbox, id);
    await expectTitle(page, '¡ENTREGADO!');
  });

journey(
  'an order shows before its code is there, and while nobody can track it',
  async ({ page, sandbox }) => {
    await openHome(page);
    await orderAsStranger(page, 'EC', { forNow: true, scheduleTime: '' });
    // A promise runs its function at once, so `answer` already holds the real `resolve` when the
    // route below is set.
    let answer = () => {};
    const isRead = new Promise<void>((resolve) => (answer = resolve));
    // Set after the order is placed and before its page opens, so that the page has to show itself
    // while these reads hang.
    await page.route(/\/api\/(issues|workflows)\b/, async (route) => {
      await isRead;
      await route.continue();
    });
    await openLatestOrder(page);
    await page.getByRole('button', { name: 'Aceptar' }).click();
    const code = page.getByRole('img', { name: /código QR/ });
    // `count` looks once without waiting. It has to come before `answer()`, while the reads are
    // still held: neither the code nor a failure may show yet.
    expect(await code.count()).toBe(0);
    expect(await page.getByText(/NO PUDIMOS CARGAR/).count()).toBe(0);
    answer();
    await expect(code).toBeInViewport({ ratio: 1 });

    const id = await orderAsStranger(page, 'EC');
    // The reads held above pass freely by now, as their promise stays resolved. Only tracking
    // fails, and the app's own title has to fill in for the frame.
    await sandbox.steer('POST', 'faults', { kind: 'status', path: '/tracking/*', status: 503 });
    for (let step = 0; step < 2; step++) await moveOn(sandbox, id);
    await openLatestOrder(page);
    await expectTitle(page, '¡VA EN CAMINO!');
    await sandbox.steer('DELETE', 'faults');
    // Once tracking answers again, the app's title has to give way by itself, without a touch.
    await expect(page.getByRole('heading', { name: '¡VA EN CAMINO!', exact: true })).toHaveCount(0);
  },
);

journey('a code stays in view at the counter, whatever is read meanwhile', async ({ page, sandbox }) => {
  await openHome(page);
  const id = await orderAsStranger(page, 'EC', { forNow: true, scheduleTime: '' });
  await openLatestOrder(page);
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await expect(page.getByRole('img', { name: /código QR/ })).toBeInViewport();
  // The watch may start only when the code is there, or its first look would already count as a
  // gap.
  const wasGone = await watch(page, '[aria-label*="código QR"] svg');
  await moveOn(sandbox, id);
  // The order is read again each minute, the first time when it moves on.
  for (let times = 0; times < 2; times += 1)
    await (await page.waitForResponse(new RegExp(`/order/.*${id}`))).finished();
  // Two reads of the unchanged stage have passed by now, so the watch has covered both repeated
  // reads and a real change.
  await moveOn(sandbox, id);
  // The title need only exist, further up or down the page. The code is what has to be in view,
  // and whole.
  await expect(page.getByRole('heading', { name: '¡TE ESPERAMOS!' })).toBeAttached();
  await expect(page.getByRole('img', { name: /código QR/ })).toBeInViewport({ ratio: 1 });
  expect(await wasGone()).toBe(false);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

journey.describe('in Argentina', () => {
  // Around midnight, another clock would look for the order on the day before.
  const timeZone = 'America/Argentina/Buenos_Aires';
  journey.use({ timezoneId: timeZone });

  journey('the restaurant hears that the customer is there', async ({ page, sandbox }) => {
    await openHome(page, 'Argentina');
    // The Swedish form gives year, month, day and time in that order, here 100 minutes ahead on
    // the clock of Buenos Aires, wherever the test runs.
    const scheduleTime = new Date(Date.now() + 100 * 60_000).toLocaleString('sv-SE', { timeZone });
    const id = await orderAsStranger(page, 'AR', { forNow: false, scheduleTime });
    await openLatestOrder(page);
    await page.getByRole('button', { name: 'Aceptar' }).click();
    await moveOn(sandbox, id);
    await moveOn(sandbox, id);
    // The fault is used up after one request: the first tap meets a 500 and shows the message, the
    // second gets through.
    const fault = { kind: 'status', status: 500, path: '/api/orders/*', times: 1 };
    await sandbox.steer('POST', 'faults', fault);
    await page.getByRole('button', { name: 'Ya llegué' }).click();
    await expect(page.getByText('Al parecer algo salió mal', { exact: true })).toBeInViewport();
    await page.getByRole('button', { name: 'Ya llegué' }).click();
    await expect(page.getByRole('button', { name: 'En la tienda' })).toBeDisabled();
  });
});

journey('what happens to an order offline is there afterwards', async ({ page, context, sandbox }) => {
  await openHome(page);
  const id = await orderAsStranger(page, 'EC');
  await openLatestOrder(page);
  await expectTitle(page, '¡PEDIDO RECIBIDO!');
  for (const [action, title] of [
    ['next', 'EN LA COCINA'],
    ['cancel', 'CANCELADO'],
  ] as const) {
    // The order moves while the page is cut off, so the new title can only come from what is read
    // after the return. The kitchen comes first, and the cancelling starts from there.
    await context.setOffline(true);
    await moveOn(sandbox, id, action);
    await context.setOffline(false);
    await returnToApp(page);
    await expectTitle(page, title);
  }
});

/** From the banner of the order's page. */
async function signInFromOrder(page: Page): Promise<void> {
  await page.getByRole('button', { name: /COMPRA MÁS RÁPIDO/ }).click();
  // Waiting starts before the click, or the window could open unnoticed.
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Continuar con Google' }).click();
  await (await opening).getByRole('button', { name: 'Lucía' }).click();
}

journey(
  'whoever signs in keeps their order, in a new account and in an old one, on its page and elsewhere',
  async ({ page, sandbox }) => {
    await openHome(page);
    await orderAsStranger(page, 'EC');
    await openLatestOrder(page);
    await signInFromOrder(page);
    // At the first sign-in the account is new, so a profile has to be completed. The later ones
    // with the same account skip this.
    await fillProfile(page, 'Ecuador');
    await createAccount(page);
    await expect(page.getByTestId('home-screen')).toBeInViewport();
    await openLatestOrder(page);
    await expectTitle(page, '¡PEDIDO RECIBIDO!');

    await page.reload();
    await signOut(page);
    // Signing out ends in an anonymous customer, but not at once. The next order has to wait for
    // that, as it must be a stranger's.
    await expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);
    const id = await orderAsStranger(page, 'EC');
    await openLatestOrder(page);
    await signInFromOrder(page);
    await expect(page.getByRole('button', { name: /COMPRA MÁS RÁPIDO/ })).toHaveCount(0);
    // The middle move has no title to check, because an order on the road in Ecuador shows the
    // tracking frame instead.
    for (const title of ['EN LA COCINA', undefined, '¡ENTREGADO!']) {
      await moveOn(sandbox, id);
      if (title) await expectTitle(page, title);
    }
    await page.getByRole('button', { name: '4 de 5 estrellas' }).click();
    await expect(page.getByRole('dialog')).toBeInViewport();

    await page.reload();
    // At home, the customer is asked once more.
    await page.getByRole('button', { name: 'Omitir' }).click();
    await signOut(page);
    await expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);
    await orderAsStranger(page, 'EC');
    await signInThrough(page, 'Google', 'Lucía');
    await openLatestOrder(page);
    await expectTitle(page, '¡PEDIDO RECIBIDO!');
  },
);
