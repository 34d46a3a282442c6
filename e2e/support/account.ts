/*
 * Holds the steps by which a customer signs in, through a provider or by a mailed link, and signs
 * out again. Both ways in begin at the profile tab. The mailed one runs from entering the address,
 * through the sandbox's mailbox, to opening the link in the same page. Filling the profile and
 * creating the account are separate, so a journey can act between them.
 */
import { type Page } from '@playwright/test';

import { type Country, homes } from './customer';
import { expect } from './journey';
import { type Sandbox } from './sandbox';

export type Provider = 'Google' | 'Facebook' | 'Apple';

export async function openSignIn(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Ingresa con tu cuenta' }).click();
}

export async function signOut(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Cerrar sesión' }).click();
}

/** The customer chooses their account on the provider's own page. */
export async function signInThrough(page: Page, provider: Provider, person: string): Promise<void> {
  await openSignIn(page);
  // The wait for the popup starts before the click that opens it, or the event could be missed.
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: `Continuar con ${provider}` }).click();
  await (await opening).getByRole('button', { name: person }).click();
}

export async function enterEmail(page: Page, email: string): Promise<void> {
  await openSignIn(page);
  await page.getByRole('button', { name: 'Correo electrónico' }).click();
  await page.getByPlaceholder('ejemplo@correo.com').fill(email);
  // Exact, because "Continuar" would otherwise also match a button such as "Continuar con Google".
  await page.getByRole('button', { name: 'Continuar', exact: true }).click();
}

/** The link in the latest mail to an address. */
export async function readMail(sandbox: Sandbox, email: string): Promise<string> {
  const mails = () => sandbox.steer<{ link: string }[]>('GET', `mails?to=${email}`);
  // The mail may arrive after the page says so, so the mailbox is asked until it holds one.
  await expect.poll(async () => (await mails()).length).toBeGreaterThan(0);
  return (await mails()).at(-1)?.link ?? '';
}

/** Asks for a link by mail, and gives it. */
export async function askForLink(page: Page, sandbox: Sandbox, email: string): Promise<string> {
  // Empties the whole mailbox first. Otherwise readMail would be content with a mail from an
  // earlier request and could return its old link before the new one arrives.
  await sandbox.steer('DELETE', 'mails');
  await enterEmail(page, email);
  await expect(page.getByRole('tab', { name: 'Registrarme' })).toBeInViewport();
  // The button bears one of two names, and an earlier step may have left its own in the page, so
  // the last match is pressed.
  await page
    .getByRole('button', { name: /^(Continuar|Ingresar)$/ })
    .last()
    .click();
  await expect(page.getByRole('heading', { name: 'REVISA TU CORREO' })).toBeInViewport();
  return readMail(sandbox, email);
}

/** Asks for a link by mail, and opens it on the same phone. */
export async function signInByLink(page: Page, sandbox: Sandbox, email: string): Promise<void> {
  await page.goto(await askForLink(page, sandbox, email));
}

/** A new customer says who they are, and agrees to what they have to. */
export async function fillProfile(page: Page, country: Country): Promise<void> {
  await expect(page.getByText('COMPLETA TU PERFIL')).toBeInViewport();
  await page.getByRole('textbox', { name: 'Nombre', exact: true }).fill('Ana');
  await page.getByRole('textbox', { name: 'Apellido' }).fill('Mora');
  await page.getByRole('textbox', { name: 'Número de teléfono' }).fill(homes[country].phone.number);
  // The pattern covers both "acepto los" and "acepto las". The list of boxes is taken at once,
  // without waiting, which works because the fields above have already been filled.
  for (const box of await page.getByRole('checkbox', { name: /acepto l[oa]s/ }).all()) await box.click();
}

export const createAccount = (page: Page) => page.getByRole('button', { name: 'Crear cuenta' }).click();
