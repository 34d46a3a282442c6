/*
 * Starts the app while the back end is gone, broken, silent or slow, or while part of its own code
 * is missing, and checks that it recovers. Faults are set before the first page load, so the app
 * has never had a good answer when they strike. In the outages the sandbox is then mended without
 * a further tap, and the app has to complete itself.
 */
import { allowPosition, getCustomer } from './support/customer';
import { expect, journey } from './support/journey';

/**
 * 24 × 60 × 60 × 1000 milliseconds, far longer than a journey runs, so to the app the answer never
 * comes.
 */
const aDay = 86_400_000;

/**
 * The keys complete the titles below, and the values are sent as they are. They name neither a
 * path nor a number of times, so they hold for whatever is asked until deleted.
 */
const outages = {
  'is out of reach': { kind: 'drop' },
  'answers with errors': { kind: 'status', status: 503 },
  'is silent': { kind: 'slow', milliseconds: aDay },
};

for (const [name, fault] of Object.entries(outages))
  journey(
    `after a first start while everything ${name}, the app becomes whole without a touch`,
    async ({ page, context, sandbox }) => {
      await allowPosition(context);
      await sandbox.steer('POST', 'faults', fault);
      await page.goto('/');
      await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
      // Long enough for the app to have given up, had it wanted to.
      await page.waitForTimeout(20_000);
      await expect(page.getByText(/Network Error|status code|timeout/)).toHaveCount(0);
      // No account may appear to exist while nothing could have created one.
      expect(await getCustomer(page)).toBeUndefined();

      await sandbox.steer('DELETE', 'faults');
      await expect(page.getByText('Crunvo La Carolina')).toBeVisible();
      await expect(page.getByRole('button', { name: 'A DOMICILIO' })).toBeInViewport();
      // Polled, as the anonymous account comes some time after the texts on the screen.
      await expect.poll(() => getCustomer(page)).toMatchObject({ isAnonymous: true });
      await expect(page.getByText('Elige tu dirección')).toHaveCount(0);
    },
  );

journey(
  'an answer that takes longer than anybody likes to wait counts all the same',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    // Requests that wait for one another add up their nine seconds, which is why the restaurant's
    // name gets a whole minute.
    await sandbox.steer('POST', 'faults', { kind: 'slow', milliseconds: 9000 });
    await page.goto('/');
    await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
    await expect(page.getByText('Crunvo La Carolina')).toBeVisible({ timeout: 60_000 });
    await expect.poll(() => getCustomer(page)).toBeTruthy();
  },
);

journey('an app that arrived in part can be loaded again', async ({ page }) => {
  // The star stands for the part of the file name that changes with its content. What loads before
  // this piece still runs, and has to show the alert.
  await page.route('**/WholeApp-*.js', (route) => route.abort());
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Reintentar' });
  await expect(page.getByRole('alert')).toHaveText(/No pudimos cargar la app/);

  // Let through again before the tap, or the retry would fail in the same way.
  await page.unroute('**/WholeApp-*.js');
  await retry.click();
  await expect(page.getByText('Selecciona tu país')).toBeVisible();
});
