/*
 * Shows a bubble that passes through three stages: shown, fading and gone. Two timers started on
 * mounting drive it, while a tap leads straight to the end. Each stage picks the animation or
 * draws nothing, and reaching the last one tells the owner through `onGone`.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CustomIcon } from '../CustomIcon';
import { createMotion, MovingView } from '../Moving';
import { Touchable } from '../Touchable';

/**
 * Milliseconds, for the animations as well as the last timer: the bubble has to be removed just
 * when its fading ends.
 */
const fadeTime = 500;

export interface TooltipProps {
  text: string;
  /** Milliseconds until the bubble begins to fade. */
  showTime?: number;
  leftIcon?: ReactNode;
  /** A pointer below the bubble. */
  tailTooltipComponent?: ReactNode;
  /** Called after a tap has closed the bubble. */
  onPress?: () => void;
  /** Called once the bubble is no longer there, by itself or after a tap. */
  onGone?: () => void;
  customContainerStyle?: StyleProp<ViewStyle>;
  customContentStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
}

/** A hint that goes by itself. It comes back only when its owner shows it anew. */
export function Tooltip({
  text,
  showTime = 3000,
  leftIcon,
  tailTooltipComponent,
  onPress,
  onGone,
  customContainerStyle,
  customContentStyle,
  customTextStyle,
}: TooltipProps) {
  const [stage, setStage] = useState<'shown' | 'fading' | 'gone'>('shown');

  useEffect(() => {
    // With the default of 3000, fading begins at 3000 ms and the bubble is gone at 3500. A tap
    // doesn't stop the timers, so the first one must leave "gone" as it is, or the bubble would
    // come back.
    const timers = [
      setTimeout(() => setStage((current) => (current === 'gone' ? current : 'fading')), showTime),
      setTimeout(() => setStage('gone'), showTime + fadeTime),
    ];
    return () => timers.forEach(clearTimeout);
  }, [showTime]);

  // Calls the newest `onGone` without being a dependency, so a new function from the owner doesn't
  // make the effect run again and report twice.
  const leave = useEffectEvent(() => onGone?.());
  useEffect(() => {
    if (stage === 'gone') leave();
  }, [stage]);

  // The stage outlives the bubble: a new `text` alone doesn't bring it back, only a fresh mount
  // does.
  if (stage === 'gone') return null;
  return (
    <MovingView
      style={[styles.place, stage === 'shown' ? motion.coming : motion.going, customContainerStyle]}
    >
      <Touchable
        feedback="none"
        onPress={() => {
          // Skips the fading. `onPress` runs at once, `onGone` only after the next render.
          setStage('gone');
          onPress?.();
        }}
      >
        <View style={[styles.bubble, customContentStyle]} role="status">
          {leftIcon && <CustomIcon icon={leftIcon} />}
          <Text style={[styles.text, customTextStyle]} {...recordable}>
            {text}
          </Text>
        </View>
        {tailTooltipComponent}
      </Touchable>
    </MovingView>
  );
}

const motion = createMotion({
  coming: {
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: fadeTime,
  },
  going: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
    animationDuration: fadeTime,
    animationFillMode: 'forwards',
  },
});

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 2 },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    minHeight: 44,
    paddingVertical: $space.m,
    paddingHorizontal: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.red1,
    ...$shadow.floating,
  },
  text: { ...$type.small, flexShrink: 1, textAlign: 'center', color: $palette.white },
});
