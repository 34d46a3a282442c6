import { t, type TextKey } from '@/i18n';
import { errorTexts } from '@/platform/identity/errorTexts';
import { ReadableError } from '@/utils/failures';

/** An error of the identity service or of a provider; those of the back end and of our own have no code. */
export interface Failure {
  code?: string;
  message: string;
}

const explain = ({ code = '', message }: Failure, texts: Partial<Record<string, TextKey>>): string => {
  const key = texts[code];
  return key ? t(key) : message;
};

/** What the customer reads when the identity service, or the back end's check before it, says no. */
export function getFirebaseAuthErrorUtility(failure: Failure): string {
  const isWrongPassword = !failure.code && failure.message.includes('Request failed with status code 403');
  return isWrongPassword ? t('errors.incorrectCredential') : explain(failure, errorTexts.identity);
}

export const getGoogleAuthErrorUtility = (failure: Failure): string => explain(failure, errorTexts.google);

export const getFacebookAuthErrorUtility = ({ message }: Failure): string => message;

export const getAppleAuthError = (failure: Failure): string =>
  failure.code && !Object.hasOwn(errorTexts.apple, failure.code)
    ? t('errors.generic')
    : explain(failure, errorTexts.apple);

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
      throw new ReadableError(toText(failure as Failure), { cause: failure });
    }
  };
