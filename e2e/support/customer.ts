import { type BrowserContext, type Page } from '@playwright/test';

import { expect } from './journey';

export const quito = { latitude: -0.1807, longitude: -78.4678 };

/** The customer lets the app know that they are in Quito, near a restaurant. */
export async function allowPosition(context: BrowserContext): Promise<void> {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(quito);
}

/** A new customer's first steps: the app opens, and they say in which country they are. */
export async function openHome(page: Page, country = 'Ecuador'): Promise<void> {
  await page.goto('/');
  const choice = page.getByRole('button', { name: country, exact: true });
  await choice.click();
  await expect(choice).toBeHidden();
  await expect(page.getByTestId('home-screen')).toBeVisible();
}

interface Session {
  user: { uid: string; isAnonymous: boolean };
  refreshToken: string;
}

/** What the app keeps of a customer who is signed in, if only as a stranger. */
export const getSession = (page: Page) =>
  page.evaluate(
    () => JSON.parse(localStorage.getItem('secret.identity-session') ?? 'null') as Session | null,
  );

/** Whom the app holds for its customer. */
export const getCustomer = async (page: Page) => (await getSession(page))?.user;
