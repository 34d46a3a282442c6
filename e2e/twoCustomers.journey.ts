/*
 * Checks what becomes of a customer's data and screens when the account changes under an open app,
 * from the same page, another window or the server. Pages of one browser context share their
 * storage, so a second page plays another tab or window of the same browser. A journey brings one
 * customer in, changes the customer elsewhere and then looks at the first page. Where it calls
 * `returnToApp`, the change may be noticed on return; where it doesn't, the page has to follow by
 * itself.
 */
import { type Page } from '@playwright/test';

import { askForLink, createAccount, fillProfile, readMail, signInByLink, signOut } from './support/account';
import { enterWithCart, openCart } from './support/cart';
import {
  allowPosition,
  enterAs,
  getCustomer,
  getSession,
  keepSession,
  openHome,
  quito,
  returnToApp,
  type Session,
  signUp,
} from './support/customer';
import { expect, journey } from './support/journey';
import { introduce } from './support/stranger';

/**
 * Gives keys and values as one text, so that a single pattern can search both.
 */
const readDevice = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage }));

journey(
  'of a customer whose account ends elsewhere, the next one on the phone finds nothing',
  async ({ page, sandbox }) => {
    await openHome(page);
    const ana = await enterAs(page, 'Ana', 'Av. Amazonas');
    await expect(page.getByRole('button', { name: /^EC - Av. Amazonas/ })).toBeInViewport();
    // The entry has to be there first, or its absence later would prove nothing.
    await expect.poll(() => readDevice(page)).toContain('push-installation');
    // Two more entries that name Ana, one of them under a `secret.` key. If either outlived her,
    // the search for "Ana" below would find it.
    await page.evaluate(() => {
      localStorage.setItem('1-34-selectedCard', 'Visa de Ana');
      localStorage.setItem('secret.1-34-selectedCard', 'Visa de Ana');
    });

    // The account is switched off on the server only, so the page can learn of it no sooner than
    // it asks again.
    await sandbox.steer('PUT', `accounts/${ana.email}`, { on: false });
    await returnToApp(page);
    await expect(page.getByText('Elige tu dirección')).toBeInViewport();
    await expect(page.getByText('Av. Amazonas')).toHaveCount(0);
    await expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);
    // Looks for her name, her street, her installation and her user id, in keys as well as values.
    // It polls because the clearing may still be under way.
    await expect
      .poll(() => readDevice(page))
      .not.toMatch(new RegExp(`Ana|Amazonas|push-installation|${ana.uid}`));

    await enterAs(page, 'Eva', 'Av. Shyris');
    await expect(page.getByRole('button', { name: /^EC - Av. Shyris/ })).toBeInViewport();
    await expect(page.getByText('Av. Amazonas')).toHaveCount(0);
  },
);

journey(
  'a mailed link brings its customer into every tab, and finds what they chose',
  async ({ page, context, sandbox }) => {
    await openHome(page);
    const ana = await enterAs(page, 'Ana', 'Av. Amazonas');
    const ofAna = page.getByRole('button', { name: /^EC - Av. Amazonas/ });
    await expect(ofAna).toBeInViewport();

    const data = { email: 'eva@example.com', continueUrl: `${sandbox.url}/magic-link` };
    // The mail is asked for past the app, so no page knows the address it went to. That is why the
    // tab has to be given it again below.
    await page.request.post(`${sandbox.url}/identity/mails/sign-in-link`, { data });
    const tab = await context.newPage();
    await tab.goto(await readMail(sandbox, data.email));
    await tab.getByRole('textbox').fill(data.email);
    await tab.getByRole('button', { name: 'Continuar', exact: true }).click();
    // The form is filled in but not sent, so Eva's profile is still unfinished when the first page
    // turns to her.
    await fillProfile(tab, 'Ecuador');
    const kept = await getSession(tab);
    expect(kept?.user.uid).not.toBe(ana.uid);
    // Something Eva chose in her tab. The first page has to find it still there after it has put
    // Ana's things away.
    await tab.evaluate(() => localStorage.setItem('1-1-paymentMethodId', '1'));

    await returnToApp(page);
    await expect(page.getByText('COMPLETA TU PERFIL')).toBeInViewport();
    await expect(page.getByText('Av. Amazonas')).toHaveCount(0);
    // The first page must take over the very session of the tab, not open one of its own.
    expect(await getSession(page)).toEqual(kept);
    expect(JSON.parse(await readDevice(page))).toMatchObject({ '1-1-paymentMethodId': '1' });
  },
);

journey(
  'of two windows side by side, both show who is the customer, without a touch',
  async ({ page, context, sandbox }) => {
    await openHome(page);
    await enterAs(page, 'Ana');
    const window = await context.newPage();
    // The second window stands on the profile, a place that the sign-out must lead it away from.
    await window.goto('/profile');
    await expect(window.getByRole('heading', { name: 'Ana' })).toBeInViewport();

    await signOut(page);
    // No `returnToApp` comes before this or the checks below: the window has to notice both the
    // sign-out and Eva's sign-in while it lies open.
    await expect(window.getByRole('tab', { name: 'Inicio', selected: true })).toBeInViewport();
    await expect.poll(async () => (await getCustomer(window))?.isAnonymous).toBe(true);
    await signInByLink(page, sandbox, 'eva@example.com');
    await expect(window.getByText('COMPLETA TU PERFIL')).toBeInViewport();
  },
);

journey(
  'whoever has completed their profile in one window stays, whatever the other one still shows',
  async ({ page, context, sandbox }) => {
    await openHome(page);
    const window = await context.newPage();
    await window.goto('/');
    await signInByLink(page, sandbox, 'eva@example.com');
    await expect(page.getByText('COMPLETA TU PERFIL')).toBeInViewport();
    // This window was opened before the sign-in, yet it shows the form as well. The profile is
    // completed here, while the other page still asks for it.
    await fillProfile(window, 'Ecuador');
    await createAccount(window);
    await expect(window.getByTestId('home-screen')).toBeInViewport();

    // Skipping an outdated form must neither sign Eva out nor turn her into a stranger, so her
    // address is checked afterwards.
    await page.getByRole('button', { name: 'Omitir' }).click();
    await expect(page.getByTestId('home-screen')).toBeInViewport();
    expect(await getCustomer(page)).toMatchObject({ email: 'eva@example.com' });
  },
);

journey(
  'the window that asked for a sign-in mail goes on with whoever has opened it in another one',
  async ({ page, context, sandbox }) => {
    const email = 'eva@example.com';
    await openHome(page);
    const link = await askForLink(page, sandbox, email);
    const window = await context.newPage();
    await window.goto(link);
    // The form appears in the page that asked for the mail, although the link was opened in the
    // other window.
    const name = page.getByRole('textbox', { name: 'Nombre', exact: true });
    await name.fill('Eva');

    // An unfinished profile goes on being asked for, and what lies over its form stays.
    await page.getByRole('link', { name: 'DeUna' }).click();
    const document = page.locator('iframe');
    await expect(document).toBeInViewport();
    // Waiting begins before the return that causes the read. Only after the answer can the next
    // lines show that the form hasn't come to the front again.
    const answer = page.waitForResponse('**/api/z-ave/users?*');
    await returnToApp(page);
    await answer;
    await expect(name).toBeHidden();
    await expect(document).toBeInViewport();
    await page.goBack();
    // The text typed before has survived the document above it and the new read of the profile.
    await expect(name).toHaveValue('Eva');

    await fillProfile(window, 'Ecuador');
    await createAccount(window);
    await expect(window.getByTestId('home-screen')).toBeInViewport();
    await returnToApp(page);
    await expect(page.getByTestId('home-screen')).toBeInViewport();

    await signOut(page);
    // The second time the profile is complete, so the asking page goes home with no form and
    // without being returned to.
    await window.goto(await askForLink(page, sandbox, email));
    await expect(page.getByTestId('home-screen')).toBeInViewport();
    expect(await getCustomer(page)).toMatchObject({ email });
  },
);

journey(
  'whoever signs in beside an order that isn’t sent yet finds their own cart',
  async ({ page, context }) => {
    await allowPosition(context);
    await openHome(page);
    // Five pieces in a stranger's cart, which must not turn up as Ana's once she signs up in the
    // other window.
    await (await openCart(page)).fill({ ...quito, amount: 5 });
    await page.goto('/shopping-cart');
    await page.getByRole('button', { name: /^Ir a pagar/ }).click();
    await introduce(page, { phone: '0991234567', document: '1710034065' });
    await expect(page.getByRole('button', { name: /^Pagar ahora/ })).toBeInViewport();

    const window = await context.newPage();
    await window.goto('/');
    await signUp(window, 'Ana', 'Ecuador');
    await expect(page.getByRole('heading', { name: 'TU CARRITO ESTÁ VACÍO' })).toBeInViewport();
    await expect(page.getByRole('button', { name: /^Pagar ahora/ })).not.toBeInViewport();
  },
);

journey(
  'an order is finished for whoever has sent it, whoever signs in meanwhile',
  async ({ page, sandbox }) => {
    await openHome(page);
    await enterWithCart(page);
    await page.getByRole('button', { name: /^Ir a pagar/ }).click();
    await page.getByRole('radio', { name: 'Efectivo' }).click();
    const path = '/api/z-ave/order';
    // The answer is held back for five seconds, once. In that time the customer is exchanged while
    // the order is on its way.
    await sandbox.steer('POST', 'faults', { kind: 'slow', path, milliseconds: 5000, times: 1 });
    const sent = page.waitForRequest(`**${path}`);
    await page.getByRole('button', { name: /^Pagar ahora/ }).click();
    // Eva may come in only after the request has left, or the order could be hers.
    await sent;

    const data = { email: 'eva@example.com', password: 'Papas#2026' };
    const eva = (await (await page.request.post('/identity/accounts', { data })).json()) as Session;
    // Her session is put in place directly, without the app's own sign-in, and the app meets it on
    // its return.
    await keepSession(page, eva);
    await returnToApp(page);
    // Both have to show: the success of the order sent before, and the form for Eva, who is the
    // customer by now.
    await expect(page.getByText('TU PEDIDO HA SIDO CREADO CON ÉXITO')).toBeInViewport();
    await expect(page.getByText('COMPLETA TU PERFIL')).toBeInViewport();
    expect((await getCustomer(page))?.uid).toBe(eva.user.uid);
  },
);
