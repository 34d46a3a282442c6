import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { getReach, useIsCovered } from './covers';

/** Whoever uses a keyboard returns to where they were when something came to lie over it. */
function useReturningFocus(isCovered: boolean) {
  const opener = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (Platform.OS !== 'web') return;
    if (isCovered) opener.current = document.activeElement as HTMLElement | null;
    else opener.current?.focus();
  }, [isCovered]);
}

/** Holds the screens, and keeps them out of reach while something lies over them. */
export function Background({ children }: PropsWithChildren) {
  const isCovered = useIsCovered('screens');
  useReturningFocus(isCovered);
  return (
    <View style={styles.window} {...getReach(isCovered)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
