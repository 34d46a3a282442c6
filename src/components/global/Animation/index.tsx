import type LottieView from 'lottie-react-native';
import { type AnimationObject } from 'lottie-react-native';
import { type Ref, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Player } from './player';

export type AnimationPlayer = Pick<LottieView, 'play'>;

export interface AnimationProps {
  /** A file of `src/assets/animations`. */
  source: AnimationObject;
  style?: StyleProp<ViewStyle>;
  isLooping?: boolean;
  /** Called each time that the animation has been played to its end. */
  onEnd?: () => void;
  /** Plays it once more: `player.current?.play()`. */
  ref?: Ref<AnimationPlayer>;
}

const fill = { width: '100%', height: '100%' } as const;

/** Plays a vector animation from its start, as large as its place allows. It is decoration to a screen reader. */
export const Animation = ({ source, style, isLooping = false, onEnd, ref }: AnimationProps) => (
  <View style={style} aria-hidden pointerEvents="none">
    <Suspense fallback={null}>
      <Player
        ref={ref as Ref<LottieView>}
        source={source}
        loop={isLooping}
        autoPlay
        style={fill}
        webStyle={fill}
        onAnimationFinish={(isInterrupted) => !isInterrupted && onEnd?.()}
      />
    </Suspense>
  </View>
);
