import { type PropsWithChildren } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

/** Android's windows keep their height when the keyboard comes, and it would lie over what is typed. */
export const AboveKeyboard = ({ children }: PropsWithChildren) =>
  Platform.OS === 'android' ? (
    <KeyboardAvoidingView behavior="padding" style={styles.window}>
      {children}
    </KeyboardAvoidingView>
  ) : (
    children
  );

const styles = StyleSheet.create({ window: { flex: 1 } });
