import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import homeStrips from '@/assets/animations/homeStrips.json';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { $palette } from '@/styles/palette';

import { Animation, type AnimationPlayer } from '../../Animation';
import { createMotion, MovingView } from '../../Moving';
import { useIsPageShown } from '../covers';

const liftTime = 200;

/** The red of the system's splash screen, lifting its lower edge before it goes. */
function Panel({ onDone }: { onDone: () => void }) {
  const end = useEffectEvent(onDone);
  useEffect(() => {
    const timer = setTimeout(end, liftTime);
    return () => clearTimeout(timer);
  }, []);
  return <MovingView style={[styles.panel, motion.rising]} />;
}

/** Plays until the home screen has its picture. */
function Strips() {
  const player = useRef<AnimationPlayer>(null);
  const playAgainOrGo = () => {
    const { isImageLoaded, setShowHomeStrips } = useGlobalStore.getState();
    if (isImageLoaded) setShowHomeStrips(false);
    else player.current?.play();
  };
  return <Animation ref={player} source={homeStrips} style={styles.strips} onEnd={playAgainOrGo} />;
}

/** Carries the start of the app on from the system's splash screen into the home screen. */
export function PseudoSplash() {
  const showHomeStrips = useGlobalStore((state) => state.showHomeStrips);
  // White strips would only eat holes into a white page.
  const isPageShown = useIsPageShown();
  const isFollowingLink = useDeepLinksStore((state) => state.startDeepLinksFlow);
  const [isPanelDone, setIsPanelDone] = useState(false);
  // A link's loading page takes over: the panel doesn't come back after it.
  if (isFollowingLink && !isPanelDone) setIsPanelDone(true);

  if (isFollowingLink) return null;
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      {!isPanelDone && <Panel onDone={() => setIsPanelDone(true)} />}
      {showHomeStrips && !isPageShown && <Strips />}
    </View>
  );
}

const motion = createMotion({
  rising: {
    animationName: { to: { transform: [{ translateY: -95 }] } },
    animationDuration: liftTime,
    animationTimingFunction: 'linear',
    animationFillMode: 'forwards',
  },
});

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    backgroundColor: $palette.red1,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  strips: { position: 'absolute', width: '100%', height: 320 },
});
