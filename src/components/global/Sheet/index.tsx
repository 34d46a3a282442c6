import {
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react';
import { BackHandler, Platform, StyleSheet } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { AnimatedBackdrop } from '../AnimatedBackdrop';

export interface SheetProps extends PropsWithChildren {
  visible: boolean;
  /** A tap beside the sheet, a swipe down and the back button ask for this. */
  onClose: () => void;
  /** Heights, as "25%" of the screen or in points. Without them the sheet is as high as its content. */
  snapPoints?: (string | number)[];
}

/** Content that asks for more than the screen gets all of it, and scrolls. */
const withinScreen = (height: string | number) =>
  typeof height === 'string' && Number.parseFloat(height) > 100 ? '100%' : height;

/** An iPhone shows modal screens above the app's own window, and sheets have to lie above those. */
const AboveModalScreens = ({ children }: { children?: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);

function useBackButton(isOpen: boolean, close: () => void) {
  useEffect(() => {
    if (!isOpen) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [isOpen, close]);
}

/**
 * A bottom sheet over the whole app, with the app's backdrop. Its content scrolls. It is drawn elsewhere in
 * the tree: what it needs from a context around it (a form, for instance) has to be read outside.
 */
export function Sheet({ visible, onClose, snapPoints, children }: SheetProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const isPresented = useRef(false);
  useBackButton(visible, onClose);

  useEffect(() => {
    if (visible) sheet.current?.present();
    // A sheet that is told to go while it isn't there never comes again.
    else if (isPresented.current) sheet.current?.dismiss();
    isPresented.current = visible;
  }, [visible]);

  const endDismissal = () => {
    isPresented.current = false;
    onClose();
  };

  const renderBackdrop = (backdrop: BottomSheetBackdropProps) => (
    <AnimatedBackdrop {...backdrop} onPress={onClose} />
  );
  return (
    <BottomSheetModal
      ref={sheet}
      snapPoints={snapPoints?.map(withinScreen)}
      enableDynamicSizing={!snapPoints}
      onDismiss={endDismissal}
      backdropComponent={renderBackdrop}
      containerComponent={
        Platform.OS === 'ios' ? (AboveModalScreens as BottomSheetModalProps['containerComponent']) : undefined
      }
      backgroundStyle={styles.sheet}
      handleIndicatorStyle={styles.grip}
    >
      <BottomSheetScrollView contentContainerStyle={styles.content}>{children}</BottomSheetScrollView>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
  grip: { width: 40, backgroundColor: $palette.gray2 },
  content: { paddingHorizontal: $space.edge, paddingBottom: $space.xl },
});
