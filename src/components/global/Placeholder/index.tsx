/*
 * Draws grey blocks and fades them in and out for as long as they are mounted. The animation sits
 * on the wrapper and not on the blocks, so that all blocks inside one `Placeholder` stay in step.
 */
import { type PropsWithChildren } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { $palette } from '@/styles/palette';

import { createMotion, MovingView } from '../Moving';
/** Stands where content is going to be: its blocks breathe together until it comes. */
export const Placeholder = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <MovingView style={[motion.breathing, style]} aria-hidden>
    {children}
  </MovingView>
);

export interface PlaceholderBlockProps {
  width?: DimensionValue;
  height: DimensionValue;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * `style` comes after the measures and can override them. The block never gets wider than its
 * parent, even with a larger `width`.
 */
export const PlaceholderBlock = ({ width = '100%', height, radius = 14, style }: PlaceholderBlockProps) => (
  <View style={[styles.block, { width, height, borderRadius: radius }, style]} />
);

/**
 * `alternate` plays every second round backwards, so the opacity doesn't jump: 700 ms down to 0.45
 * and 700 ms back, 1.4 seconds for a full breath.
 */
const motion = createMotion({
  breathing: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
    animationDuration: 700,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});

const styles = StyleSheet.create({
  block: { maxWidth: '100%', backgroundColor: $palette.gray10 },
});
