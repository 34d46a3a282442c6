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

/** Whom the app holds for its customer. */
export const getCustomer = (page: Page) =>
  page.evaluate(() => {
    const session = localStorage.getItem('secret.identity-session');
    return session && (JSON.parse(session) as { user: { uid: string; isAnonymous: boolean } }).user;
  });
