/*
 * Turns a refusal code into the error that a handler throws. The table of messages is the one list
 * of codes, and the type is derived from it, so a code without a message does not compile.
 */
import { ApiError } from '../apiError';

/**
 * The message reaches the app beside its code, and the password page shows such texts to the
 * customer. Tests look for 'at least 6 characters' there, so rewording can break them.
 */
const messages = {
  'auth/account-exists-with-different-credential': 'This e-mail already signs in another way.',
  'auth/credential-already-in-use': 'Another account already signs in with this.',
  'auth/email-already-in-use': 'Another account already uses this e-mail.',
  'auth/invalid-action-code': 'This link has been used or is too old.',
  'auth/invalid-credential': 'The credential is malformed or too old.',
  'auth/invalid-email': 'This is not the e-mail that was expected.',
  'auth/invalid-phone-number': 'This is not a phone number with its country code.',
  'auth/invalid-verification-code': 'The code is wrong or too old.',
  'auth/no-such-provider': 'The account does not sign in this way.',
  'auth/operation-not-allowed': 'This way to sign in is switched off.',
  'auth/provider-already-linked': 'The account already signs in this way.',
  'auth/too-many-requests': 'Too many attempts failed. Try again later.',
  'auth/unauthorized-continue-uri': 'The address does not lead back to the app.',
  'auth/user-disabled': 'The account is disabled.',
  'auth/user-not-found': 'There is no such account.',
  'auth/user-token-expired': 'The session is over. Sign in again.',
  'auth/weak-password': 'The password needs at least 6 characters.',
  'auth/wrong-password': 'The password is wrong.',
} as const;

/**
 * Follows the keys of the table: adding an entry there is enough to allow a new code.
 */
export type RefusalCode = keyof typeof messages;

/** How the identity service says no: {code: "auth/...", message}. */
export const refusal = (code: RefusalCode) =>
  new ApiError(code === 'auth/too-many-requests' ? 429 : 400, { code, message: messages[code] });
