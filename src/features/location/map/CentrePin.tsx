/*
 * Draws a pin over the centre of its parent, with a shadow on the ground beneath it. One shared
 * value, the vertical offset, drives both: the effect animates it whenever isLifted changes, and
 * the two animated styles read it, so pin and shadow move in step.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { Circle } from 'react-native-svg';

import { pinSize } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

import { PinShape } from './PinShape';

const lift = -25;
const quickly = { mass: 1, stiffness: 724, damping: 35 };
const bouncing = { duration: 500, easing: Easing.bounce };

const { width, height } = pinSize;

/** Marks the centre of the map. It rises while the map moves, and comes down where it rests. */
export function CentrePin({ isLifted }: { isLifted: boolean }) {
  const offset = useSharedValue(0);
  useEffect(
    () => offset.set(isLifted ? withSpring(lift, quickly) : withTiming(0, bouncing)),
    [isLifted, offset],
  );

  const pinStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  // Halfway up, at -12.5, the opacity is 0.24 and the scale 1.35. The spring swings a little past
  // the lift, and interpolate goes on beyond its range by default.
  const shadowStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [lift, 0], [0.16, 0.32]),
    transform: [{ scale: interpolate(offset.get(), [lift, 0], [1.7, 1]) }],
  }));

  return (
    <View style={styles.centre} pointerEvents="none" aria-hidden>
      <Animated.View style={[styles.shadow, shadowStyle]} />
      <Animated.View style={[styles.pin, pinStyle]}>
        <PinShape color={$palette.red1}>
          <Circle cx={22} cy={21} r={7} fill={$palette.white} />
        </PinShape>
      </Animated.View>
    </View>
  );
}

/**
 * The box without a size stands on the exact centre. PinShape draws its tip at (22, 52) of 44 by
 * 54, hence half the width and the height less 2.
 */
const styles = StyleSheet.create({
  centre: { position: 'absolute', top: '50%', left: '50%', width: 0, height: 0 },
  pin: { position: 'absolute', left: -width / 2, top: -(height - 2), width, height },
  shadow: {
    position: 'absolute',
    left: -6,
    top: -3,
    width: 12,
    height: 6,
    borderRadius: '50%',
    backgroundColor: $palette.black,
  },
});
