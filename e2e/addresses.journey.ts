/*
 * Adds, moves, edits and deletes delivery addresses, first through the profile and then from
 * outside the delivery area in three countries. An address is searched for, completed in a form,
 * saved, and confirmed in a list where it is already chosen. The journeys check that typed details
 * outlast changes of the pin and failed requests, and that an address within reach brings the menu
 * back.
 */
import { type Page } from '@playwright/test';

import { fillInAddress, findPlace } from './support/address';
import { allowPosition, enterAs, openHome } from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';

const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });

journey(
  'an address outlasts a moved pin and a failed save, and is looked after in the profile',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await enterAs(page, 'Ana');
    await press(page, /^EC - /);
    await findPlace(page, 'Av. Amazonas N34-20');
    await fillInAddress(page, 'Casa azul');
    await field(page, 'Calle secundaria').fill('Azuay');
    await page.getByRole('radio', { name: 'Otro' }).click();
    // The radio button and the text field share the name "Otro"; asking for a role keeps them
    // apart.
    await field(page, 'Otro').fill('Abuela');

    await press(page, 'Ajustar ubicación');
    const confirm = page.getByRole('button', { name: 'Confirmar ubicación' });
    await expect(confirm).toBeEnabled();
    // A screen takes no touch in its first moment.
    await confirm.click({ trial: true });
    // Drags the map 140 pixels to the left. Eight steps of 17.5 pixels make it a movement that the
    // map can follow, where a single jump might not count as a drag.
    await page.mouse.move(200, 550);
    await page.mouse.down();
    await page.mouse.move(60, 550, { steps: 8 });
    await page.mouse.up();
    // The street for the new place has to arrive before confirming, or the old one would be taken
    // over into the form.
    await expect(page.getByRole('button', { name: 'Busca tu dirección' })).not.toContainText('Amazonas');
    await confirm.click();
    await expect(field(page, 'Calle principal')).not.toHaveValue(/Amazonas/);
    await expect(field(page, 'Referencia')).toHaveValue('Casa azul');

    const path = '/api/z-ave/shipping-address';
    // The method limits the fault to saving, so reading addresses from the same path isn't hit.
    // The first save fails, and the second sends the form as it still stands.
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, method: 'POST', path, times: 1 });
    await press(page, 'Guardar dirección');
    await expect(page.getByText('Ocurrió un problema al crear la dirección de envío')).toBeVisible();
    await press(page, 'Guardar dirección');
    await expect(page.getByRole('radio', { name: /^Abuela/ })).toBeChecked();
    await press(page, 'Confirmar');

    await page.getByRole('tab', { name: 'Perfil' }).click();
    await press(page, 'Dirección de entrega');
    await press(page, 'Más opciones');
    await page.getByText('Editar', { exact: true }).click();
    // The street was typed before the pin was moved and the save failed, so finding it here shows
    // that it reached the saved address.
    await expect(field(page, 'Calle secundaria')).toHaveValue('Azuay');
    await field(page, 'Otro').fill('Tía');
    await press(page, 'Actualizar dirección');
    // The label may stand in several places at once, and an expectation on more than one match
    // would fail.
    await expect(page.getByText('Tía').last()).toBeInViewport();
    await press(page, 'Más opciones');
    await page.getByText('Eliminar', { exact: true }).click();
    await expect(page.getByText('Dirección eliminada correctamente')).toBeVisible();
  },
);

for (const { country, outside, first, second } of [
  {
    country: 'Ecuador',
    outside: { latitude: -1.5, longitude: -77.9 },
    first: 'Av. Amazonas N34-20',
    second: 'Av. de los Shyris',
  },
  {
    country: 'Colombia',
    outside: { latitude: 2, longitude: -72 },
    first: 'Carrera 13 #59-42',
    second: 'Calle 85',
  },
  {
    country: 'Argentina',
    outside: { latitude: -40, longitude: -68 },
    first: 'Av. Corrientes 5436',
    second: 'Honduras',
  },
] as const)
  journey(
    `out of reach in ${country}, an address brings the menu back, and another one is added from home`,
    async ({ page, context }) => {
      await allowPosition(context);
      // The place is set before the app opens, so that it starts outside the area instead of
      // moving there later.
      await context.setGeolocation(outside);
      await openHome(page, country);
      await enterAs(page, 'Leo', undefined, country);
      await press(page, 'A DOMICILIO');
      const isOutOfReach = page.getByText('ESTÁS FUERA DE COBERTURA');
      await expect(isOutOfReach).toBeInViewport();
      await press(page, 'Cambiar');

      const add = async (street: string) => {
        await findPlace(page, street);
        await fillInAddress(page, 'Casa azul');
        // Only in Ecuador is a second street typed. In the other two countries the journey checks
        // that the street found by the search can't be overwritten.
        if (country === 'Ecuador') await field(page, 'Calle secundaria').fill('Azuay');
        else await expect(field(page, 'Calle principal')).not.toBeEditable();
        await press(page, 'Guardar dirección');
        await expect(page.getByRole('radio', { name: street })).toBeChecked();
        await press(page, 'Confirmar');
      };
      await add(first);
      await expect(isOutOfReach).toBeHidden();
      // The second address starts from the home screen, whose button begins with the country's
      // code, such as "EC - ".
      await press(page, 'Regresar');
      await press(page, /^(EC|CO|AR) - /);
      await add(second);
      await expect(page.getByTestId('home-screen')).toBeInViewport();
    },
  );
