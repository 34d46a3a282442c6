import { expect, journey } from './support/journey';

journey('the app starts and shows its home without a complaint', async ({ page, complaints }) => {
  await page.goto('/');
  await expect(page.getByTestId('home-screen')).toBeVisible();
  expect(complaints).toEqual([]);
});
