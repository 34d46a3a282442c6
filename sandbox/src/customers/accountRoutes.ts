import { type PasswordChange, type PasswordErrorBody } from '@crunvo/records';

import { ApiError, forbidden } from '../apiError';
import { listCarts } from '../commerce/carts/ownCarts';
import { type Sandbox } from '../server';
import { requireCustomer } from './callers';

const wrongCredentials = ['auth/wrong-password', 'auth/user-not-found'];

/** What goes through the back end although the identity service keeps the accounts and their passwords. */
export function addAccountRoutes(sandbox: Sandbox): void {
  const { http, documents, identities, customers, devices, inbox, orders, coupons, savedCards } = sandbox;

  async function isPasswordOf(email: unknown, password: unknown): Promise<boolean> {
    try {
      await identities.verifyPassword(String(email), String(password));
      return true;
    } catch (error) {
      if (error instanceof ApiError && wrongCredentials.includes(error.body.code ?? '')) return false;
      throw error;
    }
  }

  /** Checks a password. Who asks doesn't matter: the password is the proof. */
  http.post<{ Body?: { email?: string; password?: string } }>('/api/z-ave/users/signIn', async ({ body }) => {
    if (await isPasswordOf(body?.email, body?.password)) return {};
    throw forbidden('Wrong e-mail or password');
  });

  /** Changes the caller's own password, whatever e-mail the body names. */
  http.post<{ Body?: Partial<PasswordChange> }>('/api/z-ave/users/changePassword', async (request, reply) => {
    const { uid, email } = await requireCustomer(sandbox, request);
    const { currentPassword, password, passwordRewrite } = request.body ?? {};
    const refuse = (status: number, field: keyof PasswordChange, value: string) => {
      const refusal: PasswordErrorBody = { status, message: [{ field, value }] };
      return reply.code(status).send(refusal);
    };
    if (!(await isPasswordOf(email, currentPassword)))
      return refuse(403, 'currentPassword', 'Contraseña incorrecta');
    if (password !== passwordRewrite)
      return refuse(422, 'passwordRewrite', 'Las contraseñas deben coincidir');
    await identities.changePassword(uid, String(password));
    return {};
  });

  /** The customer leaves for good: nothing that is theirs stays, nor the way in. */
  http.delete('/api/z-ave/users/unsubscribe', async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    identities.delete(uid);
    customers.forget(uid);
    devices.forget(uid);
    inbox.forget(uid);
    orders.forget(uid);
    coupons.forget(uid);
    savedCards.forget(uid);
    listCarts(documents, uid).forEach(({ path }) => documents.delete(path));
    return {};
  });
}
