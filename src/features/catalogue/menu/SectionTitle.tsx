import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface SectionTitleProps {
  name: string;
  count?: number;
  /** The list around it keeps a part of the distance to the edge. */
  isInset?: boolean;
}

/** The name of a category over its products, and how many there are where not all are in view. */
export const SectionTitle = ({ name, count, isInset }: SectionTitleProps) => (
  <View style={[styles.line, isInset && styles.inset]}>
    <Text style={styles.title} numberOfLines={2} role="heading" {...recordable}>
      {name.toUpperCase()}
    </Text>
    {count !== undefined && <Text style={styles.count} {...recordable}>{`${count} items`}</Text>}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.l,
  },
  inset: { paddingHorizontal: $space.s },
  title: { ...$type.title, flexShrink: 1, color: $palette.textBlack },
  count: { ...$type.small, flexShrink: 0, color: $palette.gray9 },
});
