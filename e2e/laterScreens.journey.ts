/*
 * Checks how the app copes when script files that it loads after its start are late, blocked or
 * cut off by a lost network. The journeys block or await these requests by patterns on their file
 * names, then open the address screen and see what it shows.
 */
import { findPlace } from './support/address';
import { allowPosition, enterAs, openHome } from './support/customer';
import { expect, journey } from './support/journey';

const laterFile = '**/laterParts-*.js';

journey('a screen whose file does not come says so, and opens once it does', async ({ page, context }) => {
  await allowPosition(context);
  // Set before the first page load, so that no early request for the file slips through.
  await page.route(laterFile, (route) => route.abort());
  await openHome(page);
  await page.getByRole('button', { name: /EC - / }).click();
  await expect(page.getByText('Revisa tu conexión')).toBeVisible();

  await page.unroute(laterFile);
  // The screen recovers without another tap once the file can be fetched.
  await expect(page.getByText('Revisa tu conexión')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeVisible();
});

journey('once home is at rest, the other screens open without a network', async ({ page, context }) => {
  await allowPosition(context);
  // Begun before openHome and awaited after it; a response that came in between would otherwise be
  // missed.
  const read = page.waitForResponse(laterFile);
  await openHome(page);
  // A response counts as received with its headers, so its body is awaited too before the network
  // goes.
  await (await read).finished();

  await context.setOffline(true);
  await page.getByRole('button', { name: /EC - / }).click();
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeVisible();
});

journey(
  'the app starts without its animations, and a map comes as soon as its file does',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    await enterAs(page, 'Ana');
    const files = /browserPlayer|LeafletMap/;
    await page.route(files, (route) => route.abort());
    // The animation of the start waits for the picture of the home screen.
    const asked = page.waitForRequest(/browserPlayer/);
    await page.reload();
    await asked;
    await page.getByRole('button', { name: /EC - / }).click();
    const map = page.waitForRequest(/LeafletMap/);
    const picture = page.waitForResponse('**/maps/tiles/**');
    await findPlace(page, 'Av. Amazonas N34-20');
    // The first request for the map must have been made while the block still stood. The tile that
    // arrives after unblocking then shows that the file was fetched again.
    await map;
    await page.unroute(files);
    await picture;
  },
);
