/*
 * Takes a customer through their profile: accepting new terms, keeping billing data, deleting the
 * account and reading legal documents. The first three run once for Ecuador and once for Colombia,
 * whose rules differ. Each signs somebody up, works through the screens, and then asks the back
 * end or the browser's storage whether the screens told the truth. Faults are set just before the
 * step they should hit and strike once, so that the same step can succeed when it is repeated.
 */
import { type User } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { signOut } from './support/account';
import {
  allowPosition,
  type Country,
  enterAs,
  getCustomer,
  homes,
  openHome,
  signUp,
} from './support/customer';
import { expect, journey } from './support/journey';

/**
 * Without exact, a name matches wherever it is contained, whatever its case: "Datos de
 * facturación" would also find "Agregar datos de facturación".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function openProfile(page: Page, row: string): Promise<void> {
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await press(page, row);
}

/**
 * Puts keys and values into one text, so that a single pattern can search both.
 */
const readDevice = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage }));

/**
 * Signing out takes a moment. As long as there is no customer the value is undefined, and polling
 * goes on until an anonymous one has taken over.
 */
const waitForStranger = (page: Page) =>
  expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);

// satisfies checks the names against Country but keeps them literal, so they can look up homes and
// be compared below.
for (const country of ['Ecuador', 'Colombia'] satisfies Country[]) {
  const { id: countryId } = homes[country].country;

  journey(`in ${country}, new terms are asked for once`, async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page, country);
    const { ask } = await signUp(page, 'Ana', country, {});
    await page.reload();
    const terms = page.getByRole('dialog', { name: 'Actualizamos nuestros términos' });
    // The wait comes first because all() takes the boxes that are there at that moment and does
    // not wait for them. A click flips a box, so the second run relies on finding them empty
    // again.
    const accept = async () => {
      await expect(terms).toBeInViewport();
      for (const box of await terms.getByRole('checkbox', { name: /acepto/i }).all()) await box.click();
      await terms.getByRole('button', { name: 'Continuar' }).click();
    };

    // A document lies in front, and gives way to the terms again.
    await terms.getByRole('link', { name: /^(AQUÍ|DeUna)$/ }).click();
    await expect(page.frameLocator('iframe').getByRole('heading', { level: 1 })).toBeInViewport();
    await expect(terms).toBeHidden();
    await press(page, 'Regresar');

    const path = '/api/z-ave/users';
    // The method limits the fault to saving. Reading the profile from the same path goes on
    // working.
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, method: 'PUT', path, times: 1 });
    await accept();
    await expect(page.getByText('La petición falló, inténtelo nuevamente')).toBeInViewport();
    await expect(terms).toBeHidden();
    // The message about the failure stands in place of the terms. Once it is confirmed they have
    // to come back, which the next accept waits for.
    await press(page, 'Aceptar');
    await accept();
    await expect(terms).toBeHidden();

    const profile = await ask<User>(`api/z-ave/users?countryId=${countryId}`);
    // The countries keep consent in different fields. In Ecuador all three policies become true
    // and the other field stays undefined; in Colombia the three stay false and
    // acceptIntegrationDuna becomes true.
    const isByPolicy = country === 'Ecuador';
    expect(profile.privacyPolicies?.map(({ status }) => status)).toEqual(Array(3).fill(isByPolicy));
    expect(profile.acceptIntegrationDuna).toBe(isByPolicy ? undefined : true);
    await page.reload();
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await expect(page.getByText('HOLA, Ana!')).toBeInViewport();
    // A dialog that has not come yet counts as hidden, too. The greeting is awaited first, so that
    // the page has had its chance to show the terms.
    await expect(terms).toBeHidden();
  });

  journey(`in ${country}, invoices name whom their customer says`, async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page, country);
    const { uid, ask } = await signUp(page, 'Ana', country);
    // Stored directly at the back end, under another name than the customer's, to have something
    // to delete. The page learns of it through the reload.
    await ask('api/z-ave/billing-data', 'POST', {
      name: 'Leo Paz',
      email: 'leo@example.com',
      phone: '0991234567',
      documentType: 'PASSPORT',
      document: 'A123',
      address: 'Calle 1',
      country: homes[country].country,
    });
    await page.reload();
    await openProfile(page, 'Datos de facturación');
    await press(page, 'Más opciones');
    await page.getByText('Eliminar', { exact: true }).click();
    await expect(page.getByText('AÚN NO TIENES DATOS DE FACTURACIÓN')).toBeInViewport();

    await press(page, 'Agregar datos de facturación');
    // No number in Ecuador begins so, which only the back end knows.
    const document = page.getByRole('textbox', { name: 'Número de documento' });
    await document.fill('9912345678');
    // The spaces around the address are there to be trimmed: the back end has to return "Av.
    // Central 12" at the end.
    await page.getByRole('textbox', { name: 'Dirección' }).fill(' Av. Central 12 ');
    const path = '/api/z-ave/billing-data';
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, method: 'POST', path, times: 1 });
    await press(page, 'Guardar datos');
    await expect(page.getByText('Ocurrió un problema al guardar')).toBeInViewport();
    // Nothing is typed again after the failure, so the form has to have kept its entries. In
    // Colombia this second attempt goes through, while Ecuador needs a third with another number.
    await press(page, 'Guardar datos');
    if (country === 'Ecuador') {
      await expect(page.getByText('El número de documento no es válido')).toBeInViewport();
      await document.fill('1712345678');
      await press(page, 'Guardar datos');
    }
    // The name was not typed in this form, so it has to come from the customer's own profile.
    await expect(page.getByText('Ana Mora')).toBeInViewport();

    await press(page, 'Más opciones');
    await page.getByText('Editar', { exact: true }).click();
    await page.getByRole('textbox', { name: 'Nombre' }).fill('Ana Lucía del Carmen Mora');
    await press(page, 'Guardar datos');
    await expect(page.getByText('Ana Lucía del Carmen Mora')).toBeInViewport();
    // toMatchObject ignores further fields but not further entries, so exactly one set of data may
    // be left: the deleted one is gone, and editing did not create a second.
    expect(await ask(`api/z-ave/billing-data?countryId=${countryId}`)).toMatchObject({
      data: [{ name: 'Ana Lucía del Carmen Mora', address: 'Av. Central 12', default: true }],
    });

    await press(page, 'Regresar');
    await signOut(page);
    await waitForStranger(page);
    // Polled, since the clearing may still be under way. Neither the name, the id nor the push
    // installation may remain in a key or a value.
    await expect.poll(() => readDevice(page)).not.toMatch(new RegExp(`Ana|${uid}|push-installation`));
    // Somebody else on the same device must not see the billing data of the customer before.
    await enterAs(page, 'Eva', undefined, country);
    await openProfile(page, 'Datos de facturación');
    await expect(page.getByText('AÚN NO TIENES DATOS DE FACTURACIÓN')).toBeInViewport();
  });

  journey(`in ${country}, whoever leaves for good leaves nothing`, async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page, country);
    const ana = await enterAs(page, 'Ana', undefined, country);
    await openProfile(page, 'Editar perfil');
    await press(page, 'Eliminar cuenta');
    await press(page, 'Continuar');
    const address = page.getByRole('textbox', { name: 'Correo electrónico' });
    const farewell = page.getByText('TU CUENTA HA SIDO ELIMINADA');

    // An address other than the customer's own has to be turned down before anything is deleted.
    await address.fill('eva@example.com');
    await press(page, 'Eliminar mis datos para siempre');
    await expect(page.getByText('El correo no coincide con el registrado')).toBeInViewport();
    await address.fill(ana.email);
    const path = '/api/z-ave/users/unsubscribe';
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, path, times: 1 });
    await press(page, 'Eliminar mis datos para siempre');
    await expect(page.getByText('Ocurrió un problema al eliminar la cuenta')).toBeInViewport();
    // A failed request must not say farewell, and the same button has to work when pressed again.
    await expect(farewell).toBeHidden();

    await press(page, 'Eliminar mis datos para siempre');
    await expect(farewell).toBeInViewport();
    await expect(page.getByTestId('home-screen')).toBeInViewport();
    await waitForStranger(page);
    await expect.poll(() => readDevice(page)).not.toMatch(new RegExp(`Ana|${ana.email}|${ana.uid}`));
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await expect(page.getByRole('button', { name: 'Ingresa con tu cuenta' })).toBeInViewport();

    const data = { email: ana.email, password: 'Papas#2026' };
    // Asks the identity service directly. The account itself has to be unknown there, which being
    // signed out in the browser would not prove.
    const reply = await page.request.post(`${sandbox.url}/identity/sign-in/password`, { data });
    expect(await reply.json()).toMatchObject({ code: 'auth/user-not-found' });
  });
}

journey('a document that does not come can be asked for again', async ({ page, context, sandbox }) => {
  await allowPosition(context);
  await openHome(page, 'Colombia');
  const failure = page.getByText('ALGO SALIÓ MAL, INTÉNTALO NUEVAMENTE');
  // Has to be called before the document is opened. The first request gets the 503, and the one
  // after "Volver a intentar" goes through.
  const failOnce = (path: string) =>
    sandbox.steer('POST', 'faults', { kind: 'status', status: 503, path, times: 1 });

  await failOnce('/sic');
  await openProfile(page, 'Superintendencia de Industria y Comercio (SIC)');
  await expect(failure).toBeInViewport();
  await press(page, 'Volver a intentar');
  const web = page.frameLocator('iframe');
  await expect(web.getByRole('heading', { name: 'Superintendencia' })).toBeInViewport();
  await press(page, 'Regresar');

  await press(page, 'Términos legales');
  // Set after the list of legal texts is open, so that the single fault is left for the document
  // behind the link. That one appears as an image, not in a frame like the document before.
  await failOnce('/legal/*');
  await page.getByRole('link', { name: 'Términos y condiciones de promociones' }).click();
  await expect(failure).toBeInViewport();
  await press(page, 'Volver a intentar');
  await expect(page.getByRole('img', { name: /^Términos de las promociones/ })).toBeInViewport();
});
