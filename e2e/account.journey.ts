/*
 * Signs customers up and in by mailed link, password and three other accounts, and checks what
 * becomes of an order placed before. Most journeys go from a stranger through a way in and the
 * profile form to the home screen, where readOrders tells whose orders the phone shows. The
 * sandbox holds accounts and mails, and its steer call sets faults, which have to be in place
 * before the tap that should meet them. A stranger has to exist before an order can be placed as
 * one.
 */
import { type Page } from '@playwright/test';

import {
  askForLink,
  createAccount,
  enterEmail,
  fillProfile,
  openSignIn,
  readMail,
  signInByLink,
  signInThrough,
  signOut,
} from './support/account';
import {
  allowPosition,
  type Country,
  followLink,
  getCustomer,
  openHome,
  returnToApp,
  speakFor,
} from './support/customer';
import { expect, journey } from './support/journey';
import { orderAsStranger, readOrders } from './support/order';
import { type Sandbox } from './support/sandbox';

/** The home screen, with nothing over it that takes the customer's taps. */
async function expectHome(page: Page): Promise<void> {
  // Being in view isn't enough. The click waits until nothing else would receive it, so it fails
  // while a dialog still covers the tabs.
  await expect(page.getByTestId('home-screen')).toBeInViewport();
  await page.getByRole('tab', { name: 'Inicio' }).click();
}

/** Whoever has an account without an address is shown the other ways in, and wants none. */
async function refuseOtherWays(page: Page): Promise<void> {
  // With includeHidden, a dialog that is closing or lies behind something still counts. Without
  // it, the count of 0 below could be reached too early, and the next look could find the old
  // dialog.
  const ways = page.getByRole('dialog', { name: 'Ingresa a tu cuenta', includeHidden: true });
  // Nobody reads so fast that it still closes from the first time.
  await expect(ways).toHaveCount(0);
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await expect(ways).toBeInViewport();
  await page.keyboard.press('Escape');
}

/**
 * Until there is a customer, the optional chaining gives undefined, which isn't true either, so
 * the poll simply goes on.
 */
const waitForStranger = (page: Page) =>
  expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);

/** The new account takes over what was ordered before it; nobody else finds that on the phone. */
async function moveOrder(page: Page, id: number): Promise<void> {
  await createAccount(page);
  await expectHome(page);
  // The orders may arrive after the home screen does, hence the poll. After signing out there is
  // one plain look instead, which is why the stranger is awaited first: the old customer's list
  // would still hold the order.
  await expect.poll(() => readOrders(page)).toEqual([id]);
  await signOut(page);
  await waitForStranger(page);
  expect(await readOrders(page)).toEqual([]);
}

/**
 * Each way has an account of its own, so that every round of the loop meets the profile form. The
 * name is just a label, and the loop skips it.
 */
const ways: [name: string, signIn: (page: Page, sandbox: Sandbox) => Promise<void>][] = [
  ['a mailed link', (page, sandbox) => signInByLink(page, sandbox, 'ana@example.com')],
  ['Google', (page) => signInThrough(page, 'Google', 'Lucía')],
  ['Facebook', (page) => signInThrough(page, 'Facebook', 'Mateo')],
  ['Apple', (page) => signInThrough(page, 'Apple', 'Camila')],
];

// The satisfies clause makes these pairs typed tuples; as plain string arrays they would fit
// neither openHome nor orderAsStranger.
for (const [country, code] of [
  ['Ecuador', 'EC'],
  ['Colombia', 'CO'],
] satisfies [Country, 'EC' | 'CO'][])
  journey(
    `in ${country}, whoever signs up finds what they ordered before, and comes back in the same way`,
    async ({ page, context, sandbox }) => {
      await allowPosition(context);
      await openHome(page, country);
      for (const [, signIn] of ways) {
        await waitForStranger(page);
        const id = await orderAsStranger(page, code);

        await signIn(page, sandbox);
        await fillProfile(page, country);
        await moveOrder(page, id);

        // No profile is filled in this time: the account has one already, so signing in must lead
        // straight home, with the order still listed.
        await signIn(page, sandbox);
        await expectHome(page);
        await expect.poll(() => readOrders(page)).toEqual([id]);
        await signOut(page);
      }
    },
  );

journey(
  'a wrong password is refused, and a forgotten one is replaced',
  async ({ page, context, sandbox }) => {
    const email = 'eva@example.com';
    // The account is made at the service, not in the app. It therefore has a password but no
    // profile, and the form still comes at the end.
    await page.request.post(`${sandbox.url}/identity/accounts`, { data: { email, password: 'Papas#2026' } });
    await allowPosition(context);
    await openHome(page);
    await enterEmail(page, email);
    const enter = async (password: string) => {
      await page.getByRole('textbox', { name: 'Contraseña' }).fill(password);
      await page.getByRole('button', { name: 'Ingresar' }).click();
    };
    await enter('Salsa#2026');
    await expect(page.getByText('Su usuario y/o contraseña no existen o son incorrectos')).toBeInViewport();
    await page.getByRole('button', { name: 'Aceptar' }).click();

    await page.getByRole('button', { name: '¿Olvidaste tu contraseña?' }).click();
    await page.getByRole('button', { name: 'Recuperar contraseña' }).click();
    await expect(page.getByText(email.toUpperCase())).toBeInViewport();
    const mail = await context.newPage();
    await mail.goto(await readMail(sandbox, email));
    await mail.getByLabel('New password').fill('Aji#2026');
    await mail.getByRole('button', { name: 'Save password' }).click();
    // The button goes once the new password is accepted. Signing in before that could still meet
    // the old one.
    await expect(mail.getByRole('button', { name: 'Save password' })).toBeHidden();
    await page.bringToFront();

    await page.getByRole('button', { name: 'Ingresar' }).click();
    await enter('Aji#2026');
    await fillProfile(page, 'Ecuador');
    await createAccount(page);
    await expectHome(page);
  },
);

journey(
  'a link opens on a new phone, too, for whoever knows the address that it was sent to',
  async ({ page, sandbox }) => {
    const email = 'eva@example.com';
    // The link is requested past the app, which therefore doesn't know the address and has to ask
    // for it.
    await page.request.post(`${sandbox.url}/identity/mails/sign-in-link`, {
      data: { email, continueUrl: `${sandbox.url}/magic-link` },
    });
    await page.goto(await readMail(sandbox, email));
    await page.getByRole('button', { name: 'Colombia', exact: true }).click();
    const field = page.getByPlaceholder('ejemplo@correo.com');
    const next = page.getByRole('button', { name: 'Continuar', exact: true });
    await field.fill('evva@example.com');
    await next.click();
    await expect(page.getByText('Ingresa un correo electrónico válido')).toBeInViewport();
    await field.fill(email);
    const path = '/identity/sign-in/email-link';
    // Set after the misspelt address was refused, so that the single failure is left for the right
    // one. The retry then goes through.
    await sandbox.steer('POST', 'faults', { kind: 'status', status: 503, path, times: 1 });
    await next.click();
    await page.getByRole('button', { name: 'Volver a intentar' }).click();
    await fillProfile(page, 'Colombia');
    await createAccount(page);
    await expectHome(page);
  },
);

journey('the ways to sign in close for whoever opens their sign-in mail', async ({ page, sandbox }) => {
  await openHome(page);
  const link = await askForLink(page, sandbox, 'eva@example.com');
  // Reloading makes the app start afresh between asking for the link and opening it, and the
  // dialog is then opened again to be in the way.
  await page.reload();
  await openSignIn(page);
  const ways = page.getByRole('dialog', { name: 'Ingresa a tu cuenta', includeHidden: true });
  await expect(ways).toBeInViewport();
  await followLink(page, link);
  await fillProfile(page, 'Ecuador');
  await expect(ways).toHaveCount(0);
});

journey(
  'whoever opens their sign-in mail again, in the middle of their new profile, completes it all the same',
  async ({ page, sandbox }) => {
    await openHome(page);
    await signInByLink(page, sandbox, 'eva@example.com');
    const form = page.getByText('COMPLETA TU PERFIL');
    await expect(form).toBeInViewport();
    const link = await readMail(sandbox, 'eva@example.com');
    // The link has already signed this customer in. It is now opened twice more, by loading the
    // page anew and by followLink, and the form has to survive both.
    await page.goto(link);
    await expect(form).toBeInViewport();
    await followLink(page, link);
    await expect(page.getByText('¡Ya iniciaste sesión!')).toBeInViewport();
    await fillProfile(page, 'Ecuador');
    await createAccount(page);
    await expectHome(page);
  },
);

journey(
  'a new profile is complete although each of its requests fails once',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page, 'Colombia');
    await waitForStranger(page);
    const id = await orderAsStranger(page, 'CO');
    await signInThrough(page, 'Google', 'Lucía');
    await fillProfile(page, 'Colombia');

    // Three faults wait, but two tries are expected to fail. Two faults must therefore fall into
    // one try, or one must pass without a message; the third try has to succeed.
    for (const [method, path] of [
      ['POST', '/api/z-ave/users'],
      ['PUT', '/api/userDevices'],
      ['POST', '/v2/order/update-user-orders/*'],
    ])
      await sandbox.steer('POST', 'faults', { kind: 'status', status: 500, method, path, times: 1 });
    // Forgets earlier events, so that the single registration_finish counted below belongs to this
    // sign-up, in spite of its repeated tries.
    await sandbox.steer('DELETE', 'events');

    const failure = page.getByText('La petición falló, inténtelo nuevamente');
    const tryInVain = async () => {
      await createAccount(page);
      await expect(failure).toBeInViewport();
      await page.getByRole('button', { name: 'Aceptar' }).click();
      // The message has to be gone before the next try, or that try would take the old message for
      // its own.
      await expect(failure).not.toBeInViewport();
    };
    await tryInVain();
    await tryInVain();
    await createAccount(page);
    await expectHome(page);
    await expect.poll(() => readOrders(page)).toEqual([id]);

    const finishes = () => sandbox.steer('GET', 'events?sink=segment&name=registration_finish');
    await expect.poll(finishes).toHaveLength(1);
    const { ask } = await speakFor(page);
    expect(await ask('api/z-ave/users?countryId=3')).toMatchObject({ name: 'Ana', lastname: 'Mora' });
  },
);

journey(
  'whoever leaves a new profile finds their order as before, and takes it along when they stay',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await waitForStranger(page);
    const id = await orderAsStranger(page, 'EC');
    // Kept whole for comparison: whoever leaves the form must become this very stranger again, not
    // just another anonymous customer, who would have no order.
    const stranger = await getCustomer(page);
    const form = page.getByText('COMPLETA TU PERFIL');
    const expectOrder = async () => {
      await expectHome(page);
      await expect.poll(() => getCustomer(page)).toEqual(stranger);
      expect(await readOrders(page)).toEqual([id]);
    };

    await signInThrough(page, 'Google', 'Lucía');
    await page.getByRole('button', { name: 'Omitir' }).click();
    await expectOrder();

    await signInByLink(page, sandbox, 'eva@example.com');
    await expect(form).toBeInViewport();
    await page.goto(await readMail(sandbox, 'eva@example.com'));
    await expect(form).toBeInViewport();
    await page.getByRole('button', { name: 'Omitir' }).click();
    await expectOrder();

    await signInThrough(page, 'Facebook', 'Sofía');
    await refuseOtherWays(page);
    await expectOrder();
    await page.reload();

    await signInThrough(page, 'Apple', 'Camila');
    await fillProfile(page, 'Ecuador');
    await moveOrder(page, id);
  },
);

journey(
  'nobody leaves a new profile half-done, unless they or the service end their session',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await openHome(page);
    await signInThrough(page, 'Facebook', 'Mateo');
    await fillProfile(page, 'Ecuador');
    // Back must leave the form open, since the button that creates the account is still needed.
    // The slow answer then gives two seconds in which to tap "Omitir" while the profile is being
    // saved.
    await page.goBack();
    await sandbox.steer('POST', 'faults', { kind: 'slow', path: '/api/z-ave/users', milliseconds: 2000 });
    await createAccount(page);
    await page.getByRole('button', { name: 'Omitir' }).click();
    await expect(page.getByRole('tab', { name: 'Inicio' })).toBeInViewport();
    await waitForStranger(page);

    // The slow fault was set without a number of times, so it is removed before the next sign-in.
    await sandbox.steer('DELETE', 'faults');
    await signInThrough(page, 'Google', 'Lucía');
    await expect(page.getByText('COMPLETA TU PERFIL')).toBeInViewport();
    // The account is switched off while its form is open. Coming back to the app is when it should
    // notice, and go home as a stranger.
    await sandbox.steer('PUT', 'accounts/lucia.andrade@example.com', { on: false });
    await returnToApp(page);
    await expectHome(page);
    await waitForStranger(page);

    await signInThrough(page, 'Facebook', 'Sofía');
    await expect(page.getByText('Nos falta tu correo')).toBeInViewport();
    await refuseOtherWays(page);
    await expectHome(page);
  },
);
