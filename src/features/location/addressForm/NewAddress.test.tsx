/*
 * Runs the address form inside the app and checks what is saved, where, and which screen is open
 * afterwards. The tests cover a form without a point, a customer without an account whose address
 * stays in the store, and one with an account whose address goes to the service. Each enters
 * through open, finds fields by their translated labels and presses save. Stores outlive a single
 * test, so beforeEach clears the addresses, the place, the cart and the checkout values.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { COLOMBIA } from '@/config/countries';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { type Routes } from '@/navigation/routes';
import { fetchShippingAddress } from '@/services/addresses/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { postUser } from '@/services/users/requests';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { validateShoppingCartUtility } from '@/utils/cart';
import { ReadableError } from '@/utils/failures';

import { serveAt } from '../map/serveAt';
import { AddAddress } from './NewAddress';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.mock('@/utils/cart');
jest.mock('@/platform/places/map', () => ({ MapView: () => null, pinSize: {} }));

const phone = setUpPhone();

const carolina = { lat: -0.18, lng: -78.48, place: 'Amazonas', formattedAddress: 'Amazonas' };
/**
 * What is open once the form has closed again: open goes to ProductDetail before it goes to the
 * form.
 */
const before = 'TabNavigator > ProductDetail';

async function open(params: Routes['NewAddress']) {
  openApp({ screens: { NewAddress: AddAddress }, cache: phone.getCache() });
  go('ProductDetail');
  go('NewAddress', params);
  // Nobody presses anything before the app can show a message.
  await screen.findByTestId('toastAnimatedContainer', { includeHiddenElements: true });
}
const getField = (label: Parameters<typeof t>[0]) => screen.getByLabelText(t(label));
const type = (label: Parameters<typeof t>[0], text: string) => fireEvent.changeText(getField(label), text);
/**
 * Waits until the button is enabled, because a press on a disabled one does nothing and the test
 * would fail only later, at a less telling place.
 */
const save = async () => {
  const button = screen.getByRole('button', { name: t('common.saveAddress') });
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
};
/**
 * Fills the three fields that are still missing when street and phone are known.
 */
const fillIn = () => {
  type('common.secondaryStreet', 'Azuay');
  type('shippingAddress.homeNumber', 'N34');
  type('common.reference', 'Casa azul');
};
const { getState: getAddresses } = useShippingAddressStore;

beforeEach(() => {
  // The reset also drops a rejection that an earlier test left unused; after it the cart counts as
  // valid unless a test says otherwise.
  jest.mocked(validateShoppingCartUtility).mockReset().mockResolvedValue();
  useShippingAddressStore.getState().reset();
  useGeoStore.getState().reset();
  useShoppingCartStore.setState({ shoppingCart: undefined });
  useCheckoutStore.setState({ userFormValues: undefined });
});

const fromCheckout = { comingFrom: 'Checkout', shouldGoBack: true } as const;

test('without a point nothing is saved, and the customer reads why', async () => {
  await phone.enterAnonymously();
  await open(fromCheckout);
  // A typed street is no point: the place was reset before the test and none is set here, so the
  // save must be refused.
  type('common.locationDetails', 'Amazonas');
  type('common.phone', '0991234567');
  fillIn();
  await save();
  expect(await screen.findByText(t('errors.selectALocation'))).toBeTruthy();
  expect(getAddresses().anonymousShippingAddress).toBeUndefined();
});

test('without an account an address stays on the phone, and is taken up again at the same place', async () => {
  await phone.enterAnonymously();
  useGeoStore.getState().setSelectedLocation(carolina);
  useCheckoutStore.setState({ userFormValues: { phone: '0991234567' } as never });
  useShoppingCartStore.setState({ shoppingCart: {} as never });
  await open(fromCheckout);
  // Whoever is known sees at once what is missing.
  expect(await screen.findAllByText(t('errors.requiredField'))).toHaveLength(3);
  fillIn();
  // Refuses only the next check. The second save meets the default from beforeEach and goes
  // through.
  jest.mocked(validateShoppingCartUtility).mockRejectedValueOnce(new ReadableError('Closed'));
  await save();
  expect(await screen.findByText('Closed')).toBeTruthy();
  // The message alone would not show that the refused address was kept out of the store.
  expect(getAddresses().anonymousShippingAddress).toBeUndefined();

  await save();
  await waitFor(() => expect(getOpenScreens()).toBe(before));
  expect(getAddresses().selectedShippingAddress).toMatchObject({
    mainStreet: 'Amazonas',
    secondaryStreet: 'Azuay',
    anonymous: true,
  });

  // Whoever only confirms the place on the map has chosen no address, but typed one.
  act(() => serveAt(useGeoStore.getState().pointOnMap!));
  go('NewAddress', fromCheckout);
  // Nothing has been typed since the form opened anew, so both values come from the address saved
  // before.
  expect(getField('common.reference').props.value).toBe('Casa azul');
  expect(getField('common.locationDetails').props.value).toBe('Amazonas');
});

test('a town is no street: the customer types it, and a profile that comes late adds only their phone', async () => {
  await phone.signUp('ana@example.com');
  useCountriesStore.getState().setSelectedCountry(COLOMBIA);
  const number = { countryCode: '+57', countryIsoCode: 'CO', number: '3001234567' };
  await postUser({ name: 'Ana', lastname: 'Mora', phone: number, country: COLOMBIA });
  // Holds the profile back for half a second, so that it arrives after the form is open and can
  // meet fields that are already typed.
  await phone.demandFault({ kind: 'slow', milliseconds: 500, path: '/api/z-ave/users' });
  const estate = { lat: 4.63, lng: -74.085, place: 'Bogotá', formattedAddress: 'Bogotá' };
  await open({
    method: 'POST',
    location: { ...estate, isStreetUnknown: true },
    canSetLocationAndShipping: false,
  });

  // The location does carry a place, Bogotá, but isStreetUnknown keeps it out of the street field.
  expect(getField('common.locationDetails').props.value).toBe('');
  type('common.locationDetails', 'Los Ceibos');
  type('shippingAddress.homeNumber', '12');
  type('common.reference', 'Portón verde');
  // Once the number is there, the profile has arrived. The street and reference found in the
  // service at the end show that it did not overwrite them.
  await waitFor(() => expect(getField('common.phone').props.value).toBe('3001234567'));
  await save();
  await waitFor(() => expect(getOpenScreens()).toBe('Home'));
  expect(await fetchShippingAddress(COLOMBIA.id)).toMatchObject([
    { mainStreet: 'Los Ceibos', reference: 'Portón verde' },
  ]);
  // With canSetLocationAndShipping false, the address is saved without becoming the selected one.
  expect(getAddresses().selectedShippingAddress).toBeUndefined();
});
