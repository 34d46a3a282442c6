/*
 * Fills in what a customer without an account has to tell before ordering: first who they are,
 * then where to deliver.
 */
import { type Page } from '@playwright/test';

import { expect } from './journey';
import { press } from './press';

const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });

export interface Stranger {
  phone: string;
  document: string;
}

/** Somebody without an account says who they are. */
export async function introduce(page: Page, { phone, document }: Stranger): Promise<void> {
  await field(page, 'Ingresa tu correo electrónico').fill('eva@example.com');
  await field(page, 'Nombre').fill('Eva');
  await field(page, 'Apellido').fill('Mora');
  await field(page, 'Número de teléfono').fill(phone);
  await field(page, 'Número de documento').fill(document);
  // Presses twice in quick succession, so the form also has to cope with a second press.
  await page.getByRole('button', { name: 'Continuar' }).dblclick();
}

/** And where the courier finds them. */
export async function giveAddress(page: Page): Promise<void> {
  await press(page, /^Dirección de entrega/);
  await field(page, 'Referencia').fill('Casa azul');
  // Not every form has both fields. The count doesn't wait, but filling the reference first has
  // made sure that the form is there.
  for (const name of ['Calle secundaria', /^Número de casa/])
    if (await field(page, name).count()) await field(page, name).fill('12');
  await press(page, 'Guardar dirección');
  // The button's name gains "Cambiar" once an address is held.
  await expect(page.getByRole('button', { name: /^Dirección de entrega ?Cambiar/ })).toBeInViewport();
}
