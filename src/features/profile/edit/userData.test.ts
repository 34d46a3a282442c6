/*
 * Checks how an edited form becomes an update when Chile is the selected country. Each row gives a
 * profile, the typed values, the phone expected in the update and the fields that count as
 * changed.
 */
import { type User } from '@crunvo/records';

import { CHILE } from '@/config/countries';

import { buildUserUpdate, getUpdatedFields } from './userData';

const phone = { countryCode: '+593', countryIsoCode: 'EC', number: '0991234567' };
const chilean = { countryCode: '+56', countryIsoCode: 'CL', number: '912345678' };
const profile: User = { uid: 'ana', name: 'Ana', lastname: 'Mora', phone };
/**
 * The form says lastName where the profile says lastname. These values equal the profile's, so a
 * row changes just what it overrides.
 */
const typed = { name: 'Ana', lastName: 'Mora', phone: phone.number };

test.each([
  ['an untouched number keeps its own country', profile, typed, phone, []],
  ['a new number has the code beside it', profile, { ...typed, phone: chilean.number }, chilean, ['phone']],
  [
    'a profile without a number gets one',
    { ...profile, phone: undefined },
    { ...typed, name: 'Eva', phone: chilean.number },
    chilean,
    ['name', 'phone'],
  ],
])('in Chile, %s', (_name, before, values, expected, fields) => {
  const update = buildUserUpdate(values, before, CHILE);
  expect(update.phone).toEqual(expected);
  expect(getUpdatedFields(before, update)).toEqual(fields);
});
