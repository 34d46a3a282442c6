/*
 * Runs the address list inside the app's navigation, with a signed-up customer and saved
 * addresses, and works it by pressing what is on screen. `phone` supplies the cache, the accounts
 * and the faults on demand, while the cart check is mocked so that each test decides its outcome.
 * Results are read in three places: the selected address in the store, the default address at the
 * back end, and the names of the open screens.
 */
import 'react-native-gesture-handler/jestSetup';

import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ReactTestInstance } from 'react-test-renderer';

import { ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { type ComingFrom } from '@/navigation/routes';
import { liveAt } from '@/services/addresses/liveAt.fixture';
import { fetchShippingAddress, postShippingAddress } from '@/services/addresses/requests';
import { setUpPhone } from '@/services/phone.fixture';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { validateShoppingCartUtility } from '@/utils/cart';
import { ReadableError } from '@/utils/failures';

import { AddressListScreen } from './AddressList';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// A string as the module renders as a plain host element, so no native animation is needed.
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
// Every function of the module becomes a mock without a result; `beforeEach` gives the cart check
// one. `ReadableError` comes from another module and stays real.
jest.mock('@/utils/cart');

jest.mock('@/components/global/RowMenu', () =>
  jest.requireActual('@/components/global/RowMenu/openMenu.fixture'),
);

const phone = setUpPhone();

const save = (nickname: string, isDefault = false) =>
  postShippingAddress(liveAt(`Calle ${nickname}`, { nickname, default: isDefault }));

/**
 * `ProductDetail` is opened first so that there is a screen to return to; `before` names exactly
 * that stack.
 */
function openList(comingFrom: ComingFrom) {
  openApp({ screens: { AddressList: AddressListScreen }, cache: phone.getCache() });
  go('ProductDetail');
  go('AddressList', { comingFrom });
}

/** A customer who orders to their mother's, and has a friend's address, too. */
async function open(comingFrom: ComingFrom) {
  await phone.signUp('ana@example.com');
  // Mamá's address is both the default at the back end and the selected one on the phone, so a
  // later change to either can be seen. Leo's is neither.
  useShippingAddressStore.setState({ selectedShippingAddress: await save('Mamá', true) });
  await save('Leo');
  openList(comingFrom);
  await screen.findByText('Leo');
}

/** Where the customer has come from. */
const before = 'TabNavigator > ProductDetail';
/**
 * The selection is read from the phone and the default from the back end, because a choice has to
 * reach both.
 */
const getSelected = () => useShippingAddressStore.getState().selectedShippingAddress?.nickname;
const getDefault = async () => (await fetchShippingAddress(ECUADOR.id)).find((address) => address.default);

/**
 * The accessible name joins nickname and street, and `save` derives the street from the nickname:
 * "Leo, Calle Leo".
 */
const getRow = (name: string) => screen.getByRole('radio', { name: `${name}, Calle ${name}` });
const getConfirm = () => screen.getByRole('button', { name: t('common.confirm') });
/**
 * Both presses come without a wait between them, like an impatient double tap, which must have the
 * effect of one.
 */
const pressTwice = (button: ReactTestInstance) => {
  fireEvent.press(button);
  fireEvent.press(button);
};
/** Mamá's address comes first. */
const remove = (index: number) =>
  pressTwice(screen.getAllByRole('button', { name: t('common.delete') })[index]!);

beforeEach(() => {
  // The reset also drops call counts and any unused one-time results, so no test inherits
  // another's refusal. By default the cart is accepted.
  jest.mocked(validateShoppingCartUtility).mockReset().mockResolvedValue();
});

test('an order goes to another address once the cart can be delivered there', async () => {
  await open('Checkout');
  fireEvent.press(getRow('Leo'));
  // Refuses only the next check; the one after it falls back to the accepting default.
  jest.mocked(validateShoppingCartUtility).mockRejectedValueOnce(new ReadableError('Closed'));
  pressTwice(getConfirm());
  expect(await screen.findByText('Closed')).toBeTruthy();
  // The button has to be enabled again first, or the second attempt would press a disabled button
  // and do nothing.
  await waitFor(() => expect(getConfirm()).toBeEnabled());
  expect(getSelected()).toBe('Mamá');

  pressTwice(getConfirm());
  await waitFor(() => expect(getOpenScreens()).toBe(before));
  expect(getSelected()).toBe('Leo');
  // Four presses in two pairs make two checks, which shows that the second press of each pair was
  // ignored.
  expect(validateShoppingCartUtility).toHaveBeenCalledTimes(2);
  await waitFor(async () => expect(await getDefault()).toMatchObject({ nickname: 'Leo' }));
});

test('whoever goes back while the cart is looked at keeps their address', async () => {
  // Keeps the check open until the test calls `accept`, so that going back surely happens while it
  // is pending.
  let accept = () => {};
  jest
    .mocked(validateShoppingCartUtility)
    .mockReturnValue(new Promise<void>((resolve) => (accept = resolve)));
  await open('Checkout');
  fireEvent.press(getRow('Leo'));
  fireEvent.press(getConfirm());
  fireEvent.press(screen.getByRole('button', { name: t('common.goBack') }));
  accept();
  // All late work has to finish before the selection is read; otherwise the test would pass before
  // a wrong change could happen.
  await phone.waitForQuiet();
  expect(getSelected()).toBe('Mamá');
});

test('a deleted address can no longer be confirmed', async () => {
  await open('Checkout');
  fireEvent.press(getRow('Leo'));
  remove(1);
  expect(await screen.findByText(t('shippingAddress.deleteSuccess'))).toBeTruthy();
  // Once the selected address is gone, the remaining one becomes checked. Deleting that one as
  // well, now at index 0, leaves no selection and no confirm button.
  await waitFor(() => expect(getRow('Mamá')).toBeChecked());
  remove(0);
  expect(await screen.findByText(t('profile.emptyAddress').toUpperCase())).toBeTruthy();
  expect(getSelected()).toBeUndefined();
  expect(screen.queryByRole('button', { name: t('common.confirm') })).toBeNull();
});

test('a list that does not come can be asked for again', async () => {
  await phone.signUp('ana@example.com');
  await save('Mamá');
  // Four requests to this path fail, which brings up the retry button; the fetch after it
  // succeeds.
  await phone.demandFault({ kind: 'status', status: 500, path: '/api/z-ave/shipping-address', times: 4 });
  openList('Profile');
  fireEvent.press(await screen.findByRole('button', { name: t('retry') }));
  expect(await screen.findByText('Mamá')).toBeTruthy();
});

test('an address that the back end keeps is back in the list', async () => {
  await open('Profile');
  // The fault is limited to DELETE, so fetching the list still works and Leo can reappear.
  await phone.demandFault({ kind: 'status', status: 500, method: 'DELETE' });
  remove(1);
  expect(await screen.findByText(t('shippingAddress.deleteFail'))).toBeTruthy();
  expect(await screen.findByText('Leo')).toBeTruthy();
});

test('a tap on the way to the menu is enough to choose an address', async () => {
  await open('CategoriesHome');
  pressTwice(getRow('Leo'));
  // The selection and the closed screen are expected at once, without a confirm button. Only the
  // default has to be waited for, as it is asked from the back end.
  expect(getSelected()).toBe('Leo');
  expect(getOpenScreens()).toBe(before);
  await waitFor(async () => expect(await getDefault()).toMatchObject({ nickname: 'Leo' }));
});
