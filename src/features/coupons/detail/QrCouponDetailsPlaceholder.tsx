import { StyleSheet } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $radius, $space } from '@/styles/layout';

/** Stands where a coupon's code is going to be. */
export const QrCouponDetailsPlaceholder = () => (
  <Placeholder style={styles.lines}>
    <PlaceholderBlock width={240} height={20} />
    <PlaceholderBlock width={224} height={224} />
    <PlaceholderBlock width={272} height={20} />
    <PlaceholderBlock height={64} radius={$radius.pill} />
    <PlaceholderBlock width={240} height={32} />
    <PlaceholderBlock height={1} />
    <PlaceholderBlock width={240} height={20} />
  </Placeholder>
);

const styles = StyleSheet.create({ lines: { alignItems: 'center', gap: $space.l } });
