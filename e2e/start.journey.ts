/*
 * Plays the app's start and the events that can interrupt it, mostly through a sandbox that each
 * journey has to itself. The steps follow one pattern: open the home screen, steer the sandbox,
 * then wait for the running page to show the effect. The last journeys look at layout instead,
 * before any script has loaded and at two window sizes.
 */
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
  // In a wide window the app runs inside an iframe, so openHome, which searches the page itself,
  // would not find its buttons.
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: 'Ecuador' }).click();
  await expect(app.getByTestId('home-screen')).toBeVisible();
  expect(await page.locator('iframe').boundingBox()).toMatchObject({ width: 430, height: 844 });
});

journey('a country out of service closes the running app, and opens it again', async ({ page, sandbox }) => {
  const title = 'Hoy celebramos con nuestro equipo';
  await openHome(page);

  // The title is set before the country closes, so that the notice already carries it when it
  // appears.
  await sandbox.steer('PATCH', 'parameters/EC', { outOfService: { title } });
  await sandbox.steer('PUT', 'out-of-service/EC', { on: true });
  await expect(page.getByText(title)).toBeVisible();

  await sandbox.steer('PUT', 'out-of-service/EC', { on: false });
  await expect(page.getByText(title)).toBeHidden();
});

journey('a restart of the outside world leaves the customer signed in', async ({ page, sandbox }) => {
  await openHome(page);
  // The session may be stored a little after the home screen shows. Without this wait, the
  // customer to compare with could be undefined.
  await expect.poll(() => getCustomer(page)).toBeTruthy();
  const customer = await getCustomer(page);

  await sandbox.stop();
  await sandbox.start();
  // Seeing this notice shows that the open page hears the restarted sandbox, before the reload
  // puts the session to the test.
  await sandbox.steer('PUT', 'update-demanded', { on: true });
  await expect(page.getByText('Actualiza la app')).toBeVisible();

  // The wait begins before the reload, or a quick response could pass unnoticed.
  const renewal = page.waitForResponse('**/identity/tokens');
  await page.reload();
  expect((await renewal).ok()).toBe(true);
  expect(await getCustomer(page)).toEqual(customer);
});

journey('until the app is there, its page is red with the logo', async ({ page }) => {
  // With every script aborted, only what the HTML itself brings can be on the screen.
  await page.route('**/*.js', (route) => route.abort());
  await page.goto('/');
  await expect(page.locator('body')).toHaveCSS('background-color', 'rgb(230, 0, 42)');
  await expect(page.locator('body > svg')).toBeInViewport({ ratio: 1 });
});

/** The words that go over from one line to the next. */
const findBrokenWords = (title: Element): string[] => {
  // Ranges count characters within a text node, so the title's text must be its first child, not
  // wrapped in another element.
  const text = title.firstChild as Text;
  return [...text.data.matchAll(/\S+/g)].flatMap(({ 0: word, index }) => {
    const range = document.createRange();
    range.setStart(text, index);
    range.setEnd(text, index + word.length);
    // A word on one line has one rectangle; one split over two lines has two and is reported.
    return range.getClientRects().length > 1 ? word : [];
  });
};

journey('no word of the home title breaks, however long or large it is', async ({ page, sandbox }) => {
  await sandbox.steer('PATCH', 'parameters/EC', { homeTitle: 'Extraordinariamente crujiente' });
  await openHome(page);
  const title = page.getByRole('heading', { name: 'EXTRAORDINARIAMENTE CRUJIENTE' });
  // The second size is that of a phone whose browser shows everything at 200 %.
  for (const [width, height] of [
    [390, 844],
    [195, 422],
  ] as const) {
    await page.setViewportSize({ width, height });
    expect(await title.evaluate(findBrokenWords)).toEqual([]);
  }
});
