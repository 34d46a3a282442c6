import { type UserRequest } from '@crunvo/records';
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
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));

export interface Session {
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

/** Who customers are in their country, as far as its forms ask. */
export const homes = {
  Ecuador: {
    country: { id: 1, name: 'ECUADOR' },
    phone: { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' },
  },
  Colombia: {
    country: { id: 3, name: 'COLOMBIA' },
    phone: { countryCode: '+57', countryIsoCode: 'CO', number: '3001234567' },
  },
  Chile: {
    country: { id: 4, name: 'CHILE' },
    phone: { countryCode: '+56', countryIsoCode: 'CL', number: '912345678' },
  },
  Argentina: {
    country: { id: 5, name: 'ARGENTINA' },
    phone: { countryCode: '+54', countryIsoCode: 'AR', number: '1123456789' },
  },
  Venezuela: {
    country: { id: 2, name: 'VENEZUELA' },
    phone: { countryCode: '+58', countryIsoCode: 'VE', number: '04121234567' },
  },
};
export type Country = keyof typeof homes;

export const privacyPolicies = [1, 2, 3].map((id) => ({ id, isActive: true }));

const allConsents: UserRequest = {
  acceptIntegrationDuna: true,
  privacyPolicies,
};

/** Gives the phone to a new customer who has an account, as if they had come in on an earlier day. */
export async function signUp(page: Page, name: string, country: Country, consents = allConsents) {
  const email = `${name.toLowerCase()}@example.com`;
  const data = { email, password: 'Papas#2026' };
  const account = await page.request.post(`${new URL(page.url()).origin}/identity/accounts`, { data });
  await keepSession(page, (await account.json()) as Session);
  const { user, ask } = await speakFor(page);
  await ask('api/z-ave/users', 'POST', { name, lastname: 'Mora', ...homes[country], ...consents });
  return { uid: user.uid, email, ask };
}

/**
 * Starts the app with a new customer who has an account and, where a street is given, an address in Quito that they call
 * by it. The country has been chosen before.
 */
export async function enterAs(page: Page, name: string, mainStreet?: string, country: Country = 'Ecuador') {
  const customer = await signUp(page, name, country);
  if (mainStreet)
    await customer.ask('api/z-ave/shipping-address', 'POST', {
      nickname: mainStreet,
      default: true,
      mainStreet,
      number: 'N35',
      secondaryStreet: '',
      reference: '',
      lat: quito.latitude,
      lng: quito.longitude,
      country: homes[country].country,
      numberContactAddress: homes[country].phone.number,
    });
  await page.reload();
  return customer;
}
