import { type Section, type Store } from '../store';
import { providers } from './providers';
import { refusal } from './refusal';

export const signInMethods = ['anonymous', 'password', 'emailLink', 'phone', ...Object.keys(providers)];

/** Which ways to sign in are switched on: all of them, until somebody closes one on the control page. */
export class SignInMethods {
  private readonly closed: Section<{ methods: string[] }>;

  constructor(private readonly store: Store) {
    this.closed = store.section('closedSignInMethods', () => ({ methods: [] }));
  }

  isOpen(method: string): boolean {
    return !this.closed.value.methods.includes(method);
  }

  requireOpen(method: string): void {
    if (!this.isOpen(method)) throw refusal('auth/operation-not-allowed');
  }

  set(method: string, isOpen: boolean): void {
    const others = this.closed.value.methods.filter((closed) => closed !== method);
    this.closed.value.methods = isOpen ? others : [...others, method];
    this.store.save();
  }
}
