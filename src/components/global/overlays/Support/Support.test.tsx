/*
 * Presses the update page's button under each operating system and checks which address reaches
 * Linking.openURL; both store addresses are set each time, so that picking the wrong one fails.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';

import { settings } from '@/config/settings';

import { Support } from '.';

test.each([
  ['android', 'https://play.example/crunvo'],
  ['ios', 'https://apps.example/crunvo'],
] as const)('an outdated app on %s leads to the store that has the new one', (system, page) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest.replaceProperty(settings, 'PLAY_STORE_URL', 'https://play.example/crunvo');
  jest.replaceProperty(settings, 'APP_STORE_URL', 'https://apps.example/crunvo');
  // Takes the place of the phone's own opening of links, and resolves as if it had worked.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<Support type="UPDATE" />);
  fireEvent.press(screen.getByRole('button'));
  expect(open).toHaveBeenLastCalledWith(page);
});
