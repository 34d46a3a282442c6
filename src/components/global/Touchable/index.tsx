import { type ReactNode, type Ref, useState } from 'react';
import {
  Platform,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { showFocusRing } from '@/styles/focusRing';
import { $motion, hitSlopFor } from '@/styles/layout';

import { createMotion, MovingPressable } from '../Moving';
import { rememberPress } from './lastPress';

showFocusRing();
if (Platform.OS === 'web') document.addEventListener('keydown', pressWithSpace);

const choices = ['checkbox', 'radio', 'switch', 'tab', 'combobox'];

/** The library lets Space press buttons alone. Elsewhere, the browser would scroll the page. */
function pressWithSpace(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  if (key !== ' ' || !(target instanceof HTMLElement) || !choices.includes(target.getAttribute('role') ?? ''))
    return;
  event.preventDefault();
  if (!repeat) target.click();
}

/** A browser would otherwise wait to see whether the finger means to scroll. */
const atOnce = { delayPressIn: 0 };

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** "shrink" suits things with an edge of their own, "fade" suits rows and bare icons. */
  feedback?: 'shrink' | 'fade' | 'none';
  /** How far the touch area reaches beyond what is drawn. */
  hitSlop?: number;
  /** How large the thing is drawn, when that is smaller than a finger: its touch area grows to fit one. */
  drawnSize?: number;
  ref?: Ref<View>;
}

/** Whatever can be pressed. It answers in the frame of the touch and eases back. */
export function Touchable({
  children,
  style,
  feedback = 'fade',
  drawnSize,
  hitSlop = drawnSize === undefined ? 0 : hitSlopFor(drawnSize),
  onPress,
  onPressIn,
  onPressOut,
  ...pressable
}: TouchableProps) {
  const [isPressed, setIsPressed] = useState(false);
  const answer = isPressed && !pressable.disabled ? feedback : 'none';
  return (
    <MovingPressable
      accessibilityRole="button"
      hitSlop={hitSlop}
      {...atOnce}
      {...pressable}
      onPress={
        onPress &&
        ((event) => {
          rememberPress();
          onPress(event);
        })
      }
      onPressIn={(event) => {
        setIsPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setIsPressed(false);
        onPressOut?.(event);
      }}
      style={[motion.easing, style, answer !== 'none' && motion[answer]]}
    >
      {Platform.OS === 'web' && hitSlop > 0 && (
        // The browser knows no touch area beyond the edge, but a child may reach over it.
        <View style={[styles.reach, { inset: -hitSlop }]} />
      )}
      {children}
    </MovingPressable>
  );
}

/** A press is seen in its own frame; only the way back is eased. */
const motion = createMotion({
  easing: { transitionProperty: ['transform', 'opacity'], transitionDuration: $motion.change },
  shrink: { transform: [{ scale: 0.97 }], opacity: 0.88, transitionDuration: 0 },
  fade: { opacity: 0.55, transitionDuration: 0 },
});

const styles = StyleSheet.create({ reach: { position: 'absolute' } });
