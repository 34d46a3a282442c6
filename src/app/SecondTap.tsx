import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as two taps count as one double tap. */
const doubleTapMs = 300;

/** Lies over a screen that has just opened: the second tap of a double tap was meant for what was there before. */
export function SecondTap() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), doubleTapMs);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <View style={StyleSheet.absoluteFill} />;
}
