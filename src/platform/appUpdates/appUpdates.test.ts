/*
 * Runs the update hook against a mocked `expo-updates` and checks the progress it gives during and
 * after a download. Each case holds the download open, looks at the progress, then lets it finish
 * and looks again.
 */
import { act, renderHook } from '@testing-library/react-native';
import { checkForUpdateAsync, fetchUpdateAsync, reloadAsync } from 'expo-updates';

import { useAppUpdate } from '.';

// The constant share of 0.5 is what the hook turns into 0.5 of 1 bytes.
jest.mock('expo-updates', () => ({
  isEnabled: true,
  useUpdates: () => ({ downloadProgress: 0.5 }),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
}));

// The hook looks for updates only outside development, and reads this flag when its effect runs.
beforeAll(() => Object.assign(globalThis, { __DEV__: false }));
afterAll(() => Object.assign(globalThis, { __DEV__: true }));

const halfReceived = { receivedBytes: 0.5, totalBytes: 1 };
const works = async () => {};
const fails = async () => {
  throw new Error('No network');
};

// Only a restart that succeeds keeps the progress on show; a failed download or restart clears it,
// as does an update that isn't mandatory.
test.each([
  ['waits for the next start', {}, works, works, undefined],
  ['cannot be received', {}, fails, works, undefined],
  ['cannot be installed', { mandatory: 'true' }, works, fails, undefined],
  ['restarts the app', { mandatory: 'true' }, works, works, halfReceived],
])(
  'the progress is shown while an update comes down that %s',
  async (_name, metadata, receive, install, after) => {
    const available = { isAvailable: true, manifest: { metadata } };
    // Replaced at once by the promise's own resolver, since the executor runs synchronously.
    let finish = () => {};
    const download = new Promise<void>((resolve) => (finish = resolve));
    jest.mocked(checkForUpdateAsync).mockResolvedValue(available as never);
    jest.mocked(fetchUpdateAsync).mockImplementation(() => download.then(receive) as never);
    jest.mocked(reloadAsync).mockImplementation(install);

    const { result } = renderHook(useAppUpdate);
    await act(works);
    expect(result.current).toEqual(halfReceived);
    await act(async () => finish());
    expect(result.current).toEqual(after);
  },
);

test('an app that is up to date shows nothing', async () => {
  jest.mocked(checkForUpdateAsync).mockResolvedValue({ isAvailable: false } as never);
  const { result } = renderHook(useAppUpdate);
  await act(works);
  expect(result.current).toBeUndefined();
});
