import { type ReactElement } from 'react';
import { Modal, type ModalProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AboveKeyboard } from '../AboveKeyboard';
import { GestureRoot } from '../GestureRoot';
import { useCover } from '../overlays/covers';
import { ToastHost } from '../overlays/Toast';
import { useBackButton } from '../useBackButton';

export interface CustomModalProps {
  /** Of several dialogs, each waits until the one before has gone. */
  visible: boolean;
  /** What the dialog is called, for whoever can't see it. */
  name: string;
  /** For a dialog that can be left without an answer: the back button and Escape ask for this. */
  onClose?: () => void;
  children: ReactElement;
  customStyles?: StyleProp<ViewStyle>;
  animation?: ModalProps['animationType'];
}

const stayOpen = () => {};

/** Holds a dialog over the whole screen. What it keeps in its own state is lost while a page covers it. */
export function CustomModal({
  visible,
  name,
  onClose = stayOpen,
  children,
  customStyles,
  animation = 'slide',
}: CustomModalProps) {
  const isShown = useCover('dialog', visible);
  useBackButton(isShown, onClose);
  if (!isShown) return null;
  return (
    <View style={[styles.layer, customStyles]}>
      <Modal
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        animationType={animation}
        onRequestClose={onClose}
        aria-label={name}
      >
        {/* A phone shows the modal in a window of its own, which needs its own gestures and messages. */}
        <GestureRoot style={styles.window}>
          <AboveKeyboard>
            {children}
            <ToastHost />
          </AboveKeyboard>
        </GestureRoot>
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', zIndex: 9999 },
  window: { flex: 1 },
});
