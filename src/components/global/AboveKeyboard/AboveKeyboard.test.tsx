/*
 * Renders a modal as on Android, feeds it a window layout and a keyboard event by hand, and looks
 * for the resulting padding in the rendered tree.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, Text } from 'react-native';

import { CustomModal } from '../CustomModal';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.useFakeTimers();

test('on Android, a dialog ends where the keyboard begins', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <CustomModal visible name="code">
      <Text>Código</Text>
    </CustomModal>,
  );
  const layout = { x: 0, y: 0, width: 390, height: 844 };
  const measured = { nativeEvent: { layout }, persist() {} };
  await act(async () => void fireEvent(screen.getByText('Código'), 'layout', measured));

  // The padding is the layout's lower edge less the keyboard's top edge: 844 - 544 = 300. The
  // keyboard's own height is 276, so a padding taken from that height would not pass.
  const endCoordinates = { screenX: 0, screenY: 544, width: 390, height: 276 };
  await act(async () => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  expect(JSON.stringify(screen.toJSON())).toContain('"paddingBottom":300');
});
