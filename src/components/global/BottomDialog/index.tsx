import { type PropsWithChildren } from 'react';
import { type DimensionValue, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { $motion, $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { CustomModal, type CustomModalProps } from '../CustomModal';
import { createMotion, MovingView } from '../Moving';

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
      <MovingView style={[styles.dark, motion.fadeIn]}>
        {/* Drawn from the lower edge up, so that the dialog is what keyboard and screen reader meet first. */}
        <MovingView
          style={[
            styles.panel,
            freeTop !== undefined && styles.rest,
            { paddingBottom: bottom },
            motion.comeUp,
          ]}
          tabIndex={-1}
        >
          {children}
        </MovingView>
        <Pressable
          style={freeTop === undefined ? styles.rest : { height: freeTop }}
          onPress={onClose}
          disabled={!onClose}
          aria-hidden
        />
      </MovingView>
    </CustomModal>
  );
}

const motion = createMotion({
  fadeIn: { animationName: { from: { opacity: 0 } }, animationDuration: $motion.change },
  comeUp: {
    animationName: { from: { transform: [{ translateY: '100%' }] } },
    animationDuration: $motion.enter,
    animationTimingFunction: 'ease-out',
  },
});

const styles = StyleSheet.create({
  dark: { flex: 1, flexDirection: 'column-reverse', backgroundColor: $palette.darkOpacity3 },
  rest: { flex: 1 },
  panel: {
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
  },
});
