import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLastPress } from '@/components/global/Touchable/lastPress';

/** As long as two taps count as one double tap. */
const doubleTapMs = 300;

/**
 * Lies over a screen that a press has brought to the front, also one that was open before: the second tap of a double
 * tap was meant for what was there until then. Any other touch comes later, and finds the screen free.
 */
export function SecondTap({ screens }: { screens: object }) {
  const [freeScreens, setFreeScreens] = useState(screens);

  useLayoutEffect(() => {
    const free = () => setFreeScreens(screens);
    // The phone's clock may have been set back since.
    const rest = Math.min(getLastPress() + doubleTapMs - Date.now(), doubleTapMs);
    if (rest <= 0) return free();
    // A busy phone hands over the taps that wait before it draws again.
    let frame = 0;
    const timer = setTimeout(() => (frame = requestAnimationFrame(free)), rest);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
  }, [screens]);

  return freeScreens === screens ? null : <View style={styles.cover} />;
}

const styles = StyleSheet.create({
  // A mouse's double click would select all texts.
  cover: { ...StyleSheet.absoluteFill, userSelect: 'none' },
});
