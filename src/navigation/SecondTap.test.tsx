/*
 * Checks with a fake clock when the cover over a newly opened screen goes away. Each `{}` is a new
 * object and so counts as a new navigation state.
 */
import { act, render, screen } from '@testing-library/react-native';

import { rememberPress } from '@/components/global/Touchable/lastPress';

import { SecondTap } from './SecondTap';

jest.useFakeTimers();

test('a pressed screen gets free, also when another one follows at the same moment', () => {
  render(<SecondTap screens={{}} />);
  rememberPress();
  screen.rerender(<SecondTap screens={{}} />);
  expect(screen.toJSON()).not.toBeNull();

  // At 300 ms the timer has fired but its frame is still due. The next state cancels that frame,
  // and with no time left it frees the screen itself.
  act(() => jest.advanceTimersByTime(300));
  screen.rerender(<SecondTap screens={{}} />);
  act(() => jest.runAllTimers());
  expect(screen.toJSON()).toBeNull();
});

test('a clock that is set back covers no screen for longer', () => {
  render(<SecondTap screens={{}} />);
  rememberPress();
  // Uncapped, the rest would be 60,300 ms. Capped at 300, it ends with its frame inside the 400 ms
  // below.
  jest.setSystemTime(Date.now() - 60_000);
  screen.rerender(<SecondTap screens={{}} />);
  act(() => jest.advanceTimersByTime(400));
  expect(screen.toJSON()).toBeNull();
});
