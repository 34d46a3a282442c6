import { getCustomer, openHome } from './support/customer';
import { expect, journey } from './support/journey';

journey('the app starts with an anonymous customer, and nothing goes wrong', async ({ page, complaints }) => {
  await openHome(page);
  await expect.poll(() => getCustomer(page)).toMatchObject({ isAnonymous: true });
  expect(complaints).toEqual([]);
});

journey('a wide window shows the app as wide as a phone', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 844 });
  await page.goto('/');
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: 'Ecuador' }).click();
  await expect(app.getByTestId('home-screen')).toBeVisible();
  expect(await page.locator('iframe').boundingBox()).toMatchObject({ width: 430, height: 844 });
});

journey('a country out of service closes the running app, and opens it again', async ({ page, sandbox }) => {
  const title = 'Hoy celebramos con nuestro equipo';
  await openHome(page);

  await sandbox.steer('PATCH', 'parameters/EC', { outOfService: { title } });
  await sandbox.steer('PUT', 'out-of-service/EC', { on: true });
  await expect(page.getByText(title)).toBeVisible();

  await sandbox.steer('PUT', 'out-of-service/EC', { on: false });
  await expect(page.getByText(title)).toBeHidden();
});

journey('a restart of the outside world leaves the customer signed in', async ({ page, sandbox }) => {
  await openHome(page);
  await expect.poll(() => getCustomer(page)).toBeTruthy();
  const customer = await getCustomer(page);

  await sandbox.stop();
  await sandbox.start();
  await sandbox.steer('PUT', 'update-demanded', { on: true });
  await expect(page.getByText('Actualiza la app')).toBeVisible();

  const renewal = page.waitForResponse('**/identity/tokens');
  await page.reload();
  expect((await renewal).ok()).toBe(true);
  expect(await getCustomer(page)).toEqual(customer);
});
