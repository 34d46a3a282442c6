/*
 * Covers the first minutes of a new customer: choosing a country, arriving at home, and doing so
 * without a position, on a slow or broken connection, or in English. Most journeys open the root,
 * tap a country and hand over to expectHome, which decides whether the start is complete. Faults
 * are set in the sandbox before the page is opened, so that they already apply to the first
 * requests.
 */
import { type Page } from '@playwright/test';

import { allowPosition } from './support/customer';
import { expect, journey } from './support/journey';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** The home screen as it sells: its picture is there, nothing plays or loads any more, and it takes taps. */
async function expectHome(page: Page): Promise<void> {
  await expect(button(page, 'A DOMICILIO')).toBeInViewport();
  const picture = page.getByTestId('home-screen').locator('img');
  // naturalWidth stays 0 until the image has loaded, and evaluate reads it just once, so the poll
  // repeats the reading.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  // A trial click performs the checks of a real one without clicking, so it fails if something
  // still lies over the button.
  await button(page, 'A DOMICILIO').click({ trial: true });
}

journey(
  'a new customer chooses their country and finds the nearest restaurant',
  async ({ page, context, complaints }) => {
    await allowPosition(context);
    await page.goto('/');
    await button(page, 'Ecuador').click();
    await expectHome(page);
    await expect(page.getByText('EC - ')).toBeVisible();
    await expect(page.getByText('Crunvo La Carolina')).toBeVisible();

    await page.reload();
    await expectHome(page);
    // Asked after expectHome, because on a page that is still blank the count would be zero
    // anyway.
    await expect(page.getByText('Selecciona tu país')).toHaveCount(0);
    expect(complaints).toEqual([]);
  },
);

journey('whoever keeps their position to themselves can order all the same', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Ecuador').click();
  await expectHome(page);
  await expect(page.getByText('Elige tu dirección')).toBeVisible();
  await expect(button(page, 'A DOMICILIO')).toBeEnabled();
});

journey('each country has its services under its own names', async ({ page }) => {
  // An undefined name stands for a country without pickup, where the loop expects no such button
  // at all.
  const countries = {
    Ecuador: 'PIDE Y RECOGE',
    Colombia: 'PIDE Y RECOGE',
    Chile: 'PIDE Y RETIRA',
    Argentina: 'PEDÍ Y RETIRÁ',
    Venezuela: undefined,
  };
  for (const [country, pickup] of Object.entries(countries)) {
    await page.goto('/');
    await button(page, country).click();
    await expectHome(page);
    // The other branch searches for both stems: RECOGE, and RETIR, which fits RETIRA as well as
    // RETIRÁ.
    if (pickup) await expect(button(page, pickup)).toBeInViewport();
    else await expect(page.getByRole('button', { name: /RECOGE|RETIR/ })).toHaveCount(0);
    // Forgets the country just chosen, so that the next turn is offered the choice again.
    await page.evaluate(() => localStorage.clear());
  }
});

journey('a slow start arrives as well', async ({ page, context, sandbox }) => {
  await allowPosition(context);
  await sandbox.steer('POST', 'faults', { kind: 'slow', milliseconds: 2000 });
  await page.goto('/');
  await button(page, 'Ecuador').click();
  await expectHome(page);
  await expect(page.getByText('Crunvo La Carolina')).toBeVisible();
});

journey(
  'without a connection there are countries to choose from, and the rest follows',
  async ({ page, sandbox }) => {
    await sandbox.steer('POST', 'faults', { kind: 'drop' });
    await page.goto('/');
    await button(page, 'Ecuador').click();
    await expect(page.getByText(/tarda más de lo normal/)).toBeInViewport();

    // Nothing is tapped or reloaded after the fault is lifted; the app has to carry on by itself.
    await sandbox.steer('DELETE', 'faults');
    await expectHome(page);
  },
);

journey.describe('in English', () => {
  // Applies to this group alone, and has to be set here because the locale belongs to the browser
  // context, which exists before the journey's body runs.
  journey.use({ locale: 'en-US' });

  journey('the first minute speaks English', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('Select your country')).toBeVisible();
    await button(page, 'Ecuador').click();
    for (const service of ['DELIVERY', 'ORDER AND PICK UP'])
      await expect(button(page, service)).toBeInViewport();
    for (const text of ['Choose your address', 'Help', 'Add product'])
      await expect(page.getByText(text, { exact: true })).toBeVisible();
  });
});
