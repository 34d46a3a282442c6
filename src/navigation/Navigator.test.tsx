/*
 * Opens the whole app through the fixture and checks navigation from the outside: open screens,
 * titles, recorded pages, steps back, and what lies above or replaces a screen. go moves to a
 * screen by its name, and getOpenScreens gives the open path as text, such as Home >
 * CategoriesHome. Dialogs and the loading state are driven through the stores, as other code of
 * the app would do it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import * as backButton from '@/platform/backButton';
import { usageRecorder } from '@/platform/eventSinks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { getOpenScreens, go, openApp } from './app.fixture';
import { navigationRef } from './navigationRef';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.useFakeTimers();

// The stores outlive a test, so a dialog left open by one would still lie over the app in the
// next.
beforeEach(() => {
  useAppParametersStore.setState({ showOutOfServiceOrUpdate: undefined });
  useGlobalStore.setState({ messageError: undefined, loading: undefined });
});

test('every name leads to its screen from anywhere, and no screen is open twice', () => {
  openApp();
  // Each row starts from what the rows before it left open, so their order matters. In the fourth,
  // ProductDetail is already open beneath ProductsHome: the way leads back to it, and ProductsHome
  // goes.
  const ways = [
    ['ProductDetail', 'TabNavigator > ProductDetail'],
    ['ProductDetail', 'TabNavigator > ProductDetail'],
    // Above the tabs, the menu opens above them...
    ['ProductsHome', 'TabNavigator > ProductDetail > ProductsHome'],
    ['ProductDetail', 'TabNavigator > ProductDetail'],
    ['CategoriesHome', 'Home > CategoriesHome'],
    // ...and in the home tab it stays there.
    ['ProductsHome', 'Home > CategoriesHome > ProductsHome'],
    ['CategoriesHome', 'Home > CategoriesHome'],
    ['Checkout', 'TabNavigator > Checkout'],
    ['ShoppingCart', 'ShoppingCart'],
    ['Home', 'Home'],
  ] as const;
  for (const [name, openScreens] of ways) {
    go(name);
    expect(getOpenScreens()).toBe(openScreens);
  }
});

test('a screen opens with its title, before it is drawn itself', () => {
  openApp();
  // The titles come from different places: a fixed translation, the headerTitle parameter, the
  // name parameter and the service. The header draws them in capitals, hence toUpperCase in the
  // expectations.
  go('EditProfile');
  expect(screen.getByText(t('profile.editUser').toUpperCase())).toBeTruthy();
  go('DocumentWebView', { headerTitle: 'Terms' });
  expect(screen.getByText('TERMS')).toBeTruthy();
  go('ProductDetail', { productId: '1', name: 'Brava' });
  expect(screen.getByText('BRAVA')).toBeTruthy();
  go('CategoriesHome');
  expect(screen.getByText(t('common.delivery').toUpperCase())).toBeTruthy();
});

test('the usage recording has a page for each screen that comes to the front', () => {
  const createPage = jest.spyOn(usageRecorder, 'createPage');
  openApp();
  go('ProductDetail', { productId: '1' });
  // The second product reuses the screen in front and adds no page. One step back therefore
  // reaches Home, not product 1.
  go('ProductDetail', { productId: '2' });
  act(() => navigationRef.goBack());
  expect(createPage.mock.calls).toEqual([['Home'], ['ProductDetail'], ['Home']]);
});

test('a browser hears of every step back, also of those in screens and tabs that lie behind', () => {
  const report = jest.spyOn(backButton, 'setStepsOfScreens');
  openApp();
  // CategoriesHome stays open behind ShoppingCart and keeps its step, which makes 2, and Checkout
  // on top makes 3. Home at the end leaves nothing to go back to.
  for (const [name, steps] of [
    ['Home', 0],
    ['CategoriesHome', 1],
    ['ShoppingCart', 2],
    ['Checkout', 3],
    ['Home', 0],
  ] as const) {
    go(name);
    expect(report.mock.lastCall?.[0]).toBe(steps);
  }
});

test('what lies over the app lies there in its order', () => {
  openApp();
  act(() => {
    useAppParametersStore.setState({ showOutOfServiceOrUpdate: { show: true, type: 'UPDATE' } });
    useGlobalStore.getState().setMessageError({ show: true, errorMessage: { title: 'No connection' } });
    useGlobalStore.getState().setLoading({ show: true, text: 'One moment' });
  });
  // Of things that overlap, the one drawn later lies on top, so the position of a text in the
  // serialized tree stands for its layer: screen, loading, error, update.
  const drawn = JSON.stringify(screen.toJSON());
  const places = ['"Home"', 'One moment', 'No connection', t('support.updateTitle').toUpperCase()].map(
    (text) => drawn.indexOf(text),
  );
  // A text that isn't drawn has the place -1. For the lowest layer that would still look like the
  // right order, so it is ruled out first.
  expect(places).not.toContain(-1);
  // toSorted gives a copy. Sorting in place would compare the array with itself and pass with any
  // order.
  expect(places).toEqual(places.toSorted((one, other) => one - other));
});

test('an answer to the error dialog runs its action, then tells the caller, then closes the dialog', () => {
  openApp();
  const { setMessageError } = useGlobalStore.getState();
  const steps: string[] = [];
  const errorMessage = {
    title: 'No connection',
    description: 'Try later',
    // Opens a second error while the first is still being answered. The closing comes after the
    // action and has the last word, so this one doesn't stay open.
    onPressTryAgain: () => {
      steps.push('again');
      setMessageError({ show: true, errorMessage: { title: 'Opened too early' } });
    },
    tryAgainText: 'Once more',
    onCloseButton: () => steps.push('closed'),
  };
  act(() => setMessageError({ show: true, errorMessage }));
  fireEvent.press(screen.getByText('Once more'));
  expect(steps).toEqual(['again', 'closed']);
  // The title of the answered error remains in the store after closing, but its description and
  // handlers don't.
  expect(useGlobalStore.getState().messageError).toEqual({
    show: false,
    errorMessage: { title: 'No connection' },
  });
});

test('a screen that cannot be drawn offers to try again, and the rest of the app goes on', () => {
  // React reports a failed render on console.error even when a boundary catches it. Here the
  // failure is expected, so the output is kept quiet.
  jest.spyOn(console, 'error').mockImplementation();
  let isBroken = true;
  const Checkout = () => {
    if (isBroken) throw new Error('Nothing to pay');
    return <Text>Pay</Text>;
  };
  openApp({
    screens: {
      Checkout: () => (
        <ScreenTemplate>
          <Checkout />
        </ScreenTemplate>
      ),
    },
  });
  go('Checkout');
  // This has to change before the press, because the retry draws Checkout again at once and would
  // meet the same error.
  isBroken = false;
  fireEvent.press(screen.getByText(t('retry')));
  expect(screen.getByText('Pay')).toBeTruthy();
});
