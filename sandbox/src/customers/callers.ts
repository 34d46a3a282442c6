/*
 * Turns what a request carries into an account or a country, or throws. A valid token isn't enough
 * for a customer: the account must still exist and be registered.
 */
import { type Country } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { badRequest, forbidden, unauthorized } from '../apiError';
import { markets } from '../commerce/countries';
import { type Account } from '../identity';
import { type Sandbox } from '../server';

/** The account behind a request. Whoever is anonymous, or gone, keeps nothing here. */
export async function requireCustomer(
  { tokens, identities }: Sandbox,
  request: FastifyRequest,
): Promise<Account> {
  const { uid } = await tokens.requireCaller(request);
  // A token can outlive its account, so the account is looked up anew on each request.
  const account = identities.get(uid);
  if (!account) throw unauthorized('The account is gone');
  if (account.isAnonymous) throw forbidden('Only registered customers keep data');
  return account;
}

/**
 * `Number` lets the '1' of a query string match the id 1; a missing id becomes NaN, which equals
 * no id.
 */
export const findCountry = (id: unknown): Country | undefined =>
  Object.values(markets).find(({ country }) => country.id === Number(id))?.country;

export function requireCountry(id: unknown): Country {
  const country = findCountry(id);
  if (country) return country;
  throw badRequest('countryId is missing or unknown');
}
