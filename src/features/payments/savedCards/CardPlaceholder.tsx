import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

/**
 * A fragment adds no view of its own, so these blocks are laid out next to whatever follows them
 * in the row.
 */
const Lines = () => (
  <>
    <PlaceholderBlock width="24%" height={28} />
    <View style={styles.lines}>
      <PlaceholderBlock width="80%" height={12} />
      <PlaceholderBlock width="60%" height={12} />
    </View>
  </>
);

/** A row of the list before it is known. */
export const CardItemPlaceholder = () => (
  <Placeholder style={[styles.row, styles.card]}>
    <Lines />
    <PlaceholderBlock width={16} height={24} />
  </Placeholder>
);

/** The card that pays, before it is known. */
export const CardItemCheckoutPlaceholder = () => (
  <Placeholder style={styles.row}>
    <Lines />
  </Placeholder>
);

/**
 * `lines` takes the width that the other blocks leave, and its 80% and 60% are measured against
 * that remainder, not against the whole row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    height: 60,
    paddingHorizontal: $space.m,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
  },
  card: $shadow.card,
  lines: { flex: 1, gap: $space.s },
});
