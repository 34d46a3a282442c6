/*
 * Checks the way out for a customer who decides to keep the account, with fake timers in place of
 * the five-second wait. While another screen is on top the wait doesn't run, so ten seconds change
 * nothing there; after going back it starts over in full and then opens the profile.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';

import { DeleteAccount } from './DeleteAccount';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.useFakeTimers();

test('whoever keeps their account is led to their profile, but not away from another screen', () => {
  openApp({ screens: { DeleteAccount } });
  go('DeleteAccount');
  fireEvent.press(screen.getByRole('button', { name: t('common.continue') }));
  fireEvent.press(screen.getByRole('button', { name: t('profile.delete.cancel') }));

  go('ProductDetail');
  act(() => jest.advanceTimersByTime(10_000));
  expect(getOpenScreens()).toBe('TabNavigator > DeleteAccount > ProductDetail');

  act(() => navigationRef.goBack());
  act(() => jest.advanceTimersByTime(5000));
  expect(getOpenScreens()).toBe('Profile');
});
