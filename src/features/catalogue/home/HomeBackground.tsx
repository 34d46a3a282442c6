import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

import { useGlobalStore } from '@/stores/useGlobalStore';

import { useHomePicture } from './useHomePicture';

/** The picture of the country behind everything else; without one, the brand's red. */
export function HomeBackground() {
  const { address, endLoading } = useHomePicture();
  const areStripsShown = useGlobalStore((state) => state.showHomeStrips);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fading, { opacity: areStripsShown ? 0 : 1 }]} aria-hidden>
      {address && (
        <Image
          key={address}
          source={address}
          style={styles.picture}
          contentFit="cover"
          priority="high"
          loading="eager"
          transition={300}
          onLoadEnd={endLoading}
        />
      )}
    </Animated.View>
  );
}

const fading = {
  transitionProperty: 'opacity',
  transitionDuration: 300,
  transitionTimingFunction: cubicBezier(0.7, 0, 0.84, 0),
} as const;

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
