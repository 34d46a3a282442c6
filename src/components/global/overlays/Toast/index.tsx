import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import ToastFacility, { type ToastConfig } from 'react-native-toast-message';

import { recordable } from '@/platform/usageMarks';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useIsOnScreen } from '../../useIsOnScreen';

const colours = {
  success: { back: $palette.success, text: $palette.successText },
  error: { back: $palette.error, text: $palette.errorText },
  info: { back: $palette.info, text: $palette.infoText },
  warning: { back: $palette.warning, text: $palette.warningText },
};

export interface ToastProps {
  type: keyof typeof colours;
  text1?: string;
}

export const Toast = ({ type, text1 }: ToastProps) => (
  <View style={[styles.row, { backgroundColor: colours[type].back }]} role="alert">
    <Text style={[styles.text, { color: colours[type].text }]} {...recordable}>
      {text1}
    </Text>
  </View>
);

/** How each type of message is drawn. Any code shows one: `Toast.show({ type: 'success', text1 })`. */
export const toastConfig: ToastConfig = {
  success: (props) => <Toast {...props} type="success" />,
  error: (props) => <Toast {...props} type="error" />,
  info: (props) => <Toast {...props} type="info" />,
  warning: (props) => <Toast {...props} type="warning" />,
};

/** Where messages appear: below the phone's own bar. */
export function ToastHost() {
  const insets = use(SafeAreaInsetsContext);
  return useIsOnScreen() && <ToastFacility config={toastConfig} topOffset={(insets?.top ?? 0) + $space.s} />;
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'center',
    width: '96%',
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: $space.m,
    paddingHorizontal: $space.l,
    borderRadius: $radius.medium,
    ...$shadow.floating,
  },
  text: $type.smallLabel,
});
