/*
 * Gives the gallery's pages their common layout: a titled section, a captioned state within it,
 * and a row for pieces that stand side by side. They hold no state and nest freely.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The heading role lets a screen reader jump from section to section.
 */
export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <Text style={styles.title} role="heading">
      {title}
    </Text>
    {children}
  </View>
);

/** One state of a control under its name. */
export const Shown = ({ as, children }: PropsWithChildren<{ as: string }>) => (
  <View style={styles.shown}>
    <Text style={styles.name}>{as}</Text>
    {children}
  </View>
);

/**
 * Wraps onto further lines, so a row can take more pieces than a narrow window has room for.
 */
export const Row = ({ children }: PropsWithChildren) => <View style={styles.row}>{children}</View>;

/**
 * A section brings its own padding and bottom line, so sections can follow one another without a
 * wrapper.
 */
const styles = StyleSheet.create({
  section: { gap: $space.l, padding: $space.edge, borderBottomWidth: 1, borderBottomColor: $palette.gray2 },
  title: { ...$type.title, color: $palette.textBlack },
  shown: { gap: $space.xs },
  name: { ...$type.caption, color: $palette.gray9 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: $space.xl },
});
