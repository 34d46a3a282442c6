/*
 * Orders products in a browser and compares the price on the button with what the cart holds
 * afterwards. A journey opens a product by its link or through the menu, makes its choices, and
 * presses the button that names the price. The cart is then read through the same packages that
 * work out lines and totals, so the check does not rest on what the cart page displays. Faults set
 * in the sandbox stay until they are deleted, so their order among the steps matters.
 */
import { getShoppingCartProducts } from '@crunvo/cart-engine';
import { getProductTotals } from '@crunvo/products';
import { type Cart } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { openCart } from './support/cart';
import { allowPosition, followLink, openHome } from './support/customer';
import { expect, journey } from './support/journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * The digit tells this button from "Añadir uno", which raises an amount: "Añadir $ 4.50" matches,
 * "Añadir uno" does not.
 */
const addButton = (page: Page) => button(page, /^Añadir .*\d/);

/** Opens a link to a product as a new customer does, who first says in which country they are. */
async function openProduct(page: Page, code: string, country = 'Ecuador'): Promise<void> {
  // Works while the country is still unknown, since the button with its name has to appear. The
  // wait for a price at the end makes sure that the product has loaded.
  await page.goto(`/product/${code}`);
  await button(page, country).click();
  await expect(addButton(page)).toBeVisible();
}

/** Waits for the cart, and reads what is in it: "2 Brava 10.5". */
async function readLines(page: Page): Promise<string[]> {
  // An empty cart is polled until a line appears, and fails the journey when the time for
  // expectations runs out. The cart is therefore no use here for proving that nothing was added.
  // Prices are plain numbers, so $ 18.80 reads as 18.8.
  const cart = await openCart(page);
  const read = async () =>
    getShoppingCartProducts((await cart.read()) as Cart | undefined).map(
      (line) => `${line.amount} ${line.name} ${getProductTotals(line, line.amount).netPrice}`,
    );
  await expect.poll(read).not.toEqual([]);
  return read();
}

journey('a meal is made one’s own with one thumb, and costs what was shown', async ({ page, context }) => {
  await allowPosition(context);
  await openProduct(page, 'CR001');
  // Pressed before the choices are made, this has to bring up the hint and add nothing. The single
  // line in the cart at the end confirms that.
  await addButton(page).click();
  await expect(page.getByText(/^Revisa las opciones/)).toBeVisible();

  const choose = (role: 'radio' | 'checkbox', name: RegExp) => page.getByRole(role, { name }).click();
  await choose('radio', /^Picante/);
  await choose('radio', /gajos/);
  await button(page, /gajos.*, Personalizar/).click();
  await choose('checkbox', /^Queso fundido/);
  await button(page, 'Confirmar').click();
  await choose('radio', /^Jugo natural/);
  // Choosing the juice is not enough: its button says that it needs a look until a flavour is
  // chosen inside.
  await button(page, /^Jugo natural.*Necesita revisión/).click();
  await choose('radio', /^Mango/);
  await button(page, 'Confirmar').click();
  await button(page, /^Ahumada/).click();
  await page
    .getByRole('group', { name: /^Ahumada/ })
    .getByRole('button', { name: 'Añadir uno' })
    .click();
  // Other buttons of this name belong to the extras. The last one raises the amount of the meal,
  // which is why the cart ends with 2 and the price stands for both.
  await button(page, 'Añadir uno').last().click();

  await button(page, 'Añadir $ 18.80').click();
  expect(await readLines(page)).toEqual(['2 Combo Crispy 18.8']);
});

journey(
  'whoever is tempted by something larger gets that, and reads so in the menu',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    await button(page, 'A DOMICILIO').click();
    await button(page, 'Combos').click();
    await page.getByText('Combo Crispy', { exact: true }).click();
    await page
      .getByRole('dialog', { name: 'ELIGE TU OPCIÓN FAVORITA' })
      .getByRole('button', { name: /^Balde Familiar \+ \$ 15.40/ })
      .click();
    await page.getByRole('radio', { name: 'Picante' }).click();
    await button(page, /^Ajo suave/).click();
    await button(page, /^Ahumada/).click();
    await button(page, 'Añadir $ 21.90').click();

    const news = page.getByRole('dialog', { name: 'Has añadido a tu carrito' });
    await expect(news).toContainText('Balde familiar');
    // Nothing is pressed to close the message, so it has to go away by itself.
    await expect(news).toBeHidden();
    expect(await readLines(page)).toEqual(['1 Balde Familiar 21.9']);
  },
);

journey('each country reads prices in its own way, and pays them', async ({ page, context }) => {
  await allowPosition(context);
  // Both prices are for two pieces. The dot parts thousands in "$ 40.600", which has to be paid as
  // 40600, but decimals in "REF 12.00", which is 12.
  const countries = {
    Colombia: { latitude: 4.6534, longitude: -74.0836, shown: '$ 40.600', paid: 40_600 },
    Chile: { latitude: -33.4372, longitude: -70.6506, shown: '$ 9.960', paid: 9960 },
    Argentina: { latitude: -34.6037, longitude: -58.3816, shown: '$ 21.000', paid: 21_000 },
    Venezuela: { latitude: 10.4806, longitude: -66.8532, shown: 'REF 12.00', paid: 12 },
  };
  // What is left in place after taking out shown and paid is the latitude and longitude that the
  // browser is given as its position.
  for (const [country, { shown, paid, ...place }] of Object.entries(countries)) {
    await context.setGeolocation(place);
    await openProduct(page, 'CR020', country);
    await page.getByRole('checkbox', { name: /^Queso/ }).click();
    await button(page, 'Añadir uno').click();
    await button(page, `Añadir ${shown}`).click();
    expect(await readLines(page)).toEqual([`2 Brava ${paid}`]);
    // Makes the next round a new customer again. Otherwise the country would already be known, and
    // openProduct would wait for a button that does not come.
    await page.evaluate(() => localStorage.clear());
  }
});

journey(
  'a link leads from one product to the next, and only that one is ordered',
  async ({ page, context }) => {
    await allowPosition(context);
    await openProduct(page, 'CR001');
    await page.getByRole('radio', { name: 'Picante' }).click();
    await followLink(page, '/product/CR020');
    await expect(page.getByRole('heading', { name: 'BRAVA', exact: true })).toBeVisible();
    // A second link to the same product has to take the loading page down, too.
    await followLink(page, '/product/CR020');
    // Counts elements instead of asking for hidden ones, so a loading page that is merely covered
    // still fails.
    await expect(page.getByText('Un momento, por favor...')).toHaveCount(0);
    await button(page, 'Añadir $ 4.50').click();
    expect(await readLines(page)).toEqual(['1 Brava 4.5']);
  },
);

journey(
  'a product waits for a slow back end, and outlives one that fails',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openProduct(page, 'CR001');
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, path: '/v1/products/1*' });
    await followLink(page, '/product/CR020');
    await expect(button(page, 'Volver a intentar')).toBeInViewport();
    // Nobody presses "Volver a intentar" after this: the product has to come by itself once the
    // back end answers again.
    await sandbox.steer('DELETE', 'faults');
    await expect(addButton(page)).toBeInViewport();

    await sandbox.steer('POST', 'faults', { kind: 'drop', path: '/documents/*' });
    await addButton(page).click();
    await expect(page.getByText('No pudimos agregar el producto a tu carrito')).toBeVisible();
    await sandbox.steer('DELETE', 'faults');
    // With half a second of delay the second click of the double click falls while the first is
    // still being saved. The cart has to end with 1, not 2, and without a leftover of the attempt
    // that failed before.
    await sandbox.steer('POST', 'faults', { kind: 'slow', milliseconds: 500, path: '/documents/*' });
    await addButton(page).dblclick();
    expect(await readLines(page)).toEqual(['1 Brava 4.5']);
  },
);
