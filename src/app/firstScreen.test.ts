import { loadAsync } from 'expo-font';

import { prepareFirstScreen } from './firstScreen';

jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), loadAsync: jest.fn() }));

test('a font that cannot be loaded neither stops nor delays the start', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(loadAsync).mockRejectedValue(new Error('no font'));
  const start = Date.now();
  await prepareFirstScreen(async () => {}).isReady;
  expect(Date.now() - start).toBeLessThan(150);
  expect(warn).toHaveBeenCalledTimes(1);
});
