/*
 * Draws one cart line with its picture, chosen modifiers, prices, counter and the actions to edit
 * or delete it. The counter changes the cart through the engine, and the new amount comes back as
 * a new `product` prop. Editing hands the line to the products store and opens its product page,
 * while deleting is left to the parent through `onDelete`. One `disabled` flag, made from loading,
 * the parent's lock and a missing restaurant, holds back all of these together.
 */
import { getPriceReduction } from '@crunvo/cart-engine';
import { addAmounts, getProductTotals } from '@crunvo/products';
import { type CartProduct } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Counter } from '@/components/global/Counter';
import { Touchable } from '@/components/global/Touchable';
import { ProductThumbnail } from '@/features/catalogue/productCard/ProductThumbnail';
import { t } from '@/i18n';
import { addProduct, subtractProduct } from '@/platform/cartEngine';
import { recordable } from '@/platform/usageMarks';
import { locateOwnCart } from '@/services/cart/ownCart';
import { saveTap } from '@/services/cart/taps';
import { useProductsStore } from '@/stores/useProductsStore';
import { showModifiers, useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';
import { toSentenceCaseUtility } from '@/utils/texts';

import { canGrow } from './canGrow';

function LinePrices({ line }: { line: CartProduct }) {
  // The price of the whole line, not of one unit.
  const price = getProductTotals(line, line.amount).netPrice;
  // The old price is rebuilt by adding the reduction back: a line that costs 8 after a reduction
  // of 2 shows 8, with 10 crossed out. Without a reduction there is no second price.
  const reduction = getPriceReduction([line]);
  return (
    <View style={styles.prices}>
      <Text style={styles.name} {...recordable}>
        {currencyFormatUtility({ number: price })}
      </Text>
      {reduction > 0 && (
        <Text style={styles.crossedOut} {...recordable}>
          {currencyFormatUtility({ number: addAmounts(price, reduction) })}
        </Text>
      )}
    </View>
  );
}

/**
 * The text is drawn at the height of one line of small label, and `drawnSize` tells Touchable so.
 */
const Action = ({ text, disabled, onPress }: { text: string; disabled: boolean; onPress: () => void }) => (
  <Touchable drawnSize={$type.smallLabel.lineHeight} disabled={disabled} onPress={onPress}>
    <Text style={[styles.action, disabled && styles.disabled]} {...recordable}>
      {text}
    </Text>
  </Touchable>
);

interface ShoppingCartProductProps {
  product: CartProduct;
  /** What the whole cart costs. */
  totalPrice?: number;
  /** Another line is just being deleted, or all of them are. */
  isLocked: boolean;
  /**
   * This very line is being deleted: it is drawn faded. That alone doesn't stop taps, which is the
   * task of `isLocked`.
   */
  isLeaving: boolean;
  onDelete: () => void;
}

/** One line of the cart. A tap anywhere on it leads to its product, to choose again. */
export function ShoppingCartProduct({
  product: line,
  totalPrice = 0,
  isLocked,
  isLeaving,
  onDelete,
}: ShoppingCartProductProps) {
  const navigation = useNavigation();
  // Needed whole because `canGrow` judges the line against the rest of the cart.
  const cart = useShoppingCartStore((state) => state.shoppingCart);
  const isLoading = useShoppingCartStore((state) => state.isLoading);
  const store = useStoresStore((state) => state.selectedStore);
  // Without a restaurant nothing can be changed, nor be chosen anew.
  const disabled = isLoading || isLocked || !store;
  // An empty text here leaves out the modifiers' row below.
  const modifiers = toSentenceCaseUtility(showModifiers(line));

  const editHandler = () => {
    // The line goes into the store before navigating, so it is already there when the page opens.
    // The hash goes along as `editedHash` to tell which line is being edited, as two lines may
    // share a product id and differ in their modifiers.
    useProductsStore.getState().setSelectedProduct(line);
    const { productId, name, hash } = line;
    navigation.navigate('ProductDetail', { productId, name, editedHash: hash });
  };
  const add = async () => {
    // The cart is located inside the callback, at the time of saving rather than of rendering.
    if (store) await saveTap(() => addProduct(line, { ...locateOwnCart(), amount: 1, store }));
  };
  /** Two quick taps may come before the new number does. The last one goes by "delete" alone. */
  const subtract = async () => {
    // `min` on the counter goes by the amount on the screen, so `least` repeats the limit for the
    // cart itself. At 2, two quick taps both ask for one less, and the second must not take the
    // line below 1.
    if (store) await saveTap(() => subtractProduct(line, { ...locateOwnCart(), amount: 1, least: 1, store }));
  };

  // A line that comes from a benefit has its counter disabled, yet can still be edited and
  // deleted. `canGrow` blocks adding alone, so a line at its limit can still be reduced.
  return (
    <Touchable
      // Its buttons speak for the line: "Edit" does what a tap beside them does.
      role="none"
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={editHandler}
      style={[styles.line, isLeaving && styles.disabled]}
    >
      <ProductThumbnail image={getMainImage(line.images, 'product')} side={72} copySide={704} />
      <View style={styles.content} role="group" aria-label={line.name}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.name} {...recordable}>
              {line.name}
            </Text>
            {modifiers ? (
              <Text style={styles.modifiers} numberOfLines={4} {...recordable}>
                {modifiers}
              </Text>
            ) : null}
          </View>
          <LinePrices line={line} />
        </View>
        <View style={[styles.row, styles.controls]}>
          <Counter
            initialValue={line.amount}
            min={1}
            disabled={disabled || Boolean(line.benefitId)}
            maxDisabled={!canGrow(line, cart, totalPrice, store)}
            onAddAsync={add}
            onSubtractAsync={subtract}
          />
          <View style={styles.actions}>
            <Action text={t('common.edit')} disabled={disabled} onPress={editHandler} />
            <Action text={t('common.delete')} disabled={disabled} onPress={onDelete} />
          </View>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * `disabled` serves both a single action and the whole line while it is leaving. Opacity
 * multiplies when they are nested, so a disabled action in a leaving line appears at 0.4 × 0.4 =
 * 0.16.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: $space.m,
    paddingVertical: $space.l,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  content: { flex: 1, gap: $space.m },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', gap: $space.m },
  // On a small phone, the longer words of some languages have a line of their own.
  controls: { flexWrap: 'wrap', rowGap: $space.l },
  texts: { flex: 1 },
  name: { ...$type.label, color: $palette.textBlack },
  modifiers: { ...$type.small, color: $palette.gray9 },
  prices: { alignItems: 'flex-end' },
  crossedOut: { ...$type.small, textDecorationLine: 'line-through', color: $palette.gray9 },
  actions: { flexDirection: 'row', alignSelf: 'center', gap: $space.l },
  action: { ...$type.smallLabel, textDecorationLine: 'underline', color: $palette.textBlack },
  disabled: { opacity: 0.4 },
});
