import { type Page } from '@playwright/test';

import { expect, journey } from './support/journey';

/** Whoever the app holds for its customer. */
const getCustomer = (page: Page) =>
  page.evaluate(() => {
    const session = localStorage.getItem('secret.identity-session');
    return session && (JSON.parse(session) as { user: { uid: string; isAnonymous: boolean } }).user;
  });

/** What the app is told over its live connections, in a list that grows. */
function overhear(page: Page): string[] {
  const news: string[] = [];
  page.on('websocket', (live) => live.on('framereceived', ({ payload }) => news.push(String(payload))));
  return news;
}

journey('the app starts with an anonymous customer, and nothing goes wrong', async ({ page, complaints }) => {
  await page.goto('/');
  await expect(page.getByTestId('home-screen')).toBeVisible();
  await expect.poll(() => getCustomer(page)).toMatchObject({ isAnonymous: true });
  expect(complaints).toEqual([]);
});

journey('a changed remote parameter reaches the running app', async ({ page, sandbox }) => {
  const news = overhear(page);
  await page.goto('/');
  await expect.poll(() => news.join()).toContain('versionCode');
  expect(news.join()).not.toContain('"disabledCountries":["EC"]');

  await sandbox.steer('PUT', 'out-of-service/EC', { on: true });
  await expect.poll(() => news.join()).toContain('"disabledCountries":["EC"]');
});

journey('a restart of the outside world leaves the customer signed in', async ({ page, sandbox }) => {
  const news = overhear(page);
  await page.goto('/');
  await expect.poll(() => getCustomer(page)).toBeTruthy();
  const customer = await getCustomer(page);

  await sandbox.stop();
  news.length = 0;
  await sandbox.start();
  await expect.poll(() => news.length, 'the app finds its way back').toBeGreaterThan(0);

  const renewal = page.waitForResponse('**/identity/tokens');
  await page.reload();
  expect((await renewal).ok()).toBe(true);
  expect(await getCustomer(page)).toEqual(customer);
});
