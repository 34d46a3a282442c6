/*
 * Draws a sheet's title as a heading for screen readers. The capitals are made from the text
 * itself, so the children have to be one single string: an element or a list has no `toUpperCase`.
 */
import { StyleSheet, Text } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** What a sheet is called, in capitals over a thin line. */
export const SheetTitle = ({ children }: { children: string }) => (
  <Text style={styles.title} role="heading" {...recordable}>
    {children.toUpperCase()}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    ...$type.subheading,
    paddingBottom: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
    textAlign: 'center',
    color: $palette.textBlack,
  },
});
