import { type ReactElement } from 'react';
import { Modal, type ModalProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { ToastHost } from '../overlays/Toast';

export interface CustomModalProps {
  visible: boolean;
  /** The dialog. Only it can end the modal, through its own buttons: the back button does nothing. */
  children: ReactElement;
  customStyles?: StyleProp<ViewStyle>;
  animation?: ModalProps['animationType'];
}

const stayOpen = () => {};

/** Holds a dialog over the whole screen. */
export function CustomModal({ visible, children, customStyles, animation = 'slide' }: CustomModalProps) {
  if (!visible) return null;
  return (
    <View style={[styles.layer, customStyles]}>
      <Modal
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        animationType={animation}
        onRequestClose={stayOpen}
      >
        {/* A phone shows the modal in a window of its own, which needs its own gestures and messages. */}
        <GestureHandlerRootView style={styles.window}>
          {children}
          <ToastHost />
        </GestureHandlerRootView>
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', zIndex: 9999 },
  window: { flex: 1 },
});
