/*
 * Checks that Back leads to the screen before, at the same scroll position, and that a followed
 * link adds exactly one step to the history. Places are measured before something opens and
 * compared after the return.
 */
import { type Locator, type Page } from '@playwright/test';

import { allowPosition, followLink, openHome } from './support/customer';
import { expect, journey } from './support/journey';
import { findPlaces, findPlacesAtRest } from './support/rest';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Opens something, goes back at once, and finds the same things at the same places. */
async function expectReturn(page: Page, opener: Locator, opened: Locator, marks: Locator[]): Promise<void> {
  // The marks must be in view now and out of view while the other screen is open. Otherwise equal
  // places would prove nothing.
  for (const mark of marks) await expect(mark).toBeInViewport();
  const before = await findPlacesAtRest(page, marks);
  await opener.click();
  await expect(opened).toBeInViewport();
  for (const mark of marks) await expect(mark).not.toBeInViewport();
  await page.goBack();
  await expect(opened).toBeHidden();
  // The screen may still be moving when it comes back, so the places are polled until they match.
  await expect.poll(() => findPlaces(marks)).toEqual(before);
}

journey('Back returns to the place in the menu that the customer came from', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  await button(page, 'A DOMICILIO').click();
  const category = button(page, /^Postres/);
  // Scrolling first matters: a menu that came back at its top would otherwise pass, too.
  await category.scrollIntoViewIfNeeded();
  await expectReturn(page, category, heading(page, 'POSTRES'), [category]);

  await button(page, 'Ver los productos de cada categoría').click();
  const isMarked = (tab: Locator) => expect(tab).toHaveAttribute('aria-selected', 'true');
  // Until the list has come, the tabs mark the category that was open.
  await isMarked(page.getByRole('tab', { name: 'Combos' }));
  const tab = page.getByRole('tab', { name: 'Postres' });
  await tab.click();
  await isMarked(tab);
  const title = heading(page, 'POSTRES');
  const product = button(page, /^Copa/);
  await expectReturn(page, product, page.getByRole('button', { name: /^Añadir \$/ }), [tab, title]);
});

journey('every Back counts after a link was followed', async ({ page }) => {
  // The blank page is a known start of the history. From the cart, one Back leads home and a
  // second one here; a Back that did nothing would leave another address.
  await page.goto('about:blank');
  await openHome(page);
  await followLink(page, '/shopping-cart');
  await expect(heading(page, 'CARRITO')).toBeInViewport();
  await page.goBack();
  await expect(page.getByTestId('home-screen')).toBeInViewport();
  await page.goBack();
  expect(page.url()).toBe('about:blank');
});
