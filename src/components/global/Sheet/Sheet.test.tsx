/*
 * Draws an open sheet beside the app's message host and checks their order in the rendered tree.
 * Time is faked, so the test steps it by hand before it shows the message and reads the tree as
 * text.
 */
import { type BottomSheetModalProps } from '@gorhom/bottom-sheet';
import { act, render, screen } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Text } from 'react-native';
import ToastFacility from 'react-native-toast-message';

import { ToastHost } from '../overlays/Toast';
import { Sheet } from '.';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
// The library moves its sheets with code that only a phone or a browser can run.
jest.mock('@gorhom/bottom-sheet', () => ({
  // Draws the content inside the container whether or not the sheet was presented; without a
  // container, nothing is drawn.
  BottomSheetModal: ({ containerComponent: Container, children }: BottomSheetModalProps) =>
    Container && <Container>{children as ReactNode}</Container>,
  BottomSheetScrollView: 'View',
}));
jest.useFakeTimers();

test('a message that comes while a sheet is open lies above it', async () => {
  render(
    <>
      <ToastHost />
      <Sheet visible name="Propina" onClose={() => {}}>
        <Text>Elige una propina</Text>
      </Sheet>
    </>,
  );
  await act(async () => jest.advanceTimersByTime(1000));
  act(() => ToastFacility.show({ type: 'success', text1: 'Guardado' }));
  const drawn = JSON.stringify(screen.toJSON());
  // `indexOf` gives -1 for a missing text, which would let the next check pass without any sheet.
  expect(drawn.indexOf('Elige una propina')).toBeGreaterThan(0);
  expect(drawn.indexOf('Guardado')).toBeGreaterThan(drawn.indexOf('Elige una propina'));
});
