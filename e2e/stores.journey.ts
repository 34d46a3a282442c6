/*
 * Takes a customer through choosing a restaurant for pick-up: on the map, by searching a city, and
 * from the list. The map steps are repeated until they take effect, as the map may still be
 * moving. The clock is installed first, because panning and the later jump in time both drive it.
 * A restaurant is then closed in the sandbox to see that the list follows while the choice stays.
 */
import { type Page } from '@playwright/test';

import { allowPosition, openHome } from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';

const pin = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * The comma after the name tells a card from a pin, whose name must match exactly.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}, `) });

/** Draws the map upwards by half its height. The finger rests before it leaves, or the map would fly on. */
async function pan(page: Page): Promise<void> {
  await page.mouse.move(200, 600);
  await page.mouse.down();
  await page.mouse.move(200, 250, { steps: 8 });
  // Moves the page's installed clock on by 200 ms while the button is still down, which is the
  // rest before the release.
  await page.clock.runFor(200);
  await page.mouse.up();
}

/** From the menu of a pick-up order to the restaurants on the map. */
async function openMap(page: Page): Promise<void> {
  await press(page, /^PIDE Y/);
  await press(page, /Ahora - Crunvo/);
  await press(page, 'Ver más tiendas');
  await expect(pin(page, 'Crunvo La Carolina')).toBeInViewport();
}

journey(
  'whoever picks up finds any restaurant on the map, and keeps the one they chose',
  async ({ page, context, sandbox, complaints }) => {
    await page.clock.install();
    await allowPosition(context);
    await openHome(page);
    await openMap(page);

    // Quitumbe is absent at first, so finding it later shows that zooming and panning brought it
    // in.
    await expect(pin(page, 'Crunvo Quitumbe')).toHaveCount(0);
    // The wheel acts where the mouse is, so it has to be over the map first.
    await page.mouse.move(200, 450);
    await expect(async () => {
      await page.mouse.wheel(0, 400);
      await expect(pin(page, 'Crunvo Cumbayá')).toBeInViewport({ timeout: 1000 });
    }).toPass();
    // While the map still zooms, it can't be drawn.
    await expect(async () => {
      // Each further try draws the map another 350 pixels, from 600 up to 250.
      await pan(page);
      await expect(pin(page, 'Crunvo Quitumbe')).toBeInViewport({ timeout: 5000 });
    }).toPass();

    await press(page, 'Busca una tienda cerca de...');
    await page.getByRole('textbox').fill('Guayaquil');
    await press(page, /^Guayaquil/);
    await pin(page, 'Crunvo Malecón').click();
    await expect(card(page, 'Crunvo Malecón')).toBeInViewport({ ratio: 1 });
    await press(page, 'Ver detalles, Crunvo Malecón');
    await expect(page.getByText('Mañana')).toBeInViewport();
    await press(page, 'Elegir este restaurante');

    await press(page, 'Regresar');
    const chosen = page.getByRole('radio', { name: /^Crunvo Malecón/ });
    await expect(chosen).toBeChecked();
    await press(page, 'Ver más tiendas');
    await card(page, 'Crunvo La Mariscal').click();
    const rows = page.getByRole('radio', { name: /^Crunvo/ });
    await expect(page.getByRole('radio', { name: /^Crunvo La Mariscal/ })).toBeChecked();
    await expect(rows).toHaveCount(3);

    await sandbox.steer('PUT', 'restaurants/101', { isOpen: false });
    await press(page, 'Confirmar');
    // The string reads as minutes and seconds, so this is twenty minutes, not twenty hours.
    await page.clock.fastForward('20:00');
    await press(page, /Ahora - Crunvo La Mariscal/);
    await expect(page.getByRole('radio', { name: /^Crunvo La Carolina.*Cerrado/ })).toBeVisible();
    await expect(page.getByRole('radio', { name: /^Crunvo La Mariscal/ })).toBeChecked();
    expect(complaints).toEqual([]);
  },
);
