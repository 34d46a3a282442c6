/** What the identity service refused, and why. It never carries what was sent: that holds passwords and tokens. */
export class IdentityError extends Error {
  override readonly name = 'IdentityError';

  constructor(
    /** "auth/wrong-password" and its like. */
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
