import { use, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import ToastFacility, { type ToastConfig, type ToastShowParams } from 'react-native-toast-message';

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
  /** Off once the message has left the screen: then nobody shall read it any more. */
  isVisible?: boolean;
}

export const Toast = ({ type, text1, isVisible = true }: ToastProps) => (
  <View style={[styles.row, { backgroundColor: colours[type].back }]} role="alert" aria-hidden={!isVisible}>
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

const visibilityTime = 4000;

/** A message outlives the dialog in which it came up: the host below shows it for the rest of its time. */
function useHandOver() {
  const shown = useRef<{ toast: ToastShowParams; end: number }>(null);
  useEffect(
    () => () => {
      if (!shown.current) return;
      const { toast, end } = shown.current;
      ToastFacility.show({ ...toast, visibilityTime: end - Date.now() });
    },
    [],
  );
  return {
    onShow: (toast: ToastShowParams) => {
      shown.current = { toast, end: Date.now() + (toast.visibilityTime ?? visibilityTime) };
    },
    onHide: () => {
      shown.current = null;
    },
  };
}

/** Where messages appear: below the phone's own bar. A dialog has a host of its own. */
export function ToastHost() {
  const insets = use(SafeAreaInsetsContext);
  const handOver = useHandOver();
  const topOffset = (insets?.top ?? 0) + $space.s;
  return (
    useIsOnScreen() && <ToastFacility {...{ config: toastConfig, topOffset, visibilityTime }} {...handOver} />
  );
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
