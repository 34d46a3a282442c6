/*
 * Draws the bar at the bottom of the product view, with a counter beside the button that confirms.
 * The amount belongs to the parent: the counter reports a change through `onChangeAmount`, and the
 * new `amount` comes back to set both the counter and the total on the button. Nothing is put into
 * the cart here; `onPress` does that.
 */
import { type ConfiguredProduct, getProductTotals } from '@crunvo/products';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Counter } from '@/components/global/Counter';
import { LongButton } from '@/components/global/LongButton';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { currencyFormatUtility } from '@/utils/money';

interface AddToCartButtonProps {
  /**
   * The total is worked out from this on each render, so chosen answers have to be in it already.
   */
  product: ConfiguredProduct;
  amount: number;
  onChangeAmount: (amount: number) => void;
  /** The product replaces the line from which it was edited. */
  shouldReplace: boolean;
  /** A coupon gives away one of it, and no more. */
  addHasBenefit: boolean;
  /**
   * Locks counter and button, whereas `addHasBenefit` locks the counter alone and leaves the
   * button usable.
   */
  disabled: boolean;
  /**
   * Reaches only the button; the counter isn't locked by it.
   */
  isAddingToCart: boolean;
  onPress: () => void;
}

/** What the chosen amount costs, and the way into the cart. */
export function AddToCartButton({
  product,
  amount,
  onChangeAmount,
  shouldReplace,
  addHasBenefit,
  disabled,
  isAddingToCart,
  onPress,
}: AddToCartButtonProps) {
  // Takes the larger of inset and spacing, not their sum, so the bar keeps a margin on devices
  // without an inset.
  const { bottom } = useSafeAreaInsets();
  // 0 means no limit of its own, and the counter then stops at 99; a value of 5 stops it at 5.
  const { maxAmountForSale } = product;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, $space.m) }]}>
      <Counter
        min={1}
        max={maxAmountForSale === 0 ? 99 : maxAmountForSale}
        initialValue={amount}
        onChange={onChangeAmount}
        disabled={disabled || addHasBenefit}
        customStyle={styles.counter}
      />
      <LongButton
        leftText={shouldReplace ? t('common.update') : t('common.add')}
        rightText={currencyFormatUtility({ number: getProductTotals(product, amount).netPrice })}
        isLoading={isAddingToCart}
        disabled={disabled}
        customStyle={styles.button}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The bar lies over the content, so what scrolls beneath it needs room at its end.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingTop: $space.m,
    paddingHorizontal: $space.edge,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
  counter: { justifyContent: 'space-between', gap: 0, width: '34%' },
  button: { flex: 1, paddingHorizontal: $space.l },
});
