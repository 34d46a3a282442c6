/*
 * Drives the app in a browser from home into a service's menu, and checks what the customer sees
 * there. Position is granted before home opens, and most journeys then pass through openMenu,
 * which returns once the menu's heading is in view. What the back end answers is set through the
 * sandbox or a route, usually just before the step that has to meet it. Locators are kept in
 * variables and looked up anew at each use, so the same one serves before and after a reload or a
 * move.
 */
import { type Address } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { allowPosition, enterAs, followLink, openHome } from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';
import { stopTime } from './support/rest';

/**
 * With exact, the whole name has to match, in upper and lower case too: 'MENÚ' doesn't find a
 * heading that says 'Menú'.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** From home to the menu of one of the services. */
async function openMenu(page: Page, service: string | RegExp): Promise<void> {
  // The service is a pattern where its button may say either of two words, as with /RETIRA|RECOGE/
  // for pick-up. Waiting for the heading keeps the caller's next press from landing on home.
  await press(page, service);
  await expect(heading(page, 'MENÚ')).toBeInViewport();
}

const showProducts = (page: Page) => press(page, 'Ver los productos de cada categoría');

journey(
  'a menu can be browsed by its categories, by its products and by a word',
  async ({ page, context, complaints }) => {
    await allowPosition(context);
    await openHome(page);
    await openMenu(page, 'A DOMICILIO');

    // The pattern is tied to the start only, as a button's name may go on after the category's
    // own.
    await press(page, /^Hamburguesas/);
    await expect(page.getByRole('button', { name: /^Brava Doble/ })).toBeInViewport();
    await page.getByRole('tab', { name: 'Pollo crocante' }).click();
    await expect(heading(page, 'POLLO CROCANTE')).toBeInViewport();
    await press(page, 'Regresar');

    await showProducts(page);
    await expect(heading(page, 'COMBOS')).toBeInViewport();
    const tab = page.getByRole('tab', { name: 'Alitas y bocaditos' });
    await tab.click();
    await expect(heading(page, 'ALITAS Y BOCADITOS')).toBeInViewport();
    // The heading shows that the list has moved, and aria-selected that the tab has followed; one
    // could happen without the other.
    await expect(tab).toHaveAttribute('aria-selected', 'true');

    await press(page, '¿Qué quieres buscar?');
    const field = page.getByRole('textbox');
    await field.fill('sushi');
    await field.press('Enter');
    await expect(heading(page, 'NO ENCONTRAMOS COINCIDENCIAS PARA "sushi"')).toBeInViewport();
    // Five letters twelve times make 60 characters without a space, so the heading has no ordinary
    // place to break its line.
    const word = 'papas'.repeat(12);
    await field.fill(word);
    await field.press('Enter');
    const answer = heading(page, `NO ENCONTRAMOS COINCIDENCIAS PARA "${word}"`);
    // A word that sticks out makes scrollWidth larger than clientWidth, so a difference of 0 means
    // that it has been broken to fit. The ratio of 1 below then asks for the whole heading on the
    // screen, not a part of it.
    expect(await answer.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
    await expect(answer).toBeInViewport({ ratio: 1 });
    await field.fill('aguacate');
    await field.press('Enter');
    // The product found has a name that begins with something other than the word typed.
    await press(page, /^Huerta/);
    await expect(heading(page, 'HUERTA')).toBeInViewport();
    expect(complaints).toEqual([]);
  },
);

journey('on a narrow phone, prices are in one piece and in sight', async ({ page, context }) => {
  await page.setViewportSize({ width: 320, height: 844 });
  await context.grantPermissions(['geolocation']);
  // The position has to lie in the country that openHome is given in the next line.
  await context.setGeolocation({ latitude: 10.4806, longitude: -66.8532 });
  await openHome(page, 'Venezuela');
  await openMenu(page, 'A DOMICILIO');
  await press(page, /^Para compartir/);
  const price = page.getByText('REF 23.00', { exact: true });
  const alone = page.getByText('REF 18.25', { exact: true });
  // An element that isn't visible has no box and counts as 0 high. The comparison below allows for
  // a frame but not for a second line: if the price alone is 20 high, the other one may have less
  // than 30, and two lines would take about 40.
  const getHeight = async (text: typeof price) => (await text.boundingBox())?.height ?? 0;
  // One of the two has a frame.
  expect(await getHeight(price)).toBeLessThan(1.5 * (await getHeight(alone)));

  await page.getByRole('tab', { name: 'Hamburguesas' }).click();
  await press(page, /^Brava Pechuga/);
  // A ratio of 1 fails if even the end of the price is cut off at the edge.
  await expect(page.getByText('+ REF 3.75')).toBeInViewport({ ratio: 1 });
});

journey(
  'a pick-up order keeps its cart while the customer goes home and comes back',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    await openMenu(page, /RETIRA|RECOGE/);
    const mode = page.getByRole('radio', { name: 'Para servirse' });
    await mode.click();
    await expect(mode).toBeChecked();

    await press(page, /^Postres/);
    await press(page, /^Helado/);
    await press(page, 'No gracias');
    await press(page, /^Añadir \$/);
    // The button may be found more than once, and an expectation on several elements fails, hence
    // first() wherever this is used.
    const seeCart = page.getByRole('button', { name: /^Ver carrito/ });
    await expect(heading(page, 'HAS AÑADIDO A TU CARRITO')).toBeInViewport();
    // The message has to come before it is expected to go, since toBeHidden on its own would also
    // pass before it had ever appeared.
    await expect(heading(page, 'HAS AÑADIDO A TU CARRITO')).toBeHidden();
    await expect(seeCart.first()).toBeInViewport();

    await press(page, 'Regresar');
    await press(page, 'Regresar');
    await expect(page.getByTestId('home-screen')).toBeInViewport();
    await openMenu(page, /RETIRA|RECOGE/);
    await expect(seeCart.first()).toBeInViewport();

    // So it does when the phone closes the app.
    await page.reload();
    // The count in the tab's name shows that the item has outlived the reload, and the text about
    // picking up, that the chosen service has too.
    await page.getByRole('tab', { name: /^Carrito, 1/ }).click();
    await expect(page.getByText('Recoger pedido en:')).toBeInViewport();
    await page.getByRole('tab', { name: 'Inicio' }).click();
    await openMenu(page, /RETIRA|RECOGE/);
    await expect(seeCart.first()).toBeInViewport();
  },
);

journey('a closed restaurant shows what it cooks, and when it opens', async ({ page, context, sandbox }) => {
  // Steered before home opens, so that the app's first reading of the restaurant already finds it
  // closed.
  await sandbox.steer('PUT', 'restaurants/101', { isOpen: false });
  await allowPosition(context);
  await openHome(page);
  await openMenu(page, 'A DOMICILIO');
  await expect(page.getByText('Tienda cerrada')).toBeInViewport();
  // Two digits are wanted on both sides: '09:30' passes, '9:30' does not.
  await expect(page.getByText(/^Abre a las \d\d:\d\d$/)).toBeInViewport();
});

journey('whoever lives where nobody delivers is offered another place', async ({ page, context }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -0.95, longitude: -77.8 });
  await openHome(page);
  // openMenu still waits for the menu's heading, so the menu has to show although nobody delivers
  // to this position.
  await openMenu(page, 'A DOMICILIO');
  await expect(page.getByText('ESTÁS FUERA DE COBERTURA')).toBeInViewport();
  await press(page, 'Cambiar');
  await expect(heading(page, 'ELIGE TU UBICACIÓN')).toBeInViewport();
});

for (const layout of ['grid', 'sections'])
  journey(
    `a link leads to its category, also while another is open, in the layout of ${layout}`,
    async ({ page, context }) => {
      await allowPosition(context);
      await openHome(page);
      await openMenu(page, 'A DOMICILIO');
      // The menu opens as a grid of categories; this press turns it into the list of products,
      // where the same links have to work.
      if (layout === 'sections') await showProducts(page);
      // 'pollo' comes twice on purpose. The second time the link is the same as the last one while
      // another tab is open, so an app that reacts only to a changed link would stay on 'Postres'.
      for (const [code, name] of [
        ['bebidas', 'Bebidas'],
        ['pollo', 'Pollo crocante'],
        ['pollo', 'Pollo crocante'],
      ] as const) {
        await followLink(page, `/categories/${code}`);
        await expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true');
        // Headings are matched exactly, so the tab's 'Pollo crocante' has to become 'POLLO
        // CROCANTE' here.
        await expect(heading(page, name.toUpperCase())).toBeInViewport();
        await expect(page.getByText('Un momento, por favor...')).toHaveCount(0);
        // The next link may lead to where the customer has just gone away from.
        await page.getByRole('tab', { name: 'Postres' }).click();
        // The move to another tab has to be complete before the next link comes, or the link might
        // have nothing to change.
        await expect(page.getByRole('tab', { name: 'Postres' })).toHaveAttribute('aria-selected', 'true');
      }
    },
  );

journey(
  'a menu and a search that fail come by themselves when the back end is well again',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    // Without a number of times, the fault lasts until it is deleted. It covers the menu and the
    // search alike, as both fail by it below.
    const fail = () =>
      sandbox.steer('POST', 'faults', { kind: 'status', status: 503, path: '/api/v3/productsBy' });

    await fail();
    // openMenu would not do here, as it waits for a heading that can't come before the fault is
    // gone.
    await press(page, 'A DOMICILIO');
    await expect(heading(page, 'NO HAY PRODUCTOS DISPONIBLES')).toBeInViewport();
    const promotion = page.getByText('Ver promoción');
    await expect(promotion).toHaveCount(0);
    // From here on nothing is pressed: the menu has to be read again by the app itself.
    await sandbox.steer('DELETE', 'faults');
    await expect(heading(page, 'MENÚ')).toBeInViewport();
    await expect(promotion).toBeInViewport();

    await showProducts(page);
    await press(page, '¿Qué quieres buscar?');
    // Set only after the menu has come and the search is open, so that the search is what fails.
    await fail();
    await page.getByRole('textbox').fill('queso');
    await page.getByRole('textbox').press('Enter');
    await expect(page.getByRole('button', { name: 'Volver a intentar' })).toBeInViewport();
    // A failed search must neither claim that nothing was found nor show the technical message.
    await expect(page.getByText(/NO ENCONTRAMOS|status code/)).toHaveCount(0);
    await sandbox.steer('DELETE', 'faults');
    await expect(heading(page, 'RESULTADOS')).toBeInViewport();
  },
);

journey('a first pick-up visit has one thing to say at a time', async ({ page, context }) => {
  // The clock has to be in place before the page loads, or the page's own timers would run on real
  // time.
  await page.clock.install();
  await allowPosition(context);
  await openHome(page);
  await openMenu(page, /RETIRA|RECOGE/);
  const reminder = page.getByRole('status').filter({ hasText: /puedes cambiar de tienda/ });
  const hint = page.getByRole('status').filter({ hasText: /cambiar la visualización/ });
  await expect(reminder).toBeVisible();
  await expect(hint).toHaveCount(0);
  const mode = page.getByRole('radio', { name: 'Para servirse' });
  // A screen takes no touch in its first moment, which would last as long as time stands still.
  await mode.click({ trial: true });
  // Until time goes on, neither goes away.
  await stopTime(page);
  // With time stopped, the reminder can't run out by itself, so this click has to reach the radio
  // button while the reminder is still shown.
  await mode.click();
  await page.clock.resume();
  await expect(hint).toBeVisible();
  await expect(reminder).toHaveCount(0);
  await stopTime(page);
  // A click waits until its target would receive it, and fails if something else lies on top. With
  // the hint held on the screen, this one proves that the hint doesn't cover the radio button.
  await mode.click();
});

for (const wasOpen of [true, false])
  journey(
    `nothing that a restaurant cooked is for sale at the next one, its category opened ${wasOpen ? 'before' : 'after'} the move`,
    async ({ page, context }) => {
      // The executor in the next line runs at once and puts the promise's resolve in place of this
      // empty function, so answer() below lets the held menus go.
      let answer = () => {};
      const isRead = new Promise<void>((resolve) => (answer = resolve));
      // Catches menus of any restaurant but 101: 'productsBy?storeId=102&' is held,
      // 'productsBy?storeId=101&' goes through. The closing & keeps 1010 from being taken for 101.
      await page.route(/productsBy\?(?!.*storeId=101&)/, async (route) => {
        await isRead;
        const response = await route.fetch();
        const menu = (await response.json()) as { data: { name: string }[] };
        // The next restaurant is made to lack the category, so nothing called 'Hamburguesas' can
        // rightly remain once its menu is in.
        const data = menu.data.filter(({ name }) => name !== 'Hamburguesas');
        await route.fulfill({ response, json: { ...menu, data } });
      });
      await allowPosition(context);
      await openHome(page);
      await openMenu(page, 'A DOMICILIO');
      const burger = page.getByRole('button', { name: /^Brava Doble/ });
      const openBurgers = () => press(page, /^Hamburguesas/);
      if (wasOpen) {
        await openBurgers();
        await expect(burger).toBeInViewport();
      }

      await page.getByText('A DOMICILIO').last().click();
      await press(page, 'Busca tu dirección');
      await page.getByRole('textbox').fill('Interoceánica');
      await press(page, /Interoceánica/);
      await press(page, 'Confirmar ubicación');
      // Listening starts before the click, as the request may leave at once. When it has left, its
      // answer is still held: the new restaurant is chosen and its menu unknown.
      const nextMenu = page.waitForRequest(/productsBy\?(?!.*storeId=101&)/);
      await page.getByRole('button', { name: 'Confirmar', exact: true }).click();
      await nextMenu;
      if (wasOpen) await expect(page.getByRole('tab', { name: 'Hamburguesas' })).toBeInViewport();
      else await openBurgers();
      // Proves that a category is open and not the menu's first screen, where the burger would be
      // absent anyway.
      await expect(heading(page, 'MENÚ')).not.toBeInViewport();
      await expect(burger).toHaveCount(0);

      answer();
      // The open category doesn't exist at the new restaurant, so the app has to settle on another
      // one, and select its tab as well.
      await expect(heading(page, 'COMBOS')).toBeInViewport();
      await expect(page.getByRole('tab', { name: 'Combos' })).toHaveAttribute('aria-selected', 'true');
    },
  );

journey('whoever moves while they look at a category still sees its tab', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  const { ask } = await enterAs(page, 'Ana', 'Los Olivos');
  const { data: addresses } = await ask<{ data: [Address] }>('api/z-ave/shipping-address?countryId=1');
  // Takes over the remaining fields of the address that Ana already has, and changes its name and
  // place. As it is not the default, the app starts with the other one.
  const south = { ...addresses[0], nickname: 'Sur', default: false, lat: -0.2202, lng: -78.5123 };
  await ask('api/z-ave/shipping-address', 'POST', south);
  // The address was added behind the app's back, so the page has to read the list again.
  await page.reload();
  await openMenu(page, 'A DOMICILIO');
  await press(page, /^Postres/);
  const tab = page.getByRole('tab', { name: 'Postres' });
  await expect(tab).toBeInViewport();
  await page
    .getByRole('button', { name: /Los Olivos/ })
    .last()
    .click();
  await page.getByRole('radio', { name: /^Sur/ }).click();
  await press(page, 'Confirmar');
  // The product shows that the category has its content after the move; only then does it mean
  // something that the tab is in view.
  await expect(page.getByRole('button', { name: /^Helado/ }).last()).toBeInViewport();
  await expect(tab).toBeInViewport();
});
