/*
 * Opens the app through links to things that are no longer on the menu, and closes a country while
 * its customer is inside. Both must end with a usable home screen and nothing left lying over it.
 */
import { allowPosition, followLink } from './support/customer';
import { expect, journey } from './support/journey';

journey(
  'a link to something that has left the menu says so, and leaves the app free',
  async ({ page, context }) => {
    await allowPosition(context);
    // The %2F keeps the slash inside a single path segment, so the product is "gone/by". The link
    // comes before any country is chosen and has to outlast that choice.
    await page.goto('/product/gone%2Fby?origin=social');
    await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
    await expect(page.getByText('No se encontró el producto')).toBeVisible();
    await expect(page.getByRole('button', { name: 'A DOMICILIO' })).toBeInViewport();

    await followLink(page, '/categories/gone');
    await expect(page.getByText('No se encontró la categoría')).toBeVisible();
    await expect(page.getByText('Un momento, por favor...')).toHaveCount(0);
  },
);

journey('a country out of service closes the app until it is served again', async ({ page, sandbox }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
  // Switched while the page is open and never reloaded, so the app must notice both the closing
  // and the reopening by itself.
  await sandbox.steer('PUT', 'out-of-service/EC', { on: true });
  await expect(page.getByRole('button', { name: 'Escríbenos por WhatsApp' })).toBeInViewport();
  await sandbox.steer('PUT', 'out-of-service/EC', { on: false });
  await expect(page.getByRole('button', { name: 'A DOMICILIO' })).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Escríbenos por WhatsApp' })).toHaveCount(0);
});
