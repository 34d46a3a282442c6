/*
 * Draws a centred column of blocks in place of an order's detail, with no props and no state, so
 * it needs nothing of the order.
 */
import { StyleSheet } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $radius, $space } from '@/styles/layout';

/** The shape of an order that is being read. */
export const OrderDetailPlaceHolder = () => (
  <Placeholder style={styles.page}>
    <PlaceholderBlock height={24} radius={$radius.pill} style={styles.gap} />
    <PlaceholderBlock width={100} height={100} radius={$radius.pill} style={styles.gap} />
    <PlaceholderBlock width="50%" height={16} />
    <PlaceholderBlock width="70%" height={28} />
    <PlaceholderBlock width="50%" height={16} style={styles.gap} />
    <PlaceholderBlock width="80%" height={16} />
    <PlaceholderBlock width="50%" height={16} style={styles.gap} />
    <PlaceholderBlock height={240} />
  </Placeholder>
);

/**
 * The page's own gap stands between all blocks; `gap` adds a bottom margin to it, which parts the
 * blocks into groups.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: $space.m, padding: $space.edge },
  gap: { marginBottom: $space.l },
});
