import { type Page } from '@playwright/test';

import { enterAs, getCustomer, openHome, returnToApp } from './support/customer';
import { expect, journey } from './support/journey';

const readDevice = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage }));

journey(
  'of a customer whose account ends elsewhere, the next one on the phone finds nothing',
  async ({ page, sandbox }) => {
    await openHome(page);
    const ana = await enterAs(page, 'Ana', 'Av. Amazonas');
    await expect(page.getByRole('button', { name: /^EC - Av. Amazonas/ })).toBeInViewport();
    await expect.poll(() => readDevice(page)).toContain('push-installation');
    await page.evaluate(() => {
      localStorage.setItem('1-34-selectedCard', 'Visa de Ana');
      localStorage.setItem('secret.1-34-selectedCard', 'Visa de Ana');
    });

    await sandbox.steer('PUT', `accounts/${ana.email}`, { on: false });
    await returnToApp(page);
    await expect(page.getByText('Elige tu dirección')).toBeInViewport();
    await expect(page.getByText('Av. Amazonas')).toHaveCount(0);
    await expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);
    expect(await readDevice(page)).not.toMatch(new RegExp(`Ana|Amazonas|push-installation|${ana.uid}`));

    await enterAs(page, 'Eva', 'Av. Shyris');
    await expect(page.getByRole('button', { name: /^EC - Av. Shyris/ })).toBeInViewport();
    await expect(page.getByText('Av. Amazonas')).toHaveCount(0);
  },
);
