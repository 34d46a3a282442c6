/*
 * Runs the e-mail sign-in screens inside the app's navigation and checks where the customer ends
 * up when an answer comes late. The identity service is replaced by promises that the tests settle
 * by hand, and time is faked, so each test decides what happens before an answer or a timer. The
 * app is opened anew before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { getOpenScreens, go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';
import { writeText } from '@/platform/storage';
import { useAuth } from '@/services/identity/useAuth';

import { LoginConfirmation } from './LoginConfirmation';
import { LoginTypeVerification } from './LoginTypeVerification';
import { MagicLoginRegistration } from './MagicLoginRegistration';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('lottie-react-native', () => 'Animation');
jest.mock('@/analytics');
jest.mock('@/services/identity/useAuth');
jest.useFakeTimers();

let answer: (methods: Promise<string[]>) => void;
/**
 * Each call stores its own resolver in answer, so answer settles the latest call. Handing it a
 * rejected promise makes that call fail.
 */
const ask = jest.fn(() => new Promise((resolve) => (answer = resolve)));

beforeEach(() => {
  // Forgets the calls but keeps the implementation. Otherwise handIn would take an earlier call
  // for its own.
  ask.mockClear();
  jest.mocked(useAuth).mockReturnValue({
    getSignInMethodsForEmail: ask,
    sendSignInLinkToEmail: ask,
    signInWithEmailLink: async () => {},
  } as never);
  openApp({ screens: { LoginConfirmation, LoginTypeVerification, MagicLoginRegistration } });
});

/**
 * MagicLoginRegistration is opened without a method and so starts on the login tab, whose button
 * has this text. The tab reads the same, which is why handIn looks for the role as well.
 */
const buttons = {
  LoginTypeVerification: t('common.continue'),
  MagicLoginRegistration: t('loginRegistration.login'),
};

async function handIn(name: keyof typeof buttons): Promise<void> {
  go(name);
  fireEvent.changeText(screen.getByLabelText(t('common.email')), 'ana@example.com');
  fireEvent.press(screen.getByRole('button', { name: buttons[name] }));
  // Submitting is asynchronous; answer belongs to this submission only once ask has been called.
  await waitFor(() => expect(ask).toHaveBeenCalled());
}

test.each([
  ['LoginTypeVerification', 'MagicLoginRegistration'],
  ['MagicLoginRegistration', 'CheckEmailVerification'],
] as const)('%s leads on to %s, but not whoever is elsewhere by then', async (name, next) => {
  await handIn(name);
  // For the lookup the empty list means an unknown address, which leads to MagicLoginRegistration.
  // The sending ignores the value.
  await act(async () => answer(Promise.resolve([])));
  expect(getOpenScreens()).toBe(`TabNavigator > ${name} > ${next}`);

  act(() => navigationRef.goBack());
  ask.mockClear();
  await handIn(name);
  // The customer moves on while the request is still open, so the answer must not put another
  // screen on top.
  go('ProductDetail');
  await act(async () => answer(Promise.resolve([])));
  expect(getOpenScreens()).toBe(`TabNavigator > ${name} > ProductDetail`);
});

test('a mailed link leads to the start, and takes nothing along that opens meanwhile', async () => {
  await writeText(CONSTANTS.STORAGE.MAGIC_LINK_EMAIL, 'ana@example.com');
  go('LoginConfirmation', { emailLink: 'https://crunvo.example/magic-link' });
  await screen.findByText(t('common.loginSucceed').toUpperCase());
  go('SecondStep');
  // Far more than the one second after which a success leaves for the start. With SecondStep in
  // front, that timer must not run.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(getOpenScreens()).toBe('TabNavigator > LoginConfirmation > SecondStep');

  act(() => navigationRef.goBack());
  // Back in front, the screen starts its second afresh and then closes.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(getOpenScreens()).toBe('Home');
});

test('whoever has left still learns that no link was sent', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await handIn('MagicLoginRegistration');
  act(() => navigationRef.goBack());
  // The customer has already gone back when the sending fails, yet the message must appear.
  await act(async () => answer(Promise.reject(new Error('No mail today'))));
  expect(await screen.findByText(t('errors.fallback'))).toBeTruthy();
});
