/*
 * Draws a badge with the percentage that a customer saves, or nothing when there is no saving to
 * show. The large form floats near the top right with its icon before the text; the small one
 * fills the top left corner, with the icon last and without the word "Off".
 */
import { type Prices } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getDiscountToShow } from './prices';

/** What a customer saves, on the picture of the product. */
export function DiscountBadge({ prices, isSmall = false }: { prices: Prices; isSmall?: boolean }) {
  // A price of 7.5 against a suggested 10 gives "25", drawn as "-25% Off" or, when small, "-25%".
  const discount = getDiscountToShow(prices);
  if (discount === undefined) return null;
  const icon = <Icon name="sparkle" size={isSmall ? 12 : 14} color={$palette.white} />;
  return (
    <View style={[styles.badge, isSmall ? styles.small : styles.large]}>
      {!isSmall && icon}
      <Text style={styles.text} {...recordable}>
        {isSmall ? `-${discount}%` : `-${discount}% Off`}
      </Text>
      {isSmall && icon}
    </View>
  );
}

/**
 * Absolute, so the badge takes no room from what it lies on.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.xs,
    backgroundColor: $palette.red1,
  },
  large: {
    top: $space.s,
    right: $space.s,
    padding: $space.xs,
    paddingHorizontal: $space.s,
    borderRadius: $radius.pill,
  },
  small: {
    top: 0,
    left: 0,
    paddingHorizontal: $space.xs,
    borderTopLeftRadius: $radius.medium,
    borderBottomRightRadius: $radius.small,
  },
  text: { ...$type.captionLabel, color: $palette.white },
});
