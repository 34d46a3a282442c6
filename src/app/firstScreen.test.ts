/*
 * Checks that a failed font load ends in one warning and skips the pause that follows a successful
 * one.
 */
import { loadAsync } from 'expo-font';

import { prepareFirstScreen } from './firstScreen';

// Replaces loadAsync alone; the rest of expo-font stays real.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), loadAsync: jest.fn() }));

test('a font that cannot be loaded neither stops nor delays the start', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(loadAsync).mockRejectedValue(new Error('no font'));
  jest.useFakeTimers();
  // Whoever waited for a moment here would wait for ever.
  await prepareFirstScreen(async () => {}).isReady;
  expect(warn).toHaveBeenCalledTimes(1);
});
