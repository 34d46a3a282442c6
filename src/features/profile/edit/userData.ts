import { type Country, type User, type UserRequest } from '@crunvo/records';

import { countriesPhoneCodes } from '@/utils/phones';

export interface UserData {
  name: string;
  lastName: string;
  /** As it is dialled within the country. */
  phone: string;
}

export const getDefaultUserDataHelper = (profile?: User): UserData => ({
  name: profile?.name ?? '',
  lastName: profile?.lastname ?? '',
  phone: profile?.phone?.number ?? '',
});

/** A number that was left alone keeps its own country; a new one belongs to the code that stood beside it. */
export function buildUserUpdate(
  { name, lastName, phone: number }: UserData,
  profile: User | undefined,
  { id, code }: Country,
): UserRequest {
  const phone =
    number === profile?.phone?.number
      ? profile.phone
      : { number, countryCode: countriesPhoneCodes[code].phoneCode, countryIsoCode: code };
  return { name, lastname: lastName, phone, country: { id } };
}

/** What a change touches, as analytics name it. */
export const getUpdatedFields = (before: UserRequest | User = {}, after: UserRequest = {}): string[] => [
  ...(before.name === after.name ? [] : ['name']),
  ...(before.lastname === after.lastname ? [] : ['lastname']),
  ...(before.phone?.number === after.phone?.number ? [] : ['phone']),
];
