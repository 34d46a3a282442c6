import { braze } from '@/platform/eventSinks';
import { getCurrentUser } from '@/platform/identity';
import { globalCountryCode } from '@/utils/money';

import { safely } from '../safely';

const servedCountries = ['EC', 'CO', 'AR', 'CL'];

export const checkActiveBrazeHelper = (countryCode: string | undefined): boolean =>
  servedCountries.includes(countryCode ?? '');

/** Braze knows registered customers of the countries that it serves; of all others it hears nothing. */
export const executeBrazeEvent = safely((call: () => void) => {
  if (getCurrentUser()?.isAnonymous) {
    console.warn(
      'Current user is anonymous. In CRUNVO APP, Braze authentication and analytics features are not available to anonymous users.',
    );
  } else if (checkActiveBrazeHelper(globalCountryCode)) {
    call();
  }
});

/** A function that tells Braze of one thing a customer does. */
export const brazeEvent =
  <Args extends unknown[] = []>(name: string, describe?: (...args: Args) => object) =>
  (...args: Args): void =>
    executeBrazeEvent(() => braze.logCustomEvent(name, describe?.(...args)));
