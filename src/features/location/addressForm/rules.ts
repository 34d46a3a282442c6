import {
  type Address,
  type AppParameters,
  type Coordinates,
  type Country,
  type CountryCode,
  type DeliveryAddressFormRules,
  type LivingPlace,
  type LivingPlaceField,
  type SelectedLocation,
} from '@crunvo/records';
import { type TextInput } from 'react-native';

import { CONSTANTS } from '@/config/constants';
import { ARGENTINA, DEFAULT_LOCATIONS } from '@/config/countries';
import countrySettings from '@/config/countrySettings';

const { HOME, WORK, OTHER } = CONSTANTS.SHIPPING_ADDRESS_REFERENCE;

export interface AddressFormValues {
  /** The first line. */
  locationDetails: string;
  /** The second line. */
  secondaryStreet: string;
  /** Of the house. */
  number: string;
  reference: string;
  nickname: string;
  /** The nickname in the customer's own words, while `nickname` is "OTHER". */
  other: string;
  phone: string;
  instructions: string;
}

/** Which lines of an address can be edited and seen. The country's remote parameters go before the app's own. */
export function getDeliveryAddressFormSpecialRules(
  countryCode: CountryCode,
  appParameters: AppParameters | undefined,
): DeliveryAddressFormRules {
  const remote = appParameters?.forms?.deliveryAddressForm;
  const builtIn = countrySettings[countryCode].forms?.deliveryAddressForm;
  return {
    addressLine1: remote?.addressLine1 ?? builtIn?.addressLine1,
    addressLine2: remote?.addressLine2 ?? builtIn?.addressLine2,
  };
}

export function getDefaultNicknameHelper(nickname: string | undefined): string {
  if (!nickname) return HOME;
  return nickname === HOME || nickname === WORK ? nickname : OTHER;
}

const instructionsId = 'instructions';

type Known = Partial<Omit<AddressFormValues, 'other'>> & { livingPlace?: LivingPlace };

/** What the form begins with. Saved addresses come with gaps. */
export function getDefaultValuesHelper(known: Known): AddressFormValues {
  const nickname = getDefaultNicknameHelper(known.nickname);
  const keptInstructions = known.livingPlace?.fields?.find(({ id }) => id === instructionsId)?.value;
  return {
    locationDetails: known.locationDetails ?? '',
    phone: known.phone ?? '',
    reference: known.reference ?? '',
    secondaryStreet: known.secondaryStreet ?? '',
    number: known.number ?? '',
    nickname,
    other: (nickname === OTHER && known.nickname) || '',
    instructions: known.instructions || keptInstructions || '',
  };
}

const buildField = (id: string, label: string, value: string): LivingPlaceField => ({
  id,
  label,
  value,
  rules: { max: 0, min: 0 },
  messages: { max: '0', min: '0' },
});

/** The back end asks for a kind of home; the app uses it to keep the instructions. */
export const getDefaultLivingPlaceHelper = (label = '', instructions = ''): LivingPlace => ({
  id: 1,
  name: '',
  active: 0,
  countryId: 0,
  fields: [
    buildField('additional_data', label, 'Casa'),
    buildField(instructionsId, instructionsId, instructions),
  ],
});

/** What the customer calls the address. */
const getNickname = ({ nickname, other }: AddressFormValues) => (nickname === OTHER ? other : nickname);

/** Argentina's addresses have one line, which the back end wants twice. */
function getSecondLine(values: AddressFormValues, country: Country, isSecondLineShown: boolean): string {
  if (country.code === ARGENTINA.code) return values.locationDetails;
  return isSecondLineShown ? values.secondaryStreet : '';
}

/** What every request says of an address. */
const describe = (
  values: AddressFormValues,
  location: SelectedLocation | undefined,
  country: Country,
  isSecondLineShown: boolean,
) => ({
  livingPlace: getDefaultLivingPlaceHelper(values.locationDetails, values.instructions),
  country: { id: country.id, name: country.name },
  number: values.number ?? location?.streetNumber ?? '',
  nickname: getNickname(values),
  mainStreet: values.locationDetails,
  numberContactAddress: values.phone,
  secondaryStreet: getSecondLine(values, country, isSecondLineShown),
  reference: values.reference,
  validated: true,
});

export const getShippingAddressPostPayloadHelper = (
  values: AddressFormValues,
  location: SelectedLocation,
  country: Country,
  isSecondLineShown: boolean,
): Omit<Address, 'id'> => ({
  ...describe(values, location, country, isSecondLineShown),
  default: true,
  lat: location.lat,
  lng: location.lng,
  city: location.city,
  sector: location.sector,
  zone: location.zone,
});

export const getShippingAddressPutPayloadHelper = (
  values: AddressFormValues,
  location: SelectedLocation | undefined,
  address: Address,
  country: Country,
  isSecondLineShown: boolean,
): Address => ({
  ...describe(values, location, country, isSecondLineShown),
  id: address.id,
  default: false,
  lat: location?.lat ?? address.lat,
  lng: location?.lng ?? address.lng,
});

/** An address that stays on the phone until its customer has an account. */
export const buildLocalAddress = (
  values: AddressFormValues,
  { lat, lng }: Coordinates,
  location: SelectedLocation | undefined,
  country: Country,
  isSecondLineShown: boolean,
): Address => ({
  ...describe(values, location, country, isSecondLineShown),
  ...DEFAULT_LOCATIONS[country.code],
  id: 1,
  createdAt: '',
  default: false,
  lat,
  lng,
  instructions: values.instructions,
  anonymous: true,
});

const countedFields = {
  mainStreet: 'mainStreet',
  secondaryStreet: 'secondaryStreet',
  nickname: 'nickname',
  numberContactAddress: 'phone',
  reference: 'reference',
} as const;

/** By which fields an address differs from the one that is sent, under the names of those who count. */
export const verifyFieldsChangesHelper = (address: Address, sent: Address): string[] =>
  Object.entries(countedFields).flatMap(([field, name]) =>
    address[field as keyof typeof countedFields] === sent[field as keyof typeof countedFields] ? [] : [name],
  );

/** Where each entry registers, so that the form can move on to the next one. */
export const getAddressDefaultRefValuesHelper = (): Record<
  Exclude<keyof AddressFormValues, 'nickname'>,
  TextInput | null
> => ({
  locationDetails: null,
  secondaryStreet: null,
  reference: null,
  instructions: null,
  phone: null,
  number: null,
  other: null,
});
