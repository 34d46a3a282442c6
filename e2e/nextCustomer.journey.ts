/*
 * Hands the phone from one customer to another in the middle of something slow or unfinished, and
 * checks that nothing of the first one ends up with the second. Eva's session is put aside before
 * Ana signs in, and takeOver puts it back while Ana's request or window is still open. An answer
 * is slowed down so that the change surely falls in between. The end is read either from the back
 * end in Eva's name or from her screen.
 */
import { type User } from '@crunvo/records';
import { type Page } from '@playwright/test';

import { readMail } from './support/account';
import { fillInAddress, findPlace } from './support/address';
import { openCart } from './support/cart';
import {
  allowPosition,
  enterAs,
  followLink,
  getSession,
  keepSession,
  openHome,
  privacyPolicies,
  quito,
  returnToApp,
  type Session,
  signUp,
} from './support/customer';
import { expect, journey } from './support/journey';
import { press } from './support/press';
import { type Sandbox } from './support/sandbox';

// Ana begins something, and Eva has the phone before it is done.

/** Gives the phone to Ana. Eva has an account already, and can take over. */
async function enterBeforeEva(page: Page, street?: string) {
  // The order matters: Eva needs an account and a stored session before Ana enters on the same
  // page.
  await openHome(page);
  const eva = await signUp(page, 'Eva', 'Ecuador', { privacyPolicies });
  // Read while Eva is still signed in, since Ana takes her place in the next line.
  const session = (await getSession(page)) as Session;
  const ana = await enterAs(page, 'Ana', street);
  return {
    ana,
    eva,
    /** She signs in in the window beside. */
    takeOver: async () => {
      // The session has to be stored before the app is returned to, as that is when it can notice
      // that somebody else has signed in.
      await keepSession(page, session);
      await returnToApp(page);
      await expect(page.getByTestId('home-screen')).toBeInViewport();
    },
  };
}

/**
 * Call this before the press that causes the request: an answer that came earlier is not found.
 */
const waitForAnswer = (page: Page, method: string, path: string) =>
  page.waitForResponse((answer) => answer.url().includes(path) && answer.request().method() === method);

/** The next answer is slow. Gives the function that waits for it, and for what the app makes of it. */
async function slowDown(page: Page, sandbox: Sandbox, method: string, path: string) {
  // Four seconds leave room for takeOver, and times: 1 keeps later requests of the same kind
  // quick.
  await sandbox.steer('POST', 'faults', { kind: 'slow', method, path, milliseconds: 4000, times: 1 });
  const answer = waitForAnswer(page, method, path);
  // A function and not the promise itself: an async function that returned the promise would make
  // its caller wait for the answer before pressing the button that asks for it.
  return async () => {
    await answer;
    // Opening the menu gives the app time to act on the late answer, so that a wrong write would
    // have been made before the caller looks for it.
    await press(page, 'A DOMICILIO');
    await expect(page.getByRole('button', { name: /^Hamburguesas/ })).toBeInViewport();
  };
}

journey('an address goes to nobody but whoever has typed it', async ({ page, context, sandbox }) => {
  await allowPosition(context);
  const { eva, takeOver } = await enterBeforeEva(page);
  await press(page, /^EC - /);
  await findPlace(page, 'Av. Amazonas N34-20');
  await fillInAddress(page, 'Casa azul');
  await page.getByRole('textbox', { name: 'Calle secundaria' }).fill('Azuay');
  // The stores are read after the press on the button below, so the phone changes hands with the
  // saving begun and not finished.
  const untilDone = await slowDown(page, sandbox, 'GET', '/api/v3/stores');
  await press(page, 'Guardar dirección');
  await takeOver();
  await untilDone();
  // Arrays have to agree in length even in toMatchObject, so one address of Ana's in Eva's list
  // would fail.
  expect(await eva.ask('api/z-ave/shipping-address?countryId=1')).toMatchObject({ data: [] });
});

for (const { attempt, method } of [
  { attempt: 'a first', method: 'POST' },
  // It looks whether the first one has saved anything.
  { attempt: 'a second', method: 'GET' },
])
  journey(
    `${attempt} try to pay leaves the next customer's profile and invoices alone`,
    async ({ page, context, sandbox }) => {
      await allowPosition(context);
      const { ana, eva, takeOver } = await enterBeforeEva(page, 'Los Olivos');
      const identity = { document: '1710034065', documentType: 'CI', acceptIntegrationDuna: false };
      // Ana says false here and Eva never says anything, which makes the two profiles easy to tell
      // apart at the end.
      await ana.ask('api/z-ave/users?countryId=1', 'PUT', identity);
      await page.goto('/shopping-cart');
      await (await openCart(page)).fill({ ...quito, amount: 5 });
      await press(page, /^Ir a pagar/);
      await page.getByRole('textbox', { name: 'Dirección' }).fill('Los Olivos N35');
      await page.getByRole('radio', { name: 'Efectivo' }).click();
      await page.getByRole('checkbox', { name: /^He leído/ }).click();
      const path = '/api/z-ave/billing-data';
      if (attempt === 'a second') {
        // The first saving fails once, so that the press on the button further down is a second
        // try.
        await sandbox.steer('POST', 'faults', {
          kind: 'status',
          status: 500,
          method: 'POST',
          path,
          times: 1,
        });
        // The reading that belongs to the first try has to be over before slowDown is called.
        // Otherwise that one, and not the second try's, would use up the single slow answer.
        const reading = waitForAnswer(page, 'GET', path);
        await press(page, /^Pagar ahora/);
        await reading;
      }
      const untilDone = await slowDown(page, sandbox, method, path);
      await press(page, /^Pagar ahora/);
      await takeOver();
      await untilDone();
      const { name, acceptIntegrationDuna } = await eva.ask<User>('api/z-ave/users?countryId=1');
      // If Ana's data had been written to Eva's profile, it would hold false here instead of
      // nothing.
      expect({ name, acceptIntegrationDuna }).toEqual({ name: 'Eva', acceptIntegrationDuna: undefined });
      // slice(1) takes off the leading slash, as ask is given its paths without one:
      // 'api/z-ave/billing-data'.
      expect(await eva.ask(`${path.slice(1)}?countryId=1`)).toMatchObject({ data: [] });
    },
  );

journey('whom a provider’s page lets in is whoever has opened it', async ({ page }) => {
  const { takeOver } = await enterBeforeEva(page);
  const openForm = async () => {
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await press(page, 'Editar perfil');
  };
  await openForm();
  // Begun before the press, since the window may open at once; the wait for its closing below is
  // set up early for the same reason.
  const opening = page.waitForEvent('popup');
  await press(page, 'Conectar con Google');
  const chooser = await opening;
  await takeOver();
  const closing = chooser.waitForEvent('close');
  await chooser.getByRole('button', { name: 'Lucía' }).click();
  await closing;
  await openForm();
  // The offer to connect is still there, so the account chosen in Ana's window has not been tied
  // to Eva's profile.
  await expect(page.getByRole('button', { name: 'Conectar con Google' })).toBeInViewport();
});

journey(
  'whoever signs in by mail over somebody else’s form never stands in it',
  async ({ page, sandbox }) => {
    const {
      eva: { email },
    } = await enterBeforeEva(page);
    // Ana is signed in now, and her form is what lies underneath when Eva's link is followed.
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await press(page, 'Editar perfil');
    const data = { email, continueUrl: `${sandbox.url}/magic-link` };
    await page.request.post(`${sandbox.url}/identity/mails/sign-in-link`, { data });
    await followLink(page, await readMail(sandbox, email));
    // The form underneath may still have text boxes of its own; the last one belongs to the screen
    // on top.
    await page.getByRole('textbox').last().fill(email);
    await press(page, 'Continuar');
    await expect(page.getByText('¡Ya iniciaste sesión!')).toBeInViewport();
    await page.goBack();
    // Going back must lead home, not to the form that Ana had open.
    await expect(page.getByTestId('home-screen')).toBeInViewport();
  },
);
