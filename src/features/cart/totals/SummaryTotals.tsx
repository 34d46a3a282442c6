/*
 * Shows the rows that `getSummaryItems` makes of a cart or an order, and under them a pill with
 * what the customer saves. Which rows there are, and in what order, is decided there; here they
 * only get their looks. Amounts arrive as signed numbers and become text at the last moment,
 * through the helpers of `summaryItems`. The label of a row is also its React key, so the rows of
 * one summary need different labels.
 */
import { addAmounts } from '@crunvo/products';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { type SummaryDiscount } from '@/utils/cart';
import { currencyFormatUtility } from '@/utils/money';

import {
  formatSigned,
  getFormattedPriceValueHelper,
  getSummaryItems,
  type SummaryItem,
  type SummaryTotalsDetail,
} from './summaryItems';

/**
 * The whole item goes to the formatter, since `discount` and `noDecimalZero` change the text as
 * well: 120 points worth 3 read "- $ 3.00 | 120 pts". The second line is there only for rows with
 * `detailsPrices`. A delivery of 2.50 paid by a coupon shows a value of 0 above, and "$ 2.50 | - $
 * 2.50" below, with the negative part in the colour of savings.
 */
function SummaryTotalsItem(item: SummaryItem) {
  const { label, detailsLabel, detailsPrices, isTotal } = item;
  // Later styles win, so the type of the total replaces that of the body text.
  const text = [styles.text, isTotal && styles.total];
  return (
    <View>
      <View style={styles.line}>
        <Text style={text} {...recordable}>
          {label}
        </Text>
        <Text style={text} {...recordable}>
          {getFormattedPriceValueHelper(item)}
        </Text>
      </View>
      {detailsPrices && (
        <View style={styles.line}>
          <Text style={styles.details} {...recordable}>
            {detailsLabel}
          </Text>
          <Text style={styles.details} {...recordable}>
            {detailsPrices.map((price, index) => (
              // Their order is all that tells them apart.
              <Text key={index}>
                {index > 0 && ' | '}
                <Text style={price < 0 && styles.saving}>{formatSigned(price)}</Text>
              </Text>
            ))}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Adds up all discounts, also the one that pays for the delivery, which `getSummaryItems` keeps
 * out of the discounts row. With -2.5 for the delivery and -1.5 on products, that row says "- $
 * 1.50" and the pill $ 4.00. Money paid with points isn't part of it.
 */
function Saving({ discounts = [] }: { discounts?: SummaryDiscount[] }) {
  const sum = addAmounts(...discounts.map(({ amount }) => amount));
  // The sum of no discounts is 0 too, so an empty or absent list shows no pill.
  if (sum === 0) return null;
  return (
    <View style={styles.pill}>
      <Icon name="discount" size={20} color={$palette.successText} />
      <Text style={styles.pillText} {...recordable}>
        {t('common.discountDetails1')}
        <Text style={styles.pillAmount}>{currencyFormatUtility({ number: Math.abs(sum) })}</Text>
        {t('common.discountDetails2')}
      </Text>
    </View>
  );
}

interface SummaryTotalsProps {
  summaryTotalsDetail: SummaryTotalsDetail;
  /**
   * Applied after the block's own style, so a parent can override padding, border or background.
   */
  customStyle?: StyleProp<ViewStyle>;
}

/** What a cart or an order costs, row by row, and what the customer saves. */
export const SummaryTotals = ({ summaryTotalsDetail, customStyle }: SummaryTotalsProps) => (
  <View style={[styles.block, customStyle]}>
    {getSummaryItems(summaryTotalsDetail).map((item) => (
      <SummaryTotalsItem key={item.label} {...item} />
    ))}
    <Saving discounts={summaryTotalsDetail.discounts} />
  </View>
);

/**
 * The texts may shrink, so a long label wraps instead of pushing the amount beside it off the
 * screen.
 */
const styles = StyleSheet.create({
  block: {
    gap: $space.m,
    padding: $space.edge,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: $space.m },
  text: { ...$type.body, flexShrink: 1, color: $palette.textBlack },
  total: $type.subheading,
  details: { ...$type.small, flexShrink: 1, color: $palette.gray9 },
  saving: { color: $palette.successText },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: $space.s,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  pillText: { ...$type.small, flexShrink: 1, color: $palette.successText },
  pillAmount: { fontFamily: 'medium' },
});
