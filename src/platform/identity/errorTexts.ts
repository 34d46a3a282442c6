import { type TextKey } from '@/i18n';

/** What customers read when the identity service or a provider says no, by its code. */
export const errorTexts = {
  identity: {
    'auth/wrong-password': 'errors.firebase.auth.wrongPassword',
    'auth/user-not-found': 'errors.firebase.auth.userNotFound',
    'auth/too-many-requests': 'errors.firebase.auth.tooManyRequests',
    'auth/email-already-in-use': 'errors.firebase.auth.emailAlreadyInUse',
    'auth/network-request-failed': 'errors.firebase.auth.networkRequestFailed',
    'auth/operation-not-allowed': 'errors.firebase.auth.operationNotAllowed',
    'auth/invalid-action-code': 'errors.firebase.auth.invalidActionCode',
    'auth/account-exists-with-different-credential':
      'errors.firebase.auth.accountExistsWithDifferentCredential',
    'auth/user-disabled': 'errors.firebase.auth.userDisabled',
    'auth/invalid-email': 'errors.firebase.auth.invalidEmail',
    'auth/weak-password': 'errors.firebase.auth.weakPassword',
    'auth/provider-already-linked': 'errors.firebase.auth.alreadyLinked',
    'auth/invalid-phone-number': 'errors.phone',
    'auth/invalid-verification-code': 'errors.firebase.auth.invalidVerificationCode',
    'auth/credential-already-in-use': 'errors.firebase.auth.credentialAlreadyInUse',
  },
  apple: {
    cancelled: 'errors.apple.canceled',
    failed: 'errors.apple.failed',
    invalidResponse: 'errors.apple.invalid',
    unavailable: 'errors.apple.notHandled',
    unknown: 'errors.apple.unknown',
  },
  google: {
    cancelled: 'errors.google.canceled',
    /** Nothing on this device can show the sign-in: no Play services, or a blocked window. */
    unavailable: 'errors.google.playServicesNotAvailable',
    inProgress: 'errors.google.inProgress',
    signInRequired: 'errors.google.signInRequired',
  },
} satisfies Record<string, Record<string, TextKey>>;
