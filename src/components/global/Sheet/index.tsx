import {
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { type PropsWithChildren, type ReactNode, use, useEffect, useRef } from 'react';
import { BackHandler, Platform, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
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

/** The phone's back button; on a keyboard, Escape. */
function useBackButton(isOpen: boolean, close: () => void) {
  useEffect(() => {
    if (!isOpen) return;
    if (Platform.OS === 'web') {
      const closeOnEscape = ({ key }: KeyboardEvent) => key === 'Escape' && close();
      document.addEventListener('keydown', closeOnEscape);
      return () => document.removeEventListener('keydown', closeOnEscape);
    }
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [isOpen, close]);
}

/** Whoever uses a keyboard goes into the sheet with it, and returns to where they came from. */
function useKeyboardFocus(isOpen: boolean) {
  const content = useRef<View>(null);
  useEffect(() => {
    if (!isOpen || Platform.OS !== 'web') return;
    const opener = document.activeElement as HTMLElement | null;
    return () => opener?.focus();
  }, [isOpen]);
  return { content, enter: () => Platform.OS === 'web' && content.current?.focus() };
}

/**
 * A bottom sheet over the whole app, with the app's backdrop. Its content scrolls. It is drawn elsewhere in
 * the tree: what it needs from a context around it (a form, for instance) has to be read outside.
 */
export function Sheet({ visible, onClose, snapPoints, children }: SheetProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const isPresented = useRef(false);
  const { content, enter } = useKeyboardFocus(visible);
  const insets = use(SafeAreaInsetsContext);
  useBackButton(visible, onClose);

  useEffect(() => {
    if (visible) sheet.current?.present();
    // A sheet that is told to go while it isn't there never comes again.
    else if (isPresented.current) sheet.current?.dismiss();
    isPresented.current = visible;
  }, [visible]);

  const endDismissal = () => {
    const wentByItself = isPresented.current;
    isPresented.current = false;
    if (wentByItself) onClose();
  };

  const renderBackdrop = (backdrop: BottomSheetBackdropProps) => (
    <AnimatedBackdrop {...backdrop} onPress={onClose} />
  );
  return (
    <BottomSheetModal
      ref={sheet}
      snapPoints={snapPoints?.map(withinScreen)}
      enableDynamicSizing={!snapPoints}
      topInset={insets?.top}
      onChange={(index) => index >= 0 && enter()}
      onDismiss={endDismissal}
      backdropComponent={renderBackdrop}
      containerComponent={
        Platform.OS === 'ios' ? (AboveModalScreens as BottomSheetModalProps['containerComponent']) : undefined
      }
      backgroundStyle={styles.sheet}
      handleIndicatorStyle={styles.grip}
    >
      <BottomSheetScrollView>
        <View
          ref={content}
          tabIndex={-1}
          style={[styles.content, { paddingBottom: $space.xl + (insets?.bottom ?? 0) }]}
        >
          {children}
        </View>
      </BottomSheetScrollView>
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
  content: { paddingHorizontal: $space.edge },
});
