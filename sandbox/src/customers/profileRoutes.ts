/*
 * Reads, creates and changes the profile that a customer has in one country; uid and country id
 * together find it. POST takes the country from the body and PUT from the query, and both send the
 * profile through change, which merges, checks and returns a new object. Only then does
 * keepProfile store it, so a refused body leaves the stored profile as it was.
 */
import {
  type PrivacyPolicyChoice,
  type User,
  type UserPrivacyPolicy,
  type UserRequest,
} from '@crunvo/records';

import { ApiError } from '../apiError';
import { type Account } from '../identity';
import { type Sandbox } from '../server';
import { requireCountry, requireCustomer } from './callers';
import {
  documentRule,
  type FieldRule,
  isNationalNumber,
  isText,
  optional,
  pick,
  requireRightFields,
} from './fields';

/**
 * What a body may set. The uid, email, country and type are not listed, so pick drops them and the
 * profile keeps its own.
 */
const names = [
  'name',
  'lastname',
  'document',
  'documentType',
  'phone',
  'privacyPolicies',
  'acceptIntegrationDuna',
  'phoneVerification',
  'birthdate',
  'active',
  'middleName',
  'secondLastname',
  'gender',
  'maritalStatus',
  'origin',
] as const satisfies (keyof User)[];

const rules: Record<string, FieldRule> = {
  name: { isRight: isText, message: 'Ingresa tu nombre' },
  lastname: { isRight: isText, message: 'Ingresa tu apellido' },
  phone: optional({
    // optional lets only undefined through. A phone of null gets this far, has no number and is
    // refused.
    isRight: (phone) => isNationalNumber((phone as Partial<User['phone']>)?.number),
    message: 'Ingresa un teléfono válido',
  }),
  document: optional(documentRule),
};

/** A refused policy is kept as well: who was asked once is not asked again. */
function keepChoices(
  kept: UserPrivacyPolicy[] = [],
  choices: PrivacyPolicyChoice[] | undefined,
): UserPrivacyPolicy[] {
  // Anything but a list counts as no choices, and any isActive other than true itself, even the
  // text "true", is kept as a refusal.
  const chosen = (Array.isArray(choices) ? choices : []).map(({ id, isActive }) => ({
    privacyPolicyId: Number(id),
    status: isActive === true,
  }));
  const isChosen = ({ privacyPolicyId }: UserPrivacyPolicy) =>
    chosen.some((choice) => choice.privacyPolicyId === privacyPolicyId);
  // New choices replace kept ones of the same id and the rest stay: with 1 and 2 accepted, a
  // refusal of 2 gives 1 accepted and 2 refused.
  return [...kept.filter((policy) => !isChosen(policy)), ...chosen];
}

/** The profile as it is after a change. A new number has to be verified anew. */
function change(profile: User, body: unknown): User {
  const changes = pick<UserRequest>(body, names);
  const changed = {
    ...profile,
    ...changes,
    privacyPolicies: keepChoices(profile.privacyPolicies, changes.privacyPolicies),
  };
  const numberOf = ({ phone }: User) => phone && `${phone.countryCode}${phone.number}`;
  // This has to follow the merge, as a body may carry phoneVerification itself: sent as true along
  // with a new number, it still ends as false. A first number counts as new too, since there was
  // none to equal it.
  if (numberOf(changed) !== numberOf(profile)) changed.phoneVerification = false;
  // Checks the whole profile, since rules look at other fields. Changing only documentType from
  // RUC to CI is refused while the stored document has 13 digits, because CI wants 10.
  requireRightFields(changed, rules);
  return changed;
}

export function addProfileRoutes(sandbox: Sandbox): void {
  const { http, customers } = sandbox;

  const requireProfile = ({ uid }: Account, countryId: number) => {
    const profile = customers.profileOf(uid, countryId);
    if (profile) return profile;
    throw new ApiError(404, { status: 404, error: `No user for uid: ${uid}` });
  };

  http.get<{ Querystring: { countryId?: string } }>('/api/z-ave/users', async (request) =>
    requireProfile(await requireCustomer(sandbox, request), requireCountry(request.query.countryId).id),
  );

  /** Creates the profile of a country. Sent a second time, after a lost answer, it changes the first one. */
  http.post<{ Body: UserRequest }>('/api/z-ave/users', async (request) => {
    const { uid, email } = await requireCustomer(sandbox, request);
    const { id, name } = requireCountry(request.body?.country?.id);
    // A new profile begins with what the account and the country tell. It is not stored yet: name
    // and lastname must come from the body, or change throws.
    const profile = customers.profileOf(uid, id) ?? {
      uid,
      email,
      country: { id, name },
      active: true,
      type: 'NORMAL',
    };
    return customers.keepProfile(uid, id, change(profile, request.body));
  });

  http.put<{ Querystring: { countryId?: string } }>('/api/z-ave/users', async (request) => {
    const account = await requireCustomer(sandbox, request);
    const { id } = requireCountry(request.query.countryId);
    return customers.keepProfile(account.uid, id, change(requireProfile(account, id), request.body));
  });
}
