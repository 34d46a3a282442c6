import { useEffect, useState } from 'react';
import { cubicBezier } from 'react-native-reanimated';

const peekTime = 900;
const distance = 90;

const easeOutBack = cubicBezier(0.34, 1.56, 0.64, 1);

const cardMotion = {
  transitionProperty: 'transform',
  transitionDelay: 100,
  transitionDuration: 1000,
  transitionTimingFunction: easeOutBack,
} as const;
const rowMotion = { transitionProperty: 'width', transitionDuration: peekTime } as const;

/**
 * Shows once that a row of answers goes on beyond the screen's edge: when it comes into view, the cards move
 * aside and back. Meanwhile the row is wider, so that what comes from there is drawn.
 */
export function usePeek(isVisible: boolean) {
  const [isPeeked, setIsPeeked] = useState(false);
  const isPeeking = isVisible && !isPeeked;

  useEffect(() => {
    if (!isPeeking) return;
    const timer = setTimeout(() => setIsPeeked(true), peekTime);
    return () => clearTimeout(timer);
  }, [isPeeking]);

  return {
    row: { ...rowMotion, width: isPeeked ? '100%' : '120%' },
    card: { ...cardMotion, transform: [{ translateX: isPeeking ? -distance : 0 }] },
  } as const;
}
