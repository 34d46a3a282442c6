/*
 * Gives the sending flow a full page that doesn't scroll, padded by the safe area at top and
 * bottom so that nothing lies beneath the system bars.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { SendingOrder } from './SendingOrder';

export function SendingOrderScreen() {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScreenTemplate scrollable={false}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <SendingOrder />
      </View>
    </ScreenTemplate>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
