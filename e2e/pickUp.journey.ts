import { type Page } from '@playwright/test';

import { openCart } from './support/cart';
import { allowPosition, openHome } from './support/customer';
import { expect, journey } from './support/journey';

const guayaquil = { latitude: -2.19, longitude: -79.885 };
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();
const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

journey('the restaurant of an old cart cooks nothing else', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await (await openCart(page)).fill({ ...guayaquil, channelId: 3 });
  await page.reload();
  await openTab(page, /^Carrito, 1/);
  await expect(page.getByText('Crunvo Malecón')).toBeInViewport();
  await press(page, 'Vaciar carrito');
  await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeVisible();
  await openTab(page, /^Inicio/);
  await press(page, 'PIDE Y RECOGE');
  await expect(page.getByRole('button', { name: 'Ahora - Crunvo La Carolina' })).toBeInViewport();
});

journey('a pick-up that one window begins is one in the other, too', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByText('Crunvo La Carolina')).toBeVisible();

  await press(page, 'PIDE Y RECOGE');
  const mode = page.getByRole('radio', { name: 'Para servirse' });
  await mode.click();
  await expect(mode).toBeChecked();
  await press(page, /^Postres/);
  await press(page, /^Helado/);
  await press(page, 'No gracias');
  await press(page, /^Añadir \$/);

  await openTab(other, /^Carrito, 1/);
  await expect(other.getByText('Recoger pedido en:')).toBeInViewport();
  await expect(other.getByRole('button', { name: /^Ir a pagar/ })).toBeEnabled();
  await press(other, 'Cambiar');
  await expect(other.getByRole('radio', { name: 'Para servirse' })).toBeChecked();
  const { read } = await openCart(page);
  expect(await read()).toMatchObject({ channelId: 3, allocation: 'PICKUP_IN_PLACE' });
});

journey('whoever keeps their position to themselves says where to look for restaurants', async ({ page }) => {
  await openHome(page);
  await (await openCart(page)).fill({ ...guayaquil, channelId: 3 });
  await page.reload();
  await openTab(page, /^Carrito, 1/);
  await press(page, 'Cambiar');
  await press(page, 'Busca tu dirección');
  await page.getByRole('textbox', { name: 'Busca tu dirección' }).fill('Av. Amazonas');
  await press(page, /Amazonas/);
  await press(page, 'Confirmar ubicación');
  await expect(page.getByRole('radio', { name: /^Crunvo Malecón, 2\d\d[.k]/ })).toBeChecked();
});
