/*
 * Checks the pure helpers that turn an address into form values and form values into request
 * bodies. No rendering or network is needed.
 */
import { type Address, type SelectedLocation } from '@crunvo/records';

import { ARGENTINA, COLOMBIA, ECUADOR } from '@/config/countries';

import {
  getDefaultLivingPlaceHelper,
  getDefaultValuesHelper,
  getDeliveryAddressFormSpecialRules,
  getShippingAddressPostPayloadHelper,
  getShippingAddressPutPayloadHelper,
  verifyFieldsChangesHelper,
} from './rules';

/**
 * `OTHER` with "Abuela" makes "Abuela" the nickname that is sent. `number` is empty on purpose of
 * the check below: the helper falls back to the street number "N34" only for a missing value, so
 * an empty string stays empty.
 */
const typed = {
  locationDetails: 'Amazonas',
  secondaryStreet: 'Azuay',
  number: '',
  reference: 'Casa azul',
  nickname: 'OTHER',
  other: 'Abuela',
  phone: '0991234567',
  instructions: 'Dejar en recepción',
};
const location: SelectedLocation = { lat: -0.18, lng: -78.48, streetNumber: 'N34' };

test.each([
  [undefined, 'HOME', ''],
  ['WORK', 'WORK', ''],
  ['Abuela', 'OTHER', 'Abuela'],
])('an address called %s begins as %s', (nickname, chosen, other) => {
  expect(getDefaultValuesHelper({ nickname })).toMatchObject({ nickname: chosen, other });
});

test('instructions are found wherever an address keeps them', () => {
  const livingPlace = getDefaultLivingPlaceHelper('Amazonas', 'Dejar en recepción');
  expect(getDefaultValuesHelper({ livingPlace, instructions: '' }).instructions).toBe('Dejar en recepción');
});

// The remote parameters mention only the second line, so the first comes from the built-in
// settings of "EC".
test('a country can change one line of the form and keep the other', () => {
  const remote = { forms: { deliveryAddressForm: { addressLine2: { visible: false } } } };
  expect(getDeliveryAddressFormSpecialRules('EC', remote)).toEqual({
    addressLine1: { editable: true },
    addressLine2: { visible: false },
  });
});

// One typed address gives three second lines: what was typed, nothing where the line is hidden,
// and for Argentina the first line again.
test.each([
  ['Ecuador', ECUADOR, true, 'Azuay'],
  ['Colombia', COLOMBIA, false, ''],
  ['Argentina', ARGENTINA, true, 'Amazonas'],
] as const)('the second line of an address in %s', (_name, country, isShown, secondaryStreet) => {
  const created = getShippingAddressPostPayloadHelper(typed, location, country, isShown);
  expect(created).toMatchObject({ lat: -0.18, lng: -78.48, secondaryStreet, number: '' });

  const saved: Address = { ...created, id: 7 };
  const change = { ...typed, nickname: 'HOME' };
  // Without a location the saved coordinates are kept. Only the nickname went from "Abuela" to
  // "HOME", so it alone is reported.
  const sent = getShippingAddressPutPayloadHelper(change, undefined, saved, country, isShown);
  expect(sent).toMatchObject({ id: 7, lat: -0.18, secondaryStreet });
  expect(verifyFieldsChangesHelper(saved, sent)).toEqual(['nickname']);
});
