import { type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { $space } from '@/styles/layout';
import { $palette, $sizes } from '@/styles/palette';

/** The background of each look, of the header as of the phone's own bar above it. */
const styleModes = { light: $palette.white, dark: $palette.black2, gray: $palette.gray1 };

export interface HeaderFrameProps {
  styleMode?: keyof typeof styleModes;
  /** The header sits in a screen presented as a modal. */
  isModal?: boolean;
}

/** As high as every header. Empty, it keeps the place of one that comes with its screen. */
export const HeaderFrame = ({
  styleMode = 'light',
  isModal = false,
  children,
}: PropsWithChildren<HeaderFrameProps>) => (
  <SafeAreaView
    edges={['top']}
    style={[{ backgroundColor: styleModes[styleMode] }, !isModal && styles.screenHeader]}
  >
    <View style={styles.row}>{children}</View>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screenHeader: {
    zIndex: 1,
    justifyContent: 'center',
    minHeight: $sizes.minHeight * (Platform.OS === 'ios' ? 0.14 : 0.1),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 72,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
  },
});
