import { t, type TextKey } from '@/i18n';
import { ReadableError } from '@/utils/failures';

/** An error of the identity service or of a provider; those of the back end and of our own have no code. */
export interface Failure {
  code?: string;
  message: string;
}

type Texts = Partial<Record<string, TextKey>>;

const explain = ({ code = '', message }: Failure, texts: Texts): string => {
  const key = texts[code];
  return key ? t(key) : message;
};

const identityTexts: Texts = {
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
  'auth/invalid-verification-code': 'errors.firebase.auth.invalidVerificationCode',
  'auth/credential-already-in-use': 'errors.firebase.auth.credentialAlreadyInUse',
};

/** What the customer reads when the identity service, or the back end's check before it, says no. */
export function getFirebaseAuthErrorUtility(failure: Failure): string {
  const isWrongPassword = !failure.code && failure.message.includes('Request failed with status code 403');
  return isWrongPassword ? t('errors.incorrectCredential') : explain(failure, identityTexts);
}

export const getGoogleAuthErrorUtility = (failure: Failure): string =>
  explain(failure, {
    cancelled: 'errors.google.canceled',
    unavailable: 'errors.google.playServicesNotAvailable',
    inProgress: 'errors.google.inProgress',
    signInRequired: 'errors.google.signInRequired',
  });

export const getFacebookAuthErrorUtility = ({ message }: Failure): string => message;

const appleTexts: Texts = {
  cancelled: 'errors.apple.canceled',
  failed: 'errors.apple.failed',
  invalidResponse: 'errors.apple.invalid',
  unavailable: 'errors.apple.notHandled',
  unknown: 'errors.apple.unknown',
};

export const getAppleAuthError = (failure: Failure): string =>
  failure.code && !appleTexts[failure.code] ? t('errors.generic') : explain(failure, appleTexts);

/** The same operation, whose failure reads as the customer should see it. */
export const inWords =
  <Args extends unknown[], Result>(
    operation: (...args: Args) => Promise<Result>,
    toText: (failure: Failure) => string = getFirebaseAuthErrorUtility,
  ) =>
  async (...args: Args): Promise<Result> => {
    try {
      return await operation(...args);
    } catch (failure) {
      throw new ReadableError(toText(failure as Failure));
    }
  };
