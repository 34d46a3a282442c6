/*
 * Builds the values with which the forms about the customer, an invoice, a card and a bank
 * transfer start. What isn't known mostly becomes an empty text, which keeps the inputs
 * controlled. The card and the transfer look at the user's record first and then at what was
 * entered in the customer's form; they join the two with `||`, so an empty text in the record
 * gives way as well.
 */
import { type CountryCode, type User } from '@crunvo/records';

import {
  type BillingFormValues,
  type CardFormValues,
  type PseFormValues,
  type UserFormValues,
} from '@/stores/useCheckoutStore';
import {
  getDocumentTypeItemsByCountryCodeUtility,
  getDocumentTypeItemsByMercadoPagoCoUtility,
} from '@/utils/documents';
import { entityTypesItems } from '@/utils/payments';

/** What a form about the customer starts with. */
export const getUserDefaultValuesHelper = (countryCode: CountryCode, user?: User): UserFormValues => ({
  name: user?.name ?? '',
  lastName: user?.lastname ?? '',
  email: user?.email ?? '',
  phone: user?.phone?.number ?? '',
  documentType: user?.documentType || (getDocumentTypeItemsByCountryCodeUtility(countryCode)[0]?.value ?? ''),
  document: user?.document ?? '',
});

/** What a new invoice's form starts with: the customer is taken for who pays. */
export const getDefaultBillingFormValuesHelper = (
  countryCode: CountryCode,
  user?: User,
  address = '',
): BillingFormValues => ({ ...getUserDefaultValuesHelper(countryCode, user), address, default: false });

/**
 * The record spells it `lastname`, the forms `lastName`; each source has to be read by its own
 * spelling.
 */
type Profile = Pick<User, 'name' | 'lastname' | 'document' | 'documentType' | 'email'>;
type EnteredCustomer = Partial<UserFormValues>;
type ProviderDocumentType = { id: string; name: string };

/** There the card provider says which documents a card's holder can have. */
const countriesOfProvider: CountryCode[] = ['CO', 'AR'];

/**
 * Chooses the document type a card form starts with. In the provider's countries `known` is
 * ignored, since the provider has its own list. Elsewhere the first usable known type wins, then
 * the second of the country's holder types, such as RUC in Ecuador.
 */
function getCardDocumentType(
  countryCode: CountryCode,
  known: (string | undefined)[],
  providerDocumentTypes: ProviderDocumentType[] | undefined,
): string {
  const holderTypes = getDocumentTypeItemsByCountryCodeUtility(countryCode, true);
  if (countriesOfProvider.includes(countryCode)) {
    const [first] = getDocumentTypeItemsByMercadoPagoCoUtility(providerDocumentTypes ?? []);
    // The array itself is tested, not its length: an answer without any types gives an empty text
    // and doesn't fall back to the country's list.
    return (providerDocumentTypes ? first : holderTypes[1])?.value ?? '';
  }
  // Venezuela's customers have documents that its cards don't know.
  const isUsable = (type: string | undefined) =>
    type && (countryCode !== 'VE' || holderTypes.some(({ value }) => value === type));
  // The order of `known` is the order of preference: the record, then the entered form. A
  // Venezuelan RIF isn't among the holder types, so it is passed over and OTHER is taken.
  return known.find(isUsable) ?? holderTypes[1]?.value ?? '';
}

/** What a new card's form starts with: the customer is taken for the card's holder. */
export function getCardFormDefaultValuesUtility(
  countryCode: CountryCode,
  user?: Profile,
  userFormValues?: EnteredCustomer,
  providerDocumentTypes?: ProviderDocumentType[],
): CardFormValues {
  // Where the provider decides on the documents, both switches start off.
  const isProvidersCountry = countriesOfProvider.includes(countryCode);
  const name = user?.name || userFormValues?.name || '';
  const lastName = user?.lastname || userFormValues?.lastName || '';
  return {
    cardNumber: '',
    expirationMonth: '',
    expirationYear: '',
    expirationDate: '',
    cvv: '',
    cardType: '',
    cardOwner: `${name} ${lastName}`,
    cardDocument: user?.document || userFormValues?.document || '',
    cardDocumentType: getCardDocumentType(
      countryCode,
      [user?.documentType, userFormValues?.documentType],
      providerDocumentTypes,
    ),
    sameInfoInCard: !isProvidersCountry,
    saveEsitefCard: !isProvidersCountry,
  };
}

/** What a bank transfer's form starts with. */
export const getPseFormDefaultValuesUtility = (
  user?: Profile,
  userFormValues?: EnteredCustomer,
): PseFormValues => ({
  name: user?.name || userFormValues?.name || '',
  lastName: user?.lastname || userFormValues?.lastName || '',
  email: user?.email || userFormValues?.email || '',
  documentType: 'CC',
  document: '',
  financialInstitution: '1040',
  entityType: entityTypesItems[0]?.value ?? '',
});
