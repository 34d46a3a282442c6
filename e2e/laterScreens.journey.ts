import { allowPosition, openHome } from './support/customer';
import { expect, journey } from './support/journey';

const laterFile = '**/laterParts-*.js';

journey('a screen whose file does not come says so, and opens once it does', async ({ page, context }) => {
  await allowPosition(context);
  await page.route(laterFile, (route) => route.abort());
  await openHome(page);
  await page.getByRole('button', { name: /EC - / }).click();
  await expect(page.getByText('Revisa tu conexión')).toBeVisible();

  await page.unroute(laterFile);
  await expect(page.getByText('Revisa tu conexión')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeVisible();
});

journey('once home is at rest, the other screens open without a network', async ({ page, context }) => {
  await allowPosition(context);
  const read = page.waitForResponse(laterFile);
  await openHome(page);
  await (await read).finished();

  await context.setOffline(true);
  await page.getByRole('button', { name: /EC - / }).click();
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeVisible();
});
