/*
 * Draws the price to pay and, where there is one to compare it with, a second price that is struck
 * through. getPricesToShowHelper picks both numbers, ProductPrices lays them out in a row or a
 * column, and SuggestedPrice draws the second.
 */
import { type Prices } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { currencyFormatUtility } from '@/utils/money';

import { getPricesToShowHelper } from './prices';

/**
 * Each value is also the name of a container style, picked with styles[orientation].
 */
type Orientation = 'row' | 'column';

interface SuggestedPriceProps {
  suggestedNetPrice?: number;
  orientation?: Orientation;
}

/** What the product costs elsewhere, or cost before: struck through. */
export function SuggestedPrice({ suggestedNetPrice, orientation = 'row' }: SuggestedPriceProps) {
  // Zero counts as no price, just like undefined.
  if (!suggestedNetPrice) return null;
  return (
    <>
      {orientation === 'row' && <View style={styles.dot} />}
      <Text style={styles.crossedOut} {...recordable}>
        {currencyFormatUtility({ number: suggestedNetPrice })}
      </Text>
    </>
  );
}

/** The price to pay; in red when there is another one to compare it with. */
export function ProductPrices({
  prices,
  orientation = 'row',
}: {
  prices: Prices;
  orientation?: Orientation;
}) {
  // The helper turns a zero into undefined, so the red frame and the struck price come and go
  // together. With a price of 9, a former price of 12 and a suggested one of 10, the 9 is framed
  // in red and the 12 is struck through.
  const { netPriceToShow, crossedOutPrice } = getPricesToShowHelper(prices);
  return (
    <View style={styles[orientation]}>
      <Text style={[styles.price, crossedOutPrice !== undefined && styles.special]} {...recordable}>
        {currencyFormatUtility({ number: netPriceToShow })}
      </Text>
      <SuggestedPrice suggestedNetPrice={crossedOutPrice} orientation={orientation} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: $space.s },
  column: { alignItems: 'flex-end', gap: $space.xs },
  price: { ...$type.label, color: $palette.textBlack },
  special: {
    paddingHorizontal: $space.s,
    borderWidth: 1,
    borderColor: $palette.red1,
    borderRadius: $radius.small,
    color: $palette.red1,
  },
  dot: { width: 4, height: 4, borderRadius: $radius.pill, backgroundColor: $palette.gray8 },
  crossedOut: { ...$type.small, textDecorationLine: 'line-through', color: $palette.gray9 },
});
