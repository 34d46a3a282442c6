/*
 * Turns the spinner icon without end, one round in 800 ms. The box is as large as the icon, so it
 * turns about its own centre, and the even speed hides the seam between 360 and 0 degrees.
 */
import { $palette } from '@/styles/palette';

import { Icon } from '../Icon';
import { createMotion, MovingView } from '../Moving';

/** A small turning mark inside a control that waits. */
export const Spinner = ({ size = 20, color = $palette.red1 }: { size?: number; color?: string }) => (
  <MovingView style={[styles.turning, { width: size, height: size }]} aria-busy>
    <Icon name="spinner" size={size} color={color} />
  </MovingView>
);

const styles = createMotion({
  turning: {
    animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
    animationDuration: 800,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
});
