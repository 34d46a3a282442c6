import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { getReach } from '@/components/global/overlays/covers';

/** A part of the width, to the side; or points, downwards. */
type Range = `${number}%` | number;

interface ChangeComponentAnimationProps {
  firstComponent: ReactNode;
  /** Takes the place of the first one. */
  secondComponent?: ReactNode;
  changeComponent: boolean;
  type: 'LEFT' | 'BOTTOM';
  /** Whether the first one goes out of sight, and not only aside. */
  hideComponent?: boolean;
  rangeMovement: Range;
}

interface Place {
  /** In units of the range: 0 is where the element belongs. */
  distance: number;
  isShown: boolean;
}

/** Enough to tell two forms apart; further down, an element would leave the page. */
const furthestDown = 24;

const spring = { stiffness: 100, damping: 20, mass: 1 };

/** An element on its way to where it rests. Out of sight, it is out of reach, too. */
function Moving({ place, range, children }: { place: Place; range: Range; children: ReactNode }) {
  const { distance, isShown } = place;
  const isSideways = typeof range === 'string';
  const size = isSideways ? Number.parseFloat(range) : Math.min(Math.abs(range), furthestDown);
  const style = useAnimatedStyle(() => ({
    opacity: withSpring(isShown ? 1 : 0, spring),
    ...(isSideways
      ? { left: withSpring(`${distance * size}%` as const, spring) }
      : { top: withSpring(distance * size, spring) }),
  }));
  return (
    <Animated.View style={[styles.element, style]} {...getReach(!isShown)}>
      {children}
    </Animated.View>
  );
}

/** Moves one element aside, or puts another into its place. */
export function ChangeComponentAnimation({
  firstComponent,
  secondComponent,
  changeComponent,
  type,
  hideComponent = true,
  rangeMovement,
}: ChangeComponentAnimationProps) {
  const away = type === 'LEFT' ? -1 : 1;
  const first = { distance: changeComponent ? away : 0, isShown: !changeComponent || !hideComponent };
  const second = { distance: changeComponent ? 0 : 1, isShown: changeComponent };
  return (
    <View style={styles.place}>
      <Moving place={first} range={rangeMovement}>
        {firstComponent}
      </Moving>
      {secondComponent && (
        <View style={styles.second}>
          <Moving place={second} range={rangeMovement}>
            {secondComponent}
          </Moving>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Both lie in the same place, which is as high as the higher one.
  place: { flexDirection: 'row', alignItems: 'center' },
  element: { width: '100%' },
  second: { width: '100%', marginLeft: '-100%' },
});
