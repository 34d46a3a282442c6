/*
 * Shows three rows of two blocks while the groups of coupons load. The blocks have the width,
 * height and corner radius of the real cards, so the page keeps its shape when the groups arrive.
 */
import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $radius, $space } from '@/styles/layout';

import { cardHeight } from './CouponCategoryItem';

/** Stands where the groups of coupons are going to be. */
export const CouponsCategory = () => (
  <Placeholder style={styles.rows}>
    {[0, 1, 2].map((row) => (
      <View key={row} style={styles.row}>
        <PlaceholderBlock width="48%" height={cardHeight} radius={$radius.large} />
        <PlaceholderBlock width="48%" height={cardHeight} radius={$radius.large} />
      </View>
    ))}
  </Placeholder>
);

const styles = StyleSheet.create({
  rows: { gap: $space.l, paddingTop: $space.xl },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
