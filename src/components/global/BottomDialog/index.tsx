import { type PropsWithChildren } from 'react';
import { type DimensionValue, Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { $motion, $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { CustomModal, type CustomModalProps } from '../CustomModal';

export interface BottomDialogProps extends PropsWithChildren, Pick<CustomModalProps, 'visible' | 'name'> {
  /** How much of the screen stays free above a dialog that fills the rest; otherwise it is as high as its content. */
  freeTop?: DimensionValue;
  /** A tap beside the dialog, the back button and Escape ask for this. Without it, the dialog wants an answer. */
  onClose?: () => void;
}

/** A panel that comes up from the lower edge, over a darkened screen. */
export function BottomDialog({ visible, name, freeTop, onClose, children }: BottomDialogProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <CustomModal visible={visible} name={name} onClose={onClose} animation="none">
      <Animated.View style={[styles.dark, fadeIn]}>
        {/* Drawn from the lower edge up, so that the dialog is what keyboard and screen reader meet first. */}
        <Animated.View
          style={[styles.panel, freeTop !== undefined && styles.rest, { paddingBottom: bottom }, comeUp]}
          tabIndex={-1}
        >
          {children}
        </Animated.View>
        <Pressable
          style={freeTop === undefined ? styles.rest : { height: freeTop }}
          onPress={onClose}
          disabled={!onClose}
          aria-hidden
        />
      </Animated.View>
    </CustomModal>
  );
}

const fadeIn = { animationName: { from: { opacity: 0 } }, animationDuration: $motion.change } as const;
const comeUp = {
  animationName: { from: { transform: [{ translateY: '100%' }] } },
  animationDuration: $motion.enter,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  dark: { flex: 1, flexDirection: 'column-reverse', backgroundColor: $palette.darkOpacity3 },
  rest: { flex: 1 },
  panel: {
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
  },
});
