/*
 * Checks the way back from a sign-in in a build that isn't Expo Go: the address the provider is
 * given, and the answer read from the link that returns.
 */
import { openAuthSessionAsync } from 'expo-web-browser';

import { openPage } from './openPage';

jest.mock('expo-web-browser');
// As Android's builds know themselves: their links stand in filters, and none in the app's configuration.
jest.mock('expo-constants', () => ({
  ...jest.requireActual('expo-constants'),
  __esModule: true,
  default: { executionEnvironment: 'bare', expoConfig: { name: 'Crunvo' } },
}));

test('in a build, the provider leads back by a link that opens the app, with what it tells', async () => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  // The page's address is the return address itself here, so the mock leads straight back with two
  // parameters, one of them percent-encoded.
  jest.mocked(openAuthSessionAsync).mockImplementation(async (page) => ({
    type: 'success',
    url: `${page}?token=real&givenName=Luc%C3%ADa`,
  }));
  const getAddress = jest.fn((returnTo: string) => returnTo);
  expect(await openPage(getAddress)).toEqual({ token: 'real', givenName: 'Lucía' });
  expect(getAddress).toHaveBeenCalledWith('crunvo://launch/googleusercontent');
});
