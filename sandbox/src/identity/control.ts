/*
 * Adds two PUT routes that switch sign-in methods and accounts, and two control sections whose
 * buttons call these same routes. Both act on the shared methods and identities, so a section
 * shows what a route last changed.
 */
import { ApiError } from '../apiError';
import { type ControlRow } from '../control/sections';
import { type Sandbox } from '../server';
import { type SignInMethods, signInMethods } from './signInMethods';

interface Switch {
  on: boolean;
}

/** What people and tests can steer about accounts. */
export function addIdentityControl(
  { http, identities, controlSections }: Sandbox,
  methods: SignInMethods,
): void {
  /** Switches a way to sign in off or back on: {"on": false}. */
  http.put<{ Params: { method: string }; Body: Switch }>(
    '/control/sign-in-methods/:method',
    async ({ params, body }, reply) => {
      if (!signInMethods.includes(params.method)) throw new ApiError(404, { message: 'No such method' });
      methods.set(params.method, body.on);
      return reply.code(204).send();
    },
  );
  /** Disables the account of an e-mail or enables it again: {"on": false}. */
  http.put<{ Params: { email: string }; Body: Switch }>(
    '/control/accounts/:email',
    async ({ params, body }, reply) => {
      // Upper and lower case make no difference in this search.
      const account = identities.findByEmail(params.email);
      if (!account) throw new ApiError(404, { message: 'No such account' });
      // The flag is turned round: on false stores isDisabled true.
      identities.change(account.uid, { isDisabled: !body.on });
      return reply.code(204).send();
    },
  );

  // The button sends the opposite of the present state, so a row that is on offers {"on": false}.
  const row = (name: string, path: string, isOn: boolean): ControlRow => ({
    name,
    state: isOn ? 'on' : 'off',
    buttons: [{ label: isOn ? 'Switch off' : 'Switch on', method: 'PUT', path, body: { on: !isOn } }],
  });
  controlSections.add('Ways to sign in', () =>
    signInMethods.map((method) => row(method, `/control/sign-in-methods/${method}`, methods.isOpen(method))),
  );
  // Accounts without an e-mail get no row, since the route finds them by it.
  controlSections.add('Accounts', () =>
    identities.all.flatMap(({ email, isDisabled }) =>
      email ? [row(email, `/control/accounts/${encodeURIComponent(email)}`, !isDisabled)] : [],
    ),
  );
}
