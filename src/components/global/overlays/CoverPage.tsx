import { type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { useBackButton } from '../useBackButton';
import { getReach, type Layer, useCover, useIsCovered } from './covers';

interface CoverPageProps extends PropsWithChildren {
  layer: Layer;
  isShown?: boolean;
}

/** Room for a page over the whole app. Back button, keyboard and screen reader stay on it. */
export function CoverPage({ layer, isShown = true, children }: CoverPageProps) {
  useCover(layer, isShown);
  useBackButton(isShown);
  const isCovered = useIsCovered(layer);
  return (
    // Below the lower edge a page is no part of the screen: nothing can scroll down to it.
    <View style={styles.window} pointerEvents="box-none" {...getReach(isCovered || !isShown)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    // A browser would scroll to what is focused while a page still moves, and the finger miss its button.
    overflow: Platform.select({ web: 'clip' as 'hidden', default: 'hidden' }),
  },
});
