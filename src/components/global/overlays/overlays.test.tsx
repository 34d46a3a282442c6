/*
 * Renders dialogs, cover pages and the toast host together and checks what the customer can see as
 * they come and go. The tests render an arrangement, render it again with a part opened or closed,
 * and look once more, since what lies in front has to follow each change. Time is faked: messages
 * appear and run out only as pass moves the clock.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, render, screen } from '@testing-library/react-native';
import { StatusBar, Text } from 'react-native';
import ToastFacility from 'react-native-toast-message';

import { CustomModal } from '../CustomModal';
import { LightStatusBar } from '../LightStatusBar';
import { CoverPage } from './CoverPage';
import { ToastHost } from './Toast';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
// Set before anything renders, so that frames, the timers of messages and Date.now go by one
// clock.
jest.useFakeTimers();

const Dialog = ({ name, visible = true }: { name: string; visible?: boolean }) => (
  <CustomModal name={name} visible={visible}>
    <Text>{name}</Text>
  </CustomModal>
);
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

test('an iPhone is never asked for two dialogs at once: the second waits for the first', () => {
  const open = (isFirstOpen: boolean) => (
    <>
      <Dialog name="country" visible={isFirstOpen} />
      <Dialog name="place" />
    </>
  );
  const { rerender } = render(open(true));
  expect(screen.getByText('country')).toBeVisible();
  expect(screen.queryByText('place')).toBeNull();
  rerender(open(false));
  expect(screen.getByText('place')).toBeVisible();
});

// In the list of layers, error and support stand after dialog and hide it, while loading stands
// before it and does not. Once the cover is gone, the dialog shows in each case.
test.each([
  ['a failure comes before the dialog in which it happened', 'error', false],
  ['a country out of service is told before any question', 'support', false],
  ['a link that waits for an answer lets the question through', 'loading', true],
] as const)('%s', (_name, layer, isDialogShown) => {
  const open = (isCovered: boolean) => (
    <>
      <Dialog name="place" />
      <CoverPage layer={layer} isShown={isCovered} />
    </>
  );
  const { rerender } = render(open(true));
  expect(screen.queryByText('place') !== null).toBe(isDialogShown);
  rerender(open(false));
  expect(screen.getByText('place')).toBeVisible();
});

test('a message is read to its end, although the dialog in which it came up has closed', async () => {
  const open = (isOpen: boolean) => (
    <>
      <ToastHost />
      <Dialog name="place" visible={isOpen} />
    </>
  );
  // Toast sets aria-hidden when its message is no longer visible; without hidden elements, the
  // query then answers null.
  const findMessage = () => screen.queryByText('Guardado', { includeHiddenElements: false });
  const { rerender } = render(open(true));
  // A host waits for a frame and one more task before it mounts; a message shown earlier would
  // find none.
  await pass(100);
  act(() => ToastFacility.show({ type: 'success', text1: 'Guardado', visibilityTime: 8000 }));
  await pass(3000);
  rerender(open(false));
  // The message came at 100 ms and ends at 8100. The dialog closes at 3100, which leaves 5000 to
  // the host below: at 8000 the message still shows, at 8200 it is gone. A full new 8000 would
  // last until 11100.
  await pass(4900);
  expect(findMessage()).not.toBeNull();
  await pass(200);
  expect(findMessage()).toBeNull();
});

test('the signs on the phone’s bar can be read on a white page that covers a red screen', () => {
  const open = (isCovered: boolean) => (
    <>
      <LightStatusBar />
      <CoverPage layer="error" isShown={isCovered} />
    </>
  );
  const { rerender } = render(open(false));
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe('light-content');
  rerender(open(true));
  expect(screen.UNSAFE_queryByType(StatusBar)).toBeNull();
});
