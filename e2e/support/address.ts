/*
 * Enters a new delivery address in two stages: findPlace searches a street and confirms it on the
 * way to the form, and fillInAddress completes that form without saving it.
 */
import { type Page } from '@playwright/test';

import { expect } from './journey';
import { press } from './press';

/** From the choice of a place to the form of a new address. */
export async function findPlace(page: Page, street: string): Promise<void> {
  await press(page, 'Busca tu dirección');
  await page.getByRole('textbox', { name: 'Busca tu dirección' }).fill(street);
  // Picks the first suggestion that begins with the street.
  await press(page, new RegExp(`^${street}`));
  await press(page, 'Confirmar ubicación');
  await expect(page.getByRole('heading', { name: 'NUEVA DIRECCIÓN' })).toBeInViewport();
}

export async function fillInAddress(page: Page, reference: string): Promise<void> {
  await page.getByRole('textbox', { name: /^Número de casa/ }).fill('12');
  await page.getByRole('textbox', { name: 'Referencia' }).fill(reference);
}
