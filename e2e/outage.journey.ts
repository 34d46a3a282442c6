import { allowPosition } from './support/customer';
import { expect, journey } from './support/journey';

journey('after a long outage the restaurant is found without a touch', async ({ page, context, sandbox }) => {
  await allowPosition(context);
  await sandbox.steer('POST', 'faults', { kind: 'drop' });

  let failures = 0;
  page.on('requestfailed', (request) => {
    if (request.url().includes('/api/v3/stores')) failures += 1;
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
  // By then the app has given up.
  await expect.poll(() => failures).toBe(4);

  await sandbox.steer('DELETE', 'faults');
  await expect(page.getByText('Crunvo La Carolina')).toBeVisible();
  await expect(page.getByText('Elige tu dirección')).toHaveCount(0);
});
