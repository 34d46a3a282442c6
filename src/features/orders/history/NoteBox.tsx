/*
 * Draws a rounded grey box that centres its children with even gaps. PaymentNote and ReadFailure
 * share it, so a change of its look reaches both.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

/** Holds what is to be said beside the orders. */
export const NoteBox = ({ children }: PropsWithChildren) => <View style={styles.box}>{children}</View>;

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: $space.m,
    padding: $space.l,
    borderRadius: $radius.large,
    backgroundColor: $palette.gray1,
  },
});
