/*
 * Checks what keyboard and Back can reach while something covers the screen or a tab is out of
 * sight. tabThrough presses Tab and collects the text of the focused buttons, and the journeys
 * then look for names that must not be among them. Others walk back through the browser history,
 * or reload the page with a prepared history state.
 */
import { type Page } from '@playwright/test';

import { allowPosition, openHome } from './support/customer';
import { expect, journey } from './support/journey';

/** The buttons that the keyboard reaches in so many steps. */
async function tabThrough(page: Page, count: number): Promise<string[]> {
  const reached: string[] = [];
  for (let step = 0; step < count; step += 1) {
    await page.keyboard.press('Tab');
    // Gives one entry per step: if the focus is on something other than a button, the list is
    // empty and joins to an empty string. Reading all matches does not wait for one to appear, so
    // such a step does not hang.
    reached.push((await page.locator('button:focus').allTextContents()).join());
  }
  return reached;
}

journey(
  'a sheet has a name, keeps the keyboard, and closes by Escape and Back',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    const opener = page.getByRole('button', { name: 'Agregar producto' });
    const sheet = page.getByRole('dialog', { name: '¿Cómo quieres tu pedido?' });
    const open = async () => {
      // Pressing a key on a locator focuses it first, which gives the sheet a place to return the
      // focus to. The wait that follows matters, as an early Tab would start from the page below.
      await opener.press('Enter');
      await expect(sheet).toBeFocused();
    };

    await open();
    expect((await tabThrough(page, 6)).join()).not.toContain('Ayuda');
    // Lookup by role skips what is hidden from assistive technology, so zero means that the button
    // is out of reach there too.
    await expect(page.getByRole('button', { name: 'Ayuda' })).toHaveCount(0);
    await page.keyboard.press('Escape');
    await expect(sheet).toHaveCount(0);
    await expect(opener).toBeFocused();

    await open();
    await page.goBack();
    await expect(sheet).toHaveCount(0);
    await expect(page.getByTestId('home-screen')).toBeVisible();
  },
);

journey(
  'Back leads through the screens as on a phone, and then out of the app',
  async ({ page, context }) => {
    await allowPosition(context);
    // Puts a known entry into the history before the app, so that leaving it by Back has a place
    // to arrive at.
    await page.goto('about:blank');
    await openHome(page);
    await page.getByRole('button', { name: /^EC - / }).click();
    const close = page.getByRole('button', { name: 'Cerrar' });
    await expect(close).toBeVisible();
    await page.goBack();
    await expect(close).toHaveCount(0);
    await page.goBack();
    expect(page.url()).toBe('about:blank');
  },
);

journey('a reload stays in the app, also in the moment in which something opens', async ({ page }) => {
  await openHome(page);
  // What the browser keeps of a page that it leaves before the new entry is there.
  await page.evaluate(() => window.history.replaceState({ steps: 1 }, ''));
  await page.reload();
  const profile = page.getByRole('tab', { name: 'Perfil' });
  await profile.click();
  await expect(profile).toHaveAttribute('aria-selected', 'true');
});

journey(
  'a closed country leaves nothing else to reach, and no question above it',
  async ({ page, sandbox }) => {
    await page.goto('/');
    const country = page.getByRole('button', { name: 'Ecuador', exact: true });
    await country.click();
    // Closed right after the choice, without waiting for the home screen, so that anything the
    // start would still open gets its chance to appear.
    await sandbox.steer('PUT', 'out-of-service/EC', { on: true });
    const chat = page.getByRole('button', { name: 'Escríbenos por WhatsApp' });
    await expect(chat).toBeInViewport();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByRole('button', { name: 'Ayuda' })).toHaveCount(0);
    const reached = await tabThrough(page, 5);
    // Comparing the filtered names with an empty list makes a failure show which buttons were
    // reached.
    expect(reached.filter((name) => /Ayuda|Inicio|DOMICILIO/.test(name))).toEqual([]);
  },
);

journey('the keyboard reaches nothing of a tab that is out of sight', async ({ page }) => {
  await openHome(page);
  const tab = page.getByRole('tab', { name: 'Cupones' });
  await tab.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  // Tabbing starts only after the tab is marked as selected; before that the home buttons could
  // still rightly take the focus.
  const reached = await tabThrough(page, 15);
  expect(reached.filter((name) => /A DOMICILIO|Agregar producto/.test(name))).toEqual([]);
});
