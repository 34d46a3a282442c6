/*
 * Follows a signed-in customer through what comes after an order: the question for a rating, the
 * list of past orders, and notices. openAsRegular signs in, lets the sandbox write a past for that
 * account and reloads, after which the rating dialog stands over the home screen. Journeys that
 * want something else must dismiss it first. Some results are read from the sandbox or the back
 * end instead of the screen.
 */
import { type Page } from '@playwright/test';

import { enterAs, openHome, speakFor } from './support/customer';
import { expect, journey } from './support/journey';
import { type Sandbox } from './support/sandbox';

/** Somebody who has ordered for two years, the last time two days ago. */
async function openAsRegular(page: Page, sandbox: Sandbox): Promise<void> {
  await openHome(page);
  // The past is stored under the account's uid, so signing in comes first. The reload then makes
  // the app start with those orders in place.
  const { uid } = await enterAs(page, 'Ana', 'Av. Amazonas');
  await sandbox.steer('POST', `pasts/${uid}/EC`);
  await page.reload();
}

const ratingDialog = (page: Page) => page.getByRole('dialog', { name: '¿Qué tal estuvo tu pedido?' });
/**
 * Exact, since "Calificar" would otherwise also match "Calificar luego".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

journey('a rating can be put off three times, then nobody asks again', async ({ page, sandbox }) => {
  await openAsRegular(page, sandbox);
  const dialog = ratingDialog(page);
  // Both ways out count as putting off. Leaving home and coming back is what brings the question
  // up again, and the last turn does this too, so a fourth question would have its occasion.
  for (const wayOut of ['Calificar luego', 'Omitir', 'Calificar luego']) {
    await expect(dialog).toBeInViewport();
    await press(page, wayOut);
    await expect(dialog).toBeHidden();
    await openTab(page, 'Cupones');
    await openTab(page, 'Inicio');
  }
  // A dialog that has not opened yet counts as hidden, so the check would pass at once; the pause
  // gives it time to appear.
  await page.waitForTimeout(3000);
  await expect(dialog).toBeHidden();
});

journey('a rating reaches the restaurant, also when it has to be sent twice', async ({ page, sandbox }) => {
  await openAsRegular(page, sandbox);
  const dialog = ratingDialog(page);
  await dialog.getByRole('radio', { name: '2 de 5 estrellas' }).click();
  await dialog.getByRole('checkbox', { name: 'Faltó algo' }).click();
  await dialog.getByRole('textbox', { name: 'Comentario' }).fill('Sin servilletas');
  await dialog.getByRole('radio', { name: '5 de 5 estrellas' }).click();
  // Other stars ask for other reasons; what was written stays.
  await dialog.getByRole('checkbox', { name: 'El sabor' }).click();

  // Only the first matching request fails. The second press of "Calificar" gets through without
  // anything being filled in again.
  await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, path: '/api/activities/*', times: 1 });
  await press(page, 'Calificar');
  await expect(page.getByText('No se ha podido calificar el pedido')).toBeInViewport();
  await press(page, 'Calificar');
  await expect(dialog.getByText('¡GRACIAS POR TUS COMENTARIOS!')).toBeInViewport();
  await expect(dialog).toBeHidden();

  const readEvents = () => sandbox.steer<object[]>('GET', 'events?name=rating_successful');
  // The event arrives some time after the thanks, and its wording differs from the label that was
  // ticked, "El sabor".
  await expect.poll(async () => JSON.stringify(await readEvents())).toContain('Excelente sabor');
  await page.reload();
  await expect(page.getByTestId('home-screen')).toBeVisible();
  await page.waitForTimeout(5000);
  await expect(dialog).toBeHidden();
});

journey(
  'an order is found by its service and date, and rated where it was begun',
  async ({ page, sandbox }) => {
    await openAsRegular(page, sandbox);
    await press(page, 'Omitir');
    await openTab(page, 'Perfil');
    await press(page, 'Pedidos');
    const orders = page.getByRole('button', { name: /Ver detalle/ });
    await expect(orders).toHaveCount(2);

    // A filter stays set while another is changed. Express alone gives 1 order, Express within six
    // months 2, and home delivery within the same six months 3.
    const narrow = async (filter: string, choice: string) => {
      await page.getByRole('button', { name: filter }).click();
      await page.getByRole('radio', { name: choice }).click();
      await press(page, 'Aplicar');
    };
    await narrow('Tipo de pedido', 'CRUNVO Express');
    await expect(orders).toHaveCount(1);
    await narrow('Fecha del pedido', 'Últimos 6 meses');
    await expect(orders).toHaveCount(2);
    await narrow('Tipo de pedido', 'A domicilio');
    await expect(orders).toHaveCount(3);

    // The order that the customer once began to rate.
    await narrow('Tipo de pedido', 'CRUNVO Express');
    await orders.first().click();
    await page.getByRole('button', { name: '4 de 5 estrellas' }).click();
    await press(page, 'Calificar');
    await expect(ratingDialog(page)).toBeHidden();
    await expect(page.getByText('Calificaste tu pedido')).toBeInViewport();
    await press(page, 'Cerrar');
    // Two again, as for Express within six months, so both filters have outlived the visit to the
    // order.
    await expect(orders).toHaveCount(2);
  },
);

journey('nobody reads that they have no orders while the back end fails', async ({ page, sandbox }) => {
  await openAsRegular(page, sandbox);
  await press(page, 'Omitir');
  // Set after the start and limited to the path of the history, so that signing in and the home
  // screen still work.
  await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, path: '/v2/order/history' });
  await openTab(page, 'Perfil');
  await press(page, 'Pedidos');
  await expect(page.getByRole('button', { name: 'Volver a intentar' })).toHaveCount(2);
  // Looked at only once the failure is on the screen; before any answer the text would be absent
  // in either case.
  await expect(page.getByText('Haz tu primer pedido')).toBeHidden();

  await sandbox.steer('DELETE', 'faults');
  // The orders appear without a press on the retry button.
  await expect(page.getByRole('button', { name: /Ver detalle/ })).toHaveCount(2);
});

journey('who opens their notices has read them', async ({ page, sandbox }) => {
  await openHome(page);
  const { uid } = await enterAs(page, 'Ana', 'Av. Amazonas');
  const notice = { title: 'Tu pedido está en camino', description: 'Llega en unos 20 minutos' };
  // A refused request is turned into its error text instead of being thrown, so the poll sees
  // something other than "sent" and tries again. It stops at the first success, so the notice is
  // accepted once.
  await expect
    .poll(() => sandbox.steer('POST', `devices/${uid}/notices`, notice).then(() => 'sent', String))
    .toBe('sent');
  await openTab(page, 'Perfil');
  await press(page, 'Notificaciones');
  await expect(page.getByText(notice.description)).toBeInViewport();

  const { ask } = await speakFor(page);
  const inbox = 'api/notifications/notificationType/1/country/1/size/20';
  // Asks the back end for the inbox, since the screen alone does not tell whether the reading was
  // recorded there.
  await expect.poll(async () => JSON.stringify(await ask(inbox))).toContain('"read":"YES"');
  await expect(page.getByText(notice.description)).toBeInViewport();
});
