import { Pressable } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

export { cubicBezier } from 'react-native-reanimated';

/** Styles that also say how a view moves: `transition…` between two looks, `animation…` by itself. */
export const createMotion = css.create;

/** Views that move as their styles say. A browser does it by itself; see its variant. */
export const MovingView = Animated.View;
export const MovingPressable = Animated.createAnimatedComponent(Pressable);
