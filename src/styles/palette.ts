/*
 * Puts the colours and the measures of the window together into the default theme. The colours are
 * fixed strings, while the measures are read once, when the module loads. The type of a theme is
 * derived from these two objects, so a colour added to the palette belongs to the theme at once.
 */
import { Dimensions } from 'react-native';

/** Every colour of the app. Names that share a colour stay apart: each is used where its name says. */
export const $palette = {
  primary: 'hsla(357, 96%, 65%, 1)',
  black: 'hsla(0, 0%, 0%, 1)',
  white: 'hsla(0, 0%, 100%, 1)',
  primaryColor: 'hsla(349, 100%, 45%, 1)',
  gray1: 'hsla(14, 16%, 96%, 1)',
  gray2: 'hsla(0, 0%, 89%, 1)',
  gray3: 'hsla(0, 0%, 61%, 1)',
  gray4: 'hsla(240, 5%, 47%,1)',
  gray5: 'hsla(0, 0%, 89%,1)',
  gray6: 'hsla(0, 0%, 64%, 1)',
  gray7: 'hsla(156, 2%, 47%,1)',
  gray8: 'hsla(0, 0%, 73%,1)',
  gray9: 'hsla(0, 0%, 42%, 1)',
  gray10: 'hsla(26, 18%, 92%, 1)',
  gray11: 'hsla(153, 2%, 47%, 1)',
  gray12: 'hsla(0, 0%, 52%, 1)',
  gray13: 'hsla(0, 0%, 95%, 1)',
  gray14: 'hsla(0, 0%, 98%, 1)',
  red1: 'hsla(349, 100%, 45%, 1)',
  red2: 'hsla(0, 79%, 63%, 1)',
  red3: 'hsla(353, 90%, 44%, 1)',
  red4: 'hsla(0, 61%, 87%, 1)',
  red5: 'hsla(2, 60%, 60%, 1)',
  facebookPrimary: 'hsla(212, 80%, 42%, 1)',
  black1: 'hsla(0, 0%, 0%, 0.3)',
  black2: 'hsla(270, 8%, 15%, 1)',
  black3: 'hsla(0, 1%, 14%,1)',
  green: 'hsla(112, 68%, 67%, 1)',
  error: 'hsla(0, 79%, 63%, 1.0)',
  warning: 'hsla(28, 100%, 88%, 1.0)',
  success: 'hsla(145, 32%, 76%, 1.0)',
  info: 'hsla(0, 0%, 31%, 1.0)',
  errorText: 'hsla(0, 0%, 100%, 1.0)',
  infoText: 'hsla(0, 0%, 100%, 1.0)',
  warningText: 'hsla(28, 87%, 62%, 1.0)',
  successText: 'hsla(146, 64%, 36%, 1.0)',
  textBlack: 'hsla(270, 8%, 15%, 1)',
  textBlack2: 'hsla(225, 6%, 13%, 1)',
  textGray: 'hsla(0, 0%, 64%, 1)',
  textGray2: 'hsla(0, 0%, 29%, 1)',
  textGray3: 'hsla(0, 0%, 33%,1)',
  textGray4: 'hsla(0, 0%, 61%, 1)',
  textGray5: 'hsla(0, 0%, 50%, 1)',
  textRed1: 'hsla(0, 65%, 51%, 1)',
  textGreen: 'hsla(145, 63%, 42%, 1)',
  darkOpacity: 'hsla(0, 0%, 0%, 0.4)',
  darkOpacity2: 'hsla(0, 0%, 0%, 0.15)',
  darkOpacity3: 'hsla(0, 0%, 0%, 0.5)',
  darkOpacity4: 'hsla(0, 0%, 7%, 0.1)',
  darkOpacity5: 'hsla(0, 0%, 0%, 0.25)',
  darkOpacity6: 'hsla(0, 0%, 0%, 0)',
  darkOpacity7: 'hsla(0, 0%, 0%, 0.8)',
  grayOpacity: 'hsla(14, 16%, 96%, 0.5)',
  redOpacity: 'hsla(349, 100%, 45%, 0.5)',
} as const;

/**
 * Runs on the first import, so a test that needs another window size has to set it before that.
 */
const { width, height } = Dimensions.get('window');

/** The window as it was at start; a rotation does not change it. */
export const $sizes = { minWidth: width, maxWidth: width, minHeight: height };

export interface Theme {
  /**
   * The palette is `as const`, so this type holds the very strings: a theme with another value for
   * a colour does not compile. The sizes are plain numbers and may differ.
   */
  $palette: typeof $palette;
  $sizes: typeof $sizes;
}

/**
 * Refers to the exported objects themselves and copies nothing.
 */
export const defaultTheme: Theme = { $palette, $sizes };
