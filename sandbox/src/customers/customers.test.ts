/*
 * Plays registered customers against the back end: profiles, addresses, billing data, passwords
 * and leaving for good. Registering creates an account in the sandbox's identity service and
 * returns a function that sends requests with that customer's token, so two customers can act side
 * by side in one test. Expectations mostly read the answers; where HTTP can't show the result,
 * they look into the sandbox itself. The sandbox is rebuilt for each test, so the same mail
 * address can be registered again.
 */
import { type Address, type BillingData, type User, type UserRequest } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../server';

const password = 'Papas#2026';
const users = '/api/z-ave/users';
const addresses = '/api/z-ave/shipping-address';
const billing = '/api/z-ave/billing-data';

let sandbox: Sandbox;
beforeEach(async () => (sandbox = await buildSandbox()));
afterEach(() => sandbox.http.close());

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A registered customer: asks the back end with their own token. */
async function register(email: string) {
  const account = await sandbox.identities.register(email, password);
  const authorization = `Bearer ${await sandbox.tokens.issue(account, 3600)}`;
  return {
    uid: account.uid,
    // The answer is parsed in every case, so this suits only routes that reply with JSON, even if
    // it is just an empty object.
    ask: async <Reply>(method: Method, url: string, payload?: object) => {
      const reply = await sandbox.http.inject({ method, url, payload, headers: { authorization } });
      return { status: reply.statusCode, body: reply.json<Reply>() };
    },
  };
}

type Customer = Awaited<ReturnType<typeof register>>;

const phone = { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' };
const profile = { name: 'Ana', lastname: 'Mora', phone, country: { id: 1 } } satisfies UserRequest;
const home = {
  mainStreet: 'Av. Amazonas 123',
  nickname: 'HOME',
  lat: -0.18,
  lng: -78.48,
  country: { id: 1, name: 'ECUADOR' },
  default: false,
};
/**
 * A default from the start, unlike the address above. The test on defaults uses both records and
 * therefore sets the flag itself where it matters.
 */
const invoiceTo = {
  name: 'Ana Mora',
  email: 'ana@example.com',
  phone: phone.number,
  documentType: 'CI',
  document: '1712345678',
  country: { id: 1, name: 'ECUADOR' },
  default: true,
};

test('a profile belongs to one country and to whoever the token names', async () => {
  const ana = await register('ana@example.com');
  const leo = await register('leo@example.com');
  // The body claims to be Leo. The answers below show that the uid and e-mail are taken from the
  // token's account instead.
  await ana.ask('POST', users, { ...profile, uid: leo.uid, email: 'leo@example.com' });

  expect((await ana.ask('GET', `${users}?countryId=1`)).body).toMatchObject({
    uid: ana.uid,
    email: 'ana@example.com',
    name: 'Ana',
  });
  // Ana has no profile in country 3 and Leo has none at all, so both get the same 404, naming
  // their own uid.
  for (const [who, country] of [
    [ana, 3],
    [leo, 1],
  ] as const)
    expect(await who.ask('GET', `${users}?countryId=${country}`)).toEqual({
      status: 404,
      body: { status: 404, error: `No user for uid: ${who.uid}` },
    });
});

// The client can't know whether a request without an answer was carried out, so it must be able to
// repeat it: the same `idInt` shows that the profile was replaced, not doubled.
test('a profile sent again after a lost answer stays one profile', async () => {
  const ana = await register('ana@example.com');
  const first = await ana.ask<User>('POST', users, profile);
  const second = await ana.ask<User>('POST', users, { ...profile, name: 'Anita' });
  expect(second).toMatchObject({ status: 200, body: { idInt: first.body.idInt, name: 'Anita' } });
});

test('a change keeps the rest; only a new number loses its verification', async () => {
  const ana = await register('ana@example.com');
  const change = async (changes: UserRequest) =>
    (await ana.ask<User>('PUT', `${users}?countryId=1`, changes)).body;
  await ana.ask('POST', users, profile);
  await change({ phoneVerification: true });

  // The phone arrives as a new object parsed from JSON, yet it keeps its verification because its
  // content is unchanged.
  expect(await change({ name: 'Anita', phone })).toMatchObject({ lastname: 'Mora', phoneVerification: true });
  expect(await change({ phone: { ...phone, number: '0997654321' } })).toMatchObject({
    name: 'Anita',
    phoneVerification: false,
  });
});

test('a refused policy counts as answered, and the next answers leave the others alone', async () => {
  const ana = await register('ana@example.com');
  const choose = (id: number, isActive: boolean) => ({ privacyPolicies: [{ id, isActive }] });
  // A refusal is stored as `status: false` rather than left out, so it can be told apart from a
  // policy never answered.
  await ana.ask('POST', users, { ...profile, ...choose(1, false) });
  const { body } = await ana.ask<User>('PUT', `${users}?countryId=1`, choose(2, true));
  // Policies are sent with `id` and `isActive` but come back as `privacyPolicyId` and `status`.
  expect(body.privacyPolicies).toEqual([
    { privacyPolicyId: 1, status: false },
    { privacyPolicyId: 2, status: true },
  ]);
});

test.each([
  ['addresses', addresses, home],
  ['billing data', billing, invoiceTo],
])('there is always exactly one default among the %s of a country', async (_name, path, record) => {
  const ana = await register('ana@example.com');
  const add = async (details: object) =>
    (await ana.ask<Address | BillingData>('POST', path, { ...record, ...details })).body.id;
  // Returns the ids of all defaults, so that none at all and two at once would both fail the
  // comparisons.
  const defaults = async (country = 1) =>
    (await ana.ask<{ data: Address[] }>('GET', `${path}?countryId=${country}`)).body.data
      .filter((item) => item.default)
      .map(({ id }) => id);

  // A record in country 3 stands by throughout, to show at the end that defaults are settled for
  // each country on its own.
  const elsewhere = await add({ country: { id: 3 } });
  const first = await add({ default: false });
  // Sent with `default: false`, but as the only record of its country it becomes the default
  // nevertheless.
  expect(await defaults()).toEqual([first]);
  const second = await add({ default: true });
  expect(await defaults()).toEqual([second]);
  await ana.ask('PUT', `${path}/${second}`, { default: false });
  // Taking the flag away from the present default has no effect; only naming another one moves it,
  // as the next step does.
  expect(await defaults()).toEqual([second]);
  await ana.ask('PUT', `${path}/${first}`, { default: true });
  expect(await defaults()).toEqual([first]);
  await ana.ask('DELETE', `${path}/${first}`, {});
  // With the first one gone, the remaining record of country 1 takes over the default.
  expect(await defaults()).toEqual([second]);
  expect(await defaults(3)).toEqual([elsewhere]);
});

test('what another customer keeps can be neither seen, nor changed, nor removed', async () => {
  const ana = await register('ana@example.com');
  const leo = await register('leo@example.com');
  const { id } = (await ana.ask<Address>('POST', addresses, home)).body;

  // Somebody else's record answers 404, just like one that doesn't exist, so the reply doesn't
  // reveal that the id is in use.
  expect((await leo.ask('PUT', `${addresses}/${id}`, { nickname: 'Mine' })).status).toBe(404);
  expect((await leo.ask('DELETE', `${addresses}/${id}`, {})).status).toBe(404);
  expect((await leo.ask('GET', `${addresses}?countryId=1`)).body).toEqual({ data: [] });
  expect((await ana.ask('GET', `${addresses}?countryId=1`)).body).toMatchObject({
    data: [{ id, nickname: 'HOME' }],
  });
});

// The expected fields stand in the order of the warnings, since arrays are matched by position and
// length. An undefined `lat` vanishes when the payload becomes JSON, and a street of one blank
// counts as missing.
test.each<[string, string, object, string[]]>([
  ['a document from no province', billing, { ...invoiceTo, document: '9912345678' }, ['document']],
  ['a mail address and a phone', billing, { ...invoiceTo, email: 'ana', phone: 'x' }, ['email', 'phone']],
  ['an address at no place', addresses, { ...home, lat: undefined, mainStreet: ' ' }, ['mainStreet', 'lat']],
  ['an unknown country', addresses, { ...home, country: { id: 9 } }, ['country']],
  ['a profile without names', users, { country: { id: 1 } }, ['name', 'lastname']],
])('%s: refused with a message for each field', async (_name, path, record, fields) => {
  const ana = await register('ana@example.com');
  expect(await ana.ask('POST', path, record)).toMatchObject({
    status: 422,
    body: { code: '422', warning: fields.map((field) => ({ field, value: expect.any(String) })) },
  });
});

describe('passwords are those of the identity service', () => {
  // `who` only supplies the connection and its token; the address and password in the body decide
  // the outcome.
  const signIn = (who: Customer, secret: string, email = 'ana@example.com') =>
    who.ask('POST', `${users}/signIn`, { email, password: secret });
  const changePassword = (
    who: Customer,
    currentPassword: string,
    password: string,
    passwordRewrite: string,
  ) => who.ask('POST', `${users}/changePassword`, { currentPassword, password, passwordRewrite });

  test('a wrong one and an unknown address are refused alike', async () => {
    const ana = await register('ana@example.com');
    expect((await signIn(ana, password)).status).toBe(200);
    const wrong = await signIn(ana, 'wrong');
    expect(wrong.status).toBe(403);
    // Compares status and body as a whole, so the answer can't tell whether the address or the
    // password was wrong.
    expect(await signIn(ana, password, 'nobody@example.com')).toEqual(wrong);
  });

  test('a change needs the current one and counts everywhere', async () => {
    const ana = await register('ana@example.com');
    expect(await changePassword(ana, 'wrong', 'Nuevas#2026', 'Nuevas#2026')).toMatchObject({
      status: 403,
      body: { message: [{ field: 'currentPassword' }] },
    });
    // The repetition differs in its last digit, 2027 instead of 2026. The sign-in that follows
    // proves that a refused change leaves the old password in force.
    expect(await changePassword(ana, password, 'Nuevas#2026', 'Nuevas#2027')).toMatchObject({ status: 422 });
    expect((await signIn(ana, password)).status).toBe(200);

    expect((await changePassword(ana, password, 'Nuevas#2026', 'Nuevas#2026')).status).toBe(200);
    expect((await signIn(ana, password)).status).toBe(403);
    // Asks the identity service directly, to show that the new password isn't merely known to the
    // back end's own route.
    await expect(sandbox.identities.verifyPassword('ana@example.com', 'Nuevas#2026')).resolves.toBeDefined();
  });
});

test('whoever leaves takes everything along, and an old token opens nothing', async () => {
  const ana = await register('ana@example.com');
  await ana.ask('POST', users, profile);
  await ana.ask('POST', addresses, home);
  expect((await ana.ask('DELETE', `${users}/unsubscribe`)).status).toBe(200);
  // The token was issued for 3600 seconds and hasn't run out; it is turned away because its
  // account no longer exists.
  expect((await ana.ask('POST', users, profile)).status).toBe(401);
  expect(sandbox.identities.findByEmail('ana@example.com')).toBeUndefined();
  // From here on the customer's own token is useless, so the leftovers are looked up in the
  // sandbox without HTTP.
  expect(sandbox.customers.profileOf(ana.uid, 1)).toBeUndefined();
  expect(sandbox.customers.addresses.list(ana.uid, 1)).toEqual([]);
});
