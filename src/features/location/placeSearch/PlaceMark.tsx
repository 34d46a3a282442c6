/*
 * Centres its children on a grey ground of fixed size, so a row's text doesn't shift when its icon
 * gives way to a spinner.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { $radius, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';

/** The round ground of the drawing before a place. */
export const PlaceMark = ({ children }: PropsWithChildren) => <View style={styles.mark}>{children}</View>;

const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: $touchSize,
    height: $touchSize,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
});
