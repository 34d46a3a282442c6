/*
 * Sets up the identity service on a sandbox. Routes and pages share one Vouchers, so a key issued
 * by one is found by the other; routes and control share one set of sign-in switches.
 */
import { type Sandbox } from '../server';
import { addIdentityControl } from './control';
import { addIdentityPages } from './pages';
import { addIdentityRoutes } from './routes';
import { SignInMethods } from './signInMethods';
import { Vouchers } from './vouchers';

export { type Account, Identities } from './identities';

/** Signs people in, and stands for Google, Facebook and Apple. */
export function addIdentity(sandbox: Sandbox): void {
  const vouchers = new Vouchers(sandbox.store);
  const methods = new SignInMethods(sandbox.store);
  addIdentityRoutes(sandbox, vouchers, methods);
  addIdentityPages(sandbox, vouchers);
  addIdentityControl(sandbox, methods);
}
