/*
 * Turns styles written for Reanimated's CSS motion into ones a browser understands, and passes off
 * the plain `View` and `Pressable` as the moving ones. `createMotion` runs each style through
 * `writeStyle`, which looks up every property in `writers`; a property without a writer goes
 * through unchanged.
 */
import { StyleSheet } from 'react-native';

export { Pressable as MovingPressable, View as MovingView } from 'react-native';

type Style = Record<string, unknown>;

const inMilliseconds = (time: unknown) => `${String(time)}ms`;
const hyphenate = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
/**
 * Zero and text get no unit: 8 gives `8px`, 0 gives `0`, and '50%' stays `50%`.
 */
const inPixels = (value: unknown) => (typeof value === 'number' && value ? `${value}px` : String(value));

/**
 * Keeps the order of the steps, because it changes the result: `[{ translateY: 8 }, { scale: 0.9
 * }]` becomes `translateY(8px) scale(0.9)`.
 */
const writeTransform = (steps: Style[]) =>
  steps
    .flatMap(Object.entries)
    .map(([name, value]) => `${name}(${/^translate/.test(name) ? inPixels(value) : String(value)})`)
    .join(' ');

const writeFrame = ({ transform, ...looks }: Style) =>
  transform ? { ...looks, transform: writeTransform(transform as Style[]) } : looks;

const writers: Record<string, (value: never) => Style> = {
  // Takes one name or a list: `['opacity', 'backgroundColor']` gives `opacity,background-color`.
  transitionProperty: (names: string | string[]) => ({
    transitionProperty: [names].flat().map(hyphenate).join(),
  }),
  transitionDuration: (time) => ({ transitionDuration: inMilliseconds(time) }),
  animationDuration: (time) => ({ animationDuration: inMilliseconds(time) }),
  animationDelay: (time) => ({ animationDelay: inMilliseconds(time) }),
  // Changes the key as well as the value, which is why a writer returns a whole object for
  // `writeStyle` to merge.
  animationName: (frames: Record<string, Style>) => ({
    animationKeyframes: Object.fromEntries(
      Object.entries(frames).map(([step, frame]) => [step, writeFrame(frame)]),
    ),
  }),
};

const writeStyle = (style: Style): Style =>
  Object.assign(
    {},
    ...Object.entries(style).map(([name, value]) => writers[name]?.(value as never) ?? { [name]: value }),
  ) as Style;

/** A browser moves things by itself, once it reads the styles in its own words. */
export const createMotion = (styles: Record<string, Style>) =>
  StyleSheet.create(
    Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, writeStyle(style)])),
  );

export const cubicBezier = (...points: number[]) => `cubic-bezier(${points.join()})`;
