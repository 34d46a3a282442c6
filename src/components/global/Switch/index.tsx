/*
 * Draws an on/off switch that keeps no state: a press only calls `onPress`, and the knob moves
 * once the caller passes a new `active`. Track and knob are styled from that one value, and their
 * transitions carry them from one look to the other.
 */
import { type StyleProp, type ViewStyle } from 'react-native';

import { $palette } from '@/styles/palette';

import { createMotion, MovingView } from '../Moving';
import { Touchable } from '../Touchable';

export interface SwitchProps {
  active: boolean;
  /** The caller flips its own state. */
  onPress?: () => void;
  disabled?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  /** What is switched, for those who can't see the text beside it. */
  label?: string;
  testID?: string;
}

export const Switch = ({ active, onPress, disabled = false, customStyle, label, testID }: SwitchProps) => (
  <Touchable
    role="switch"
    aria-checked={active}
    aria-label={label}
    testID={testID}
    feedback="none"
    drawnSize={24}
    disabled={disabled}
    onPress={onPress}
  >
    <MovingView
      style={[styles.track, active && styles.activeTrack, disabled && styles.disabled, customStyle]}
    >
      <MovingView style={[styles.knob, active && styles.activeKnob]} />
    </MovingView>
  </Touchable>
);

/**
 * Shared by track and knob, so that the colour changes in the same time as the knob slides.
 */
const together = { transitionDuration: 80, transitionTimingFunction: 'ease-out' } as const;

/**
 * The knob's way follows from the sizes: 40 wide less 3 of padding on both sides leaves 34, and
 * less the knob's 18 leaves 16, the `translateX` of `activeKnob`. Change one and the others have
 * to follow.
 */
const styles = createMotion({
  track: {
    ...together,
    transitionProperty: ['backgroundColor', 'opacity'],
    justifyContent: 'center',
    width: 40,
    height: 24,
    paddingHorizontal: 3,
    borderRadius: 12,
    opacity: 1,
    backgroundColor: $palette.gray3,
  },
  activeTrack: { backgroundColor: $palette.black },
  disabled: { opacity: 0.5 },
  knob: {
    ...together,
    transitionProperty: 'transform',
    width: 18,
    height: 18,
    borderRadius: 9,
    transform: [{ translateX: 0 }],
    backgroundColor: $palette.white,
  },
  activeKnob: { transform: [{ translateX: 16 }] },
});
