import { type Page } from '@playwright/test';

import { expect } from './journey';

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
