/*
 * Draws a pressable layer whose opacity and stacking follow the position of a bottom sheet. The
 * position is a shared value, so the layer changes along with the sheet without a React render.
 */
import { type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { t } from '@/i18n';
import { $palette } from '@/styles/palette';

export interface AnimatedBackdropProps extends Pick<BottomSheetBackdropProps, 'animatedIndex' | 'style'> {
  onPress?: () => void;
}

/** The dark behind a bottom sheet: the further the sheet is open, the darker. A tap on it closes the sheet. */
export function AnimatedBackdrop({ animatedIndex, style, onPress }: AnimatedBackdropProps) {
  const depth = useAnimatedStyle(() => {
    const index = animatedIndex.get();
    // At index 0.5 the opacity is 0.5, and from index 1 on it stays at 0.7. The stacking is
    // rounded down: -0.2 becomes -1, which puts the layer behind its siblings as soon as the sheet
    // sinks below its first stop.
    return {
      opacity: interpolate(index, [-1, 0, 1], [0.05, 0.3, 0.7], Extrapolation.CLAMP),
      zIndex: Math.floor(interpolate(index, [-1, 0, 1], [-1, 0, 0], Extrapolation.EXTEND)),
    };
  });
  return (
    <Animated.View style={[styles.dark, style, depth]}>
      <Pressable
        style={styles.area}
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={t('spoken.close')}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: $palette.black },
  area: { width: '100%', height: '100%' },
});
