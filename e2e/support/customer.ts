import { type BrowserContext, type Page } from '@playwright/test';

import { expect } from './journey';

export const quito = { latitude: -0.1807, longitude: -78.4678 };

/** The customer lets the app know that they are in Quito, near a restaurant. */
export async function allowPosition(context: BrowserContext): Promise<void> {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(quito);
}

/** A new customer's first steps: the app opens, and they say in which country they are. */
export async function openHome(page: Page, country = 'Ecuador'): Promise<void> {
  await page.goto('/');
  const choice = page.getByRole('button', { name: country, exact: true });
  await choice.click();
  await expect(choice).toBeHidden();
  await expect(page.getByTestId('home-screen')).toBeVisible();
}

/** What a link does to an app that is open already. */
export const followLink = (page: Page, path: string) =>
  page.evaluate((path) => {
    window.history.pushState(null, '', path);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, path);

/** The customer takes the phone in their hand again. */
export const returnToApp = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

interface Session {
  user: { uid: string; isAnonymous: boolean };
  refreshToken: string;
}

/** What the app keeps of a customer who is signed in, if only as a stranger. */
export const getSession = (page: Page) =>
  page.evaluate(
    () => JSON.parse(localStorage.getItem('secret.identity-session') ?? 'null') as Session | null,
  );

/** Lets the app believe that somebody has signed in on this phone. It asks who it is when it starts again. */
export const keepSession = (page: Page, session: Session) =>
  page.evaluate((kept) => localStorage.setItem('secret.identity-session', JSON.stringify(kept)), session);

/** Whom the app holds for its customer. */
export const getCustomer = async (page: Page) => (await getSession(page))?.user;

/** Speaks to the outside world as another phone of the customer whom the app holds. */
export async function speakFor(page: Page) {
  const { origin } = new URL(page.url());
  const session = await getSession(page);
  if (!session) throw new Error('The app holds no customer');
  const { user, refreshToken } = session;
  let headers = {};
  const ask = async <Reply>(path: string, method = 'GET', data?: object): Promise<Reply> => {
    const reply = await page.request.fetch(`${origin}/${path}`, { method, data, headers });
    if (!reply.ok()) throw new Error(`${path} answers with ${reply.status()}: ${await reply.text()}`);
    return (reply.status() === 204 ? undefined : await reply.json()) as Reply;
  };
  const { idToken } = await ask<{ idToken: string }>('identity/tokens', 'POST', { refreshToken });
  headers = { Authorization: `Bearer ${idToken}` };
  return { user, ask };
}

/**
 * Signs a new customer in on this phone, as if they had come in on an earlier day: with a name, all consents, and
 * where a street is given, with an address in Quito that they call by it. The country has been chosen before.
 */
export async function enterAs(
  page: Page,
  name: string,
  mainStreet?: string,
  country = { id: 1, name: 'ECUADOR' },
): Promise<{ uid: string; email: string }> {
  const { origin } = new URL(page.url());
  let headers = {};
  const ask = async <Reply>(path: string, data: object): Promise<Reply> => {
    const reply = await page.request.post(`${origin}/${path}`, { data, headers });
    if (!reply.ok()) throw new Error(`${path} answers with ${reply.status()}`);
    return (await reply.json()) as Reply;
  };

  const email = `${name.toLowerCase()}@example.com`;
  const { idToken, ...session } = await ask<Session & { idToken: string }>('identity/accounts', {
    email,
    password: 'Papas#2026',
  });
  headers = { Authorization: `Bearer ${idToken}` };
  const phone = { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' };
  const privacyPolicies = [1, 2, 3].map((id) => ({ id, isActive: true }));
  const consents = { privacyPolicies, acceptIntegrationDuna: true, termsChecked: true };
  await ask('api/z-ave/users', { name, lastname: 'Mora', phone, country, ...consents });
  if (mainStreet)
    await ask('api/z-ave/shipping-address', {
      nickname: mainStreet,
      default: true,
      mainStreet,
      number: 'N35',
      secondaryStreet: '',
      reference: '',
      lat: quito.latitude,
      lng: quito.longitude,
      country,
      numberContactAddress: phone.number,
    });
  await keepSession(page, session);
  await page.reload();
  return { uid: session.user.uid, email };
}
