/*
 * Fills its parent with the picture from useHomePicture and reports through endLoading when
 * loading has ended. The global showHomeStrips flag changes the opacity only, so the picture can
 * load unseen and then fade in.
 */
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { createMotion, cubicBezier, MovingView } from '@/components/global/Moving';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { useHomePicture } from './useHomePicture';

/** The picture of the country behind everything else; without one, the brand's red. */
export function HomeBackground() {
  const { address, endLoading } = useHomePicture();
  const areStripsShown = useGlobalStore((state) => state.showHomeStrips);
  // Hidden by opacity, not unmounted: without a mounted Image, onLoadEnd could not fire while the
  // strips play. The address as key gives each new picture a fresh Image.
  return (
    <MovingView
      style={[StyleSheet.absoluteFill, motion.fading, { opacity: areStripsShown ? 0 : 1 }]}
      aria-hidden
    >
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
    </MovingView>
  );
}

const motion = createMotion({
  fading: {
    transitionProperty: 'opacity',
    transitionDuration: 300,
    transitionTimingFunction: cubicBezier(0.7, 0, 0.84, 0),
  },
});

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
