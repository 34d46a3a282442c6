import { type CountryCode, type PaymentMethod, type PaymentProvider } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';

const localMethods = ['DATAPHONE', 'PSE'];
const countriesOfLocalMethods: CountryCode[] = ['CO', 'EC', 'VE'];

/** What the vendor's methods come to in a country. */
export const getMethodsOfCountry = (methods: PaymentMethod[], countryCode: CountryCode): PaymentMethod[] =>
  countriesOfLocalMethods.includes(countryCode)
    ? methods
    : methods.filter(({ name }) => !localMethods.includes(name));

/** What this customer can choose among them: Venezuela's cards are for those with an account. */
export const getOfferedMethods = (
  methods: PaymentMethod[],
  countryCode: CountryCode,
  isAnonymous: boolean,
): PaymentMethod[] =>
  getMethodsOfCountry(methods, countryCode).filter(
    ({ id }) => !(countryCode === 'VE' && isAnonymous && id === PaymentMethodId.CARD_ID),
  );

/** Who charges cards here. */
export const getProviders = (methods: PaymentMethod[]): PaymentProvider[] =>
  methods.find(({ id }) => id === PaymentMethodId.CARD_ID)?.methods ?? [];
